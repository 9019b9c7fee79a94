/*
 * Joins an account's card with the two panels of actions that a swipe uncovers. SwipeRow and the
 * arrows of the card report through the same openPanel, so both ways of opening end in the parent,
 * which hands the open side back as a prop. Actions from the panels and the buttons of the card
 * likewise leave through one onAction, with the account added.
 */
import { memo, useCallback } from 'react';
import { Pressable, View } from 'react-native';

import type { ListedAccount } from '@/accounts/groups/groupAccounts';
import { Strings } from '@/app/texts/Strings';
import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { AccountAction } from './accountActions';
import { AccountCard } from './AccountCard';
import type { Figures } from './GroupBrowser';
import { SwipeRow, type Side } from './SwipeRow';

/**
 * The order here is the order on the screen. Each action name is also the React key and the key of
 * its caption in Strings, so a new action needs a text of that name.
 */
const panels: Record<Side, [AccountAction, GlyphName][]> = {
  start: [
    ['edit', 'pencil'],
    ['delete', 'delete'],
    ['statement_s', 'description'],
    ['statistics', 'bar-chart'],
  ],
  end: [
    ['self_meter_read', 'speed'],
    ['bill_history', 'history'],
    ['view_bill', 'visibility'],
  ],
};

type Props = {
  account: ListedAccount;
  figures?: Figures;
  openSide?: Side;
  onPanel: (account: ListedAccount, side?: Side) => void;
  /**
   * Both callbacks take the account as an argument, so the parent can give all rows the same
   * functions. With a new function on each render, memo would no longer spare the unchanged rows.
   */
  onAction: (action: AccountAction, account: ListedAccount) => void;
};

/** An account of the list, with its actions in the two panels behind it. */
export const AccountEntry = memo(function AccountEntry({ account, figures, openSide, onPanel, onAction }: Props) {
  // Keeps its identity until the account or onPanel changes.
  const openPanel = useCallback((side?: Side) => onPanel(account, side), [account, onPanel]);
  const renderPanel = (side: Side) =>
    panels[side].map(([action, glyph]) => (
      <Pressable
        key={action}
        role="button"
        onPress={() => onAction(action, account)}
        style={({ pressed }) => [styles.action, pressed && styles.pressed]}
      >
        <Glyph name={glyph} size={rem(20)} color={colorMainWhite} />
        <Text style={styles.caption}>{Strings[action]}</Text>
      </Pressable>
    ));

  return (
    <View role="group" aria-label={account.NewAccountNumber} style={styles.entry}>
      <SwipeRow
        widths={{ start: rem(68), end: rem(96) }}
        renderPanel={renderPanel}
        openSide={openSide}
        onSwipe={openPanel}
      >
        <AccountCard
          account={account}
          figures={figures}
          openSide={openSide}
          onPanel={openPanel}
          onAction={(action) => onAction(action, account)}
        />
      </SwipeRow>
    </View>
  );
});

/**
 * The clipping cuts the card and its panels to the rounded corners.
 */
const styles = createStyles(({ fontRegular }) => ({
  entry: {
    marginHorizontal: rem(12),
    marginBottom: rem(12),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colorMainBlue,
    borderRadius: rem(10),
    backgroundColor: colorMainBlue,
  },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: rem(2), paddingHorizontal: rem(2) },
  caption: { fontSize: rem(10), fontFamily: fontRegular, color: colorMainWhite, textAlign: 'center' },
  pressed: { opacity: 0.6 },
}));
