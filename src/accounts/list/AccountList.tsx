/*
 * Renders the accounts as a virtualised list and gives each row its figures and panel state by
 * key. The parent owns that state and the paging; the footer button exists while onLoadMore is
 * given.
 */
import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';

import type { ListedAccount } from '@/accounts/groups/groupAccounts';
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AccountEntry } from './AccountEntry';
import type { Figures } from './GroupBrowser';
import type { Side } from './SwipeRow';

/**
 * One value serves the whole list, so opening a panel in one row closes that of another.
 */
export type OpenPanel = { key: string; side?: Side };

type Props = Pick<ComponentProps<typeof AccountEntry>, 'onPanel' | 'onAction'> & {
  accounts: ListedAccount[];
  figures: Record<string, Figures | undefined>;
  openPanel?: OpenPanel;
  /** While there is another page. */
  onLoadMore?: () => void;
};

/**
 * FlatList takes its React keys from the key field of the items. The inline renderItem is new on
 * each render, so arriving figures reach the rows although the accounts array is the same.
 */
export const AccountList = ({ accounts, figures, openPanel, onLoadMore, ...events }: Props) => (
  <FlatList
    data={accounts}
    renderItem={({ item }) => (
      <AccountEntry
        account={item}
        figures={figures[item.key]}
        openSide={openPanel?.key === item.key ? openPanel.side : undefined}
        {...events}
      />
    )}
    windowSize={5}
    contentContainerStyle={styles.list}
    ListFooterComponent={
      onLoadMore && <AppButton isOutlineButton btnText={Strings.load_more} btnClickEvent={onLoadMore} marginTop={0} />
    }
  />
);

const styles = createStyles(() => ({ list: { paddingBottom: rem(12) } }));
