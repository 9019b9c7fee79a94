/*
 * Puts the labels and series made by toGroupDueChart on a dashboard card as stacked bars, with a
 * waiting view until the chart's code has loaded.
 */
import { lazy, Suspense } from 'react';

import { Strings } from '../app/Strings';
import { rem } from '../ui/theme/stylesheet';
import { CardWaits, DashboardCard } from './DashboardCard';
import type { toGroupDueChart } from './groupDues';

/**
 * lazy expects a default export, so the named BarChart is wrapped as one.
 */
const BarChart = lazy(async () => ({ default: (await import('../ui/charts/BarChart')).BarChart }));

type Props = { chart: ReturnType<typeof toGroupDueChart>; onViewAll: () => void };

/**
 * Keeps three decimals, so 12.5 reads 12.500.
 */
const inRials = (amount: number) => amount.toFixed(3);

export const GroupDuesCard = ({ chart: { labels, series }, onViewAll }: Props) => (
  <DashboardCard title={Strings.grp_wise_due_amt} onViewAll={onViewAll}>
    <Suspense fallback={<CardWaits />}>
      <BarChart isStacked categories={labels} series={series} height={rem(250)} formatValue={inRials} />
    </Suspense>
  </DashboardCard>
);
