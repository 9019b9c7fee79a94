import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Platform, View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DateButton } from './DateButton';
import { openIfAllowed, type MayOpen } from './mayOpen';
import type { FieldTarget } from './useField';

export type DateTriggerProps = {
  name: string;
  value?: Date;
  onSelect: (date: Date) => void;
  isMandatory?: boolean;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Has lists offer the days before `minimumDate` too, and tell this when one is picked. */
  tooEarlyMsg?: string;
  /** Where the calendar opens while no date is picked, in place of today. */
  startDate?: Date;
  /** The time of day is picked too. */
  withTime?: boolean;
  /** Asked before the calendar or the lists open. False keeps them closed. */
  mayOpen?: MayOpen;
  /** Where a fault leads. */
  target?: FieldTarget;
  children: ReactNode;
};

function nearestToToday(minimumDate?: Date, maximumDate?: Date) {
  const today = new Date();
  if (minimumDate && minimumDate > today) return minimumDate;
  return maximumDate && maximumDate < today ? maximumDate : today;
}

/** Opens the device's calendar over what it surrounds. */
export function DateTrigger({
  name,
  value,
  onSelect,
  minimumDate,
  maximumDate,
  startDate,
  mayOpen,
  withTime,
  target,
  children,
}: DateTriggerProps) {
  const [draft, setDraft] = useState<Date>();
  const start = value ?? startDate ?? nearestToToday(minimumDate, maximumDate);
  const limits = { minimumDate, maximumDate };

  // Android has one dialog for the day and another for the time.
  const askTime = (day: Date) =>
    DateTimePickerAndroid.open({ mode: 'time', value: day, onValueChange: (_, date) => onSelect(date) });

  const open = () => {
    if (Platform.OS === 'android') {
      const onDay = withTime ? askTime : onSelect;
      DateTimePickerAndroid.open({ ...limits, mode: 'date', value: start, onValueChange: (_, date) => onDay(date) });
    } else setDraft(start);
  };
  // What `mayOpen` has fetched can change the limits.
  const latestOpen = useRef(open);
  useLayoutEffect(() => {
    latestOpen.current = open;
  });
  const onPress = () => openIfAllowed(mayOpen, () => latestOpen.current());
  const close = () => setDraft(undefined);

  return (
    <View>
      <DateButton name={name} value={value} withTime={withTime} target={target} onPress={onPress}>
        {children}
      </DateButton>
      {Platform.OS === 'ios' && (
        <ModalCard isVisible={!!draft} label={name} placement="bottom" onBackdropPress={close}>
          <DateTimePicker
            {...limits}
            mode={withTime ? 'datetime' : 'date'}
            value={draft ?? start}
            display="spinner"
            themeVariant="light"
            accentColor={colorMainApp}
            locale={UserManager.SELECTED_APP_LANG}
            onValueChange={(_, date) => setDraft(date)}
          />
          <View style={styles.buttons}>
            <ButtonPair
              back={{ text: Strings.cancel, onPress: close }}
              on={{
                text: Strings.ok,
                onPress: () => {
                  if (draft) onSelect(draft);
                  close();
                },
              }}
            />
          </View>
        </ModalCard>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  buttons: { paddingBottom: rem(32) },
}));
