import type { GroupDues } from '@/app/replies/dashboard';
import type { BarSeries } from '@/ui/charts/BarChart';

const colors = ['#01474D', '#095F67', '#197B84', '#37BAC5', '#37BAC6'];

/** A bar for each group that owes something, with a part for each of its accounts that do. */
export function toGroupDueChart(groups: GroupDues[]): { labels: string[]; series: BarSeries[] } {
  const owing = groups
    .map(({ GroupName, Accounts }) => ({
      GroupName,
      amounts: Accounts.map(({ AccountOutstandingAmount }) => Number(AccountOutstandingAmount)).filter(
        (amount) => amount > 0,
      ),
    }))
    .filter(({ amounts }) => amounts.length > 0);
  // The nth part of every bar takes the nth of all colours, which are listed group after group.
  const barColors = owing.flatMap(({ amounts }) => colors.slice(0, amounts.length));
  const parts = Math.max(0, ...owing.map(({ amounts }) => amounts.length));
  return {
    labels: owing.map(({ GroupName }) => GroupName ?? ''),
    series: Array.from({ length: parts }, (_, n) => ({
      label: '',
      color: barColors[n] ?? colors[4],
      values: owing.map(({ amounts }) => amounts[n] ?? 0),
    })),
  };
}
