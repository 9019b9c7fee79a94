import { memo, useMemo, useState } from 'react';
import { Keyboard, useWindowDimensions, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { GrowingList } from '@/ui/components/content/GrowingList';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { DashboardTextInput } from '@/ui/components/fields/DashboardTextInput';
import { useAsking, type AskingProps } from '@/ui/components/fields/useAsking';
import { useLeaving } from '@/ui/components/fields/useLeaving';
import { Text } from '@/ui/components/Text';
import { colorMainWhite, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { findGroups, type AccountGroup } from './accountGroups';

type Props = AskingProps & {
  groups: AccountGroup[];
  /** What is chosen, in words. */
  value: string;
  onSearch?: (text: string) => void;
  /** The list opens with what was found last. */
  lastSearch?: string;
  onToggleGroup: (groupId: string) => void;
  onToggleAccount: (accountId: string) => void;
  onSubmit: () => void;
  onCancel: () => void;
};

/** Of the window's height, so that the buttons under the list stay in sight on a small phone too. */
const LIST_SHARE = 0.33;

/** The field in which the accounts are chosen that a page is about. It stands on a dark band. */
export function AccountChoice(props: Props) {
  const { groups, value, onSearch, lastSearch = '', onToggleGroup, onToggleAccount, onSubmit, onCancel } = props;
  const { ask, spinner } = useAsking(props);
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState<string>();
  const { height } = useWindowDimensions();
  const wanted = search ?? lastSearch;
  const found = useMemo(() => (isOpen ? findGroups(groups, wanted) : []), [isOpen, groups, wanted]);
  const rows = useMemo(() => found.flatMap(toRows), [found]);

  const close = () => {
    Keyboard.dismiss();
    setOpen(false);
    setSearch(undefined);
  };
  const { stay, leave } = useLeaving(isOpen, close);

  const open = () => {
    stay();
    setOpen(true);
  };

  const onTap = () => {
    open();
    ask();
  };

  const closeAnd = (act: () => void) => () => {
    stay();
    close();
    act();
  };

  return (
    <View onFocus={stay} onBlur={leave}>
      <DashboardTextInput
        placeholder={Strings.select_account_number}
        showDashTitle
        customTitleInputStyle={styles.label}
        maxLength={50}
        value={search ?? value}
        selectTextOnFocus
        onTextChange={(text) => {
          open();
          setSearch(text);
          onSearch?.(text);
        }}
        onFocus={onTap}
        onSearchIconPress={onTap}
      />
      {spinner}
      {isOpen && !groups.length && props.needs?.hasCome && (
        <Text style={[CommonStyles.normalText, styles.panel, styles.empty]}>
          {Strings.err_msg_no_accounts_found_smr}
        </Text>
      )}
      {rows.length > 0 && (
        <View style={styles.panel}>
          <GrowingList
            rows={rows}
            style={[styles.list, { maxHeight: height * LIST_SHARE }]}
            renderRow={({ id, isGroup, label, isChecked }) => (
              <Row
                key={`${isGroup} ${id}`}
                id={id}
                isGroup={isGroup}
                label={label}
                isChecked={isChecked}
                onToggle={isGroup ? onToggleGroup : onToggleAccount}
              />
            )}
          />
          <View style={styles.buttons}>
            <AppButton btnText={Strings.cancel} isOutlineButton btnClickEvent={closeAnd(onCancel)} marginTop={0} />
            <AppButton btnText={Strings.submit} btnClickEvent={closeAnd(onSubmit)} marginTop={0} />
          </View>
        </View>
      )}
    </View>
  );
}

type RowData = { id: string; isGroup: boolean; label: string; isChecked: boolean };

const toRows = ({ GroupId, label, isChecked = false, options }: AccountGroup): RowData[] => [
  { id: GroupId, isGroup: true, label, isChecked },
  ...options.map((option) => ({
    id: option.AccountId,
    isGroup: false,
    label: option.label,
    isChecked: option.isChecked ?? false,
  })),
];

const Row = memo(function Row({
  id,
  isGroup,
  label,
  isChecked,
  onToggle,
}: RowData & { onToggle: (id: string) => void }) {
  return (
    <CheckBoxWithLabel
      labelText={label}
      isOn={isChecked}
      onCheckChange={() => onToggle(id)}
      additionalStyle={!isGroup && styles.account}
      additionalTextStyle={isGroup && styles.group}
    />
  );
});

const styles = createStyles(({ fontBold }) => ({
  label: { color: colorMainWhite },
  panel: {
    marginTop: rem(4),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
  },
  empty: { padding: rem(10) },
  list: { paddingHorizontal: rem(10) },
  group: { fontFamily: fontBold },
  account: { marginStart: rem(20) },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: rem(12),
    padding: rem(10),
    borderTopWidth: 1,
    borderColor: colorTextBoxGrey,
  },
}));
