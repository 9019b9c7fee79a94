import { useMemo, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { AccountRow } from '../../../app/replies/accounts';
import { Strings } from '../../../app/Strings';
import { UserManager } from '../../../app/UserManager';
import { accountLabel, findAccounts } from '../../accounts';
import type { Field } from '../../checks';
import { colorLightestGrey, colorMainWhite, colorTextBoxGrey } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';
import { useLeaving } from '../../useLeaving';
import { DashboardTextInput } from './DashboardTextInput';
import { GrowingList } from '../content/GrowingList';

type Props<Row extends AccountRow> = {
  field?: Field;
  accounts: Row[];
  /** The text of the field: what was typed, or the label of the chosen account. */
  value: string;
  onTextChange: (text: string) => void;
  onSelect: (account: Row) => void;
  /** Each time this count grows, the list opens by itself. */
  offers?: number;
  label?: string;
  isMandatory?: boolean;
  editable?: boolean;
};

/** The field in which one of the customer's accounts is found, with the matches under it. */
export function AccountSearchField<Row extends AccountRow>(props: Props<Row>) {
  const { accounts, value, onTextChange, onSelect, label = Strings.select_account_number, editable = true } = props;
  const [isOpen, setOpen] = useState(false);
  const { offers = 0 } = props;
  const [offered, setOffered] = useState(0);
  if (offers !== offered) {
    setOffered(offers);
    setOpen(editable);
  }
  const isDone = useRef(false);
  const matches = useMemo(() => (isOpen ? findAccounts(accounts, value) : []), [isOpen, accounts, value]);

  const { stay, leave } = useLeaving(() => setOpen(false));

  const open = () => {
    stay();
    isDone.current = false;
    setOpen(editable);
  };

  const closeSoon = () => {
    // Who puts the keyboard away with "done" wants to see the list.
    if (!isDone.current) leave();
  };

  return (
    <View>
      <DashboardTextInput
        field={props.field}
        placeholder={label}
        isMandatory={props.isMandatory}
        maxLength={50}
        editable={editable}
        value={value}
        onTextChange={(text) => {
          open();
          onTextChange(text);
        }}
        onFocus={open}
        onUnFocus={closeSoon}
        onSubmit={() => (isDone.current = true)}
      />
      {matches.length > 0 && (
        <AccountMatches
          accounts={matches}
          onFocus={open}
          onUnFocus={closeSoon}
          onSelect={(account) => {
            stay();
            setOpen(false);
            onSelect(account);
          }}
        />
      )}
    </View>
  );
}

type MatchesProps<Row> = {
  accounts: Row[];
  onFocus?: () => void;
  onUnFocus?: () => void;
  onSelect: (account: Row) => void;
};

/** The accounts under a field, of which one can be picked. */
export function AccountMatches<Row extends AccountRow>({ accounts, onFocus, onUnFocus, onSelect }: MatchesProps<Row>) {
  return (
    <GrowingList
      rows={accounts}
      style={styles.list}
      renderRow={(account, index) => (
        <Pressable
          key={index}
          role="button"
          onPress={() => onSelect(account)}
          onFocus={onFocus}
          onBlur={onUnFocus}
          style={({ pressed }) => [styles.row, index > 0 && styles.divided, pressed && styles.pressed]}
        >
          <Text style={[CommonStyles.normalText, { textAlign: UserManager.textAlignTextLabel }]}>
            {accountLabel(account)}
          </Text>
        </Pressable>
      )}
    />
  );
}

const styles = createStyles(() => ({
  list: {
    maxHeight: 330,
    marginTop: rem(4),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
  },
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: rem(10), paddingVertical: rem(8) },
  divided: { borderTopWidth: 1, borderTopColor: colorTextBoxGrey },
  pressed: { backgroundColor: colorLightestGrey },
}));
