/*
 * Renders one block for each document slot, pairing the file picker with the expiry date that
 * belongs to it. It holds no state: each pick, removal or date goes up through onChange as a new
 * Papers object, and the parent passes it back as value. The variant selects the file rules, while
 * the allowed dates are worked out anew from today on each render.
 */
import dayjs from 'dayjs';
import { View } from 'react-native';

import { isAndroid } from '@/app/helpers/CommonUtils';
import { Strings } from '@/app/texts/Strings';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { DateField } from '@/ui/components/fields/DateField';
import { Text } from '@/ui/components/Text';
import type { FileRules } from '@/ui/forms/fileRules';
import { withToken } from '@/ui/forms/slots';
import type { AnyScreen } from '@/ui/screen/Screen';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { expiryFields, type Papers } from './papers';

/** So long after its expiry a document is still taken. */
const DAYS_OF_GRACE = 60;
const YEARS_AHEAD = 50;

const type = 'err_msg_invalid_document';

/**
 * satisfies checks the entries against FileRules yet keeps the literal keys, from which Props
 * derives its variant names.
 */
const variants = {
  registration: { isComingFromGC: true, refusals: { type } },
  profile: { isComingFromGC: true, refusals: { type, size: 'max_attach_size_should_be_10' }, offersAcceptedOnly: true },
} satisfies Record<string, FileRules>;

type Props = {
  screen: AnyScreen;
  variant: keyof typeof variants;
  value: Papers;
  onChange: (papers: Papers) => void;
};

/** A customer's documents, each with the day on which it expires. */
export function ExpiryDateAttachmentList({ screen, variant, value, onChange }: Props) {
  // Spread into DateField on platforms other than Android. The last day offered is the end of the
  // year 50 years on, so from any day in 2024 it is 31 December 2074.
  const lists = {
    lists: 'always',
    maximumDate: dayjs().add(YEARS_AHEAD, 'year').endOf('year').toDate(),
    // Whoever holds an expired document is told why it won't do.
    tooEarlyMsg: Strings.err_expiry_60_days,
  } as const;

  // The earliest date is the start of the day 60 days back: on 1 March 2025 that is 31 December
  // 2024. After a pick, onChange gets a shallow copy with the same slot objects, which gives the
  // parent a new reference to render from.
  return (
    <>
      <Text style={CommonStyles.semiBoldText}>{`(${Strings.gc_allowed_attachment_size})`}</Text>
      {value.slots.map((slot) => (
        <View key={slot.id} role="group" aria-label={slot.attachmentTitle} style={styles.paper}>
          <DocumentSlots
            {...variants[variant]}
            screen={screen}
            arrayAttachments={[slot]}
            onDocumentPickedSuccess={() => onChange({ ...value })}
            onChildItemDeleted={(_, token) =>
              onChange({ ...value, removedTokens: withToken(value.removedTokens, token) })
            }
          />
          <DateField
            {...(!isAndroid() && lists)}
            minimumDate={dayjs().subtract(DAYS_OF_GRACE, 'day').startOf('day').toDate()}
            field={expiryFields[slot.expiry]}
            label={Strings.expiry_date}
            isMandatory
            value={value.expiryDates[slot.expiry]}
            onSelect={(date) => onChange({ ...value, expiryDates: { ...value.expiryDates, [slot.expiry]: date } })}
          />
        </View>
      ))}
    </>
  );
}

const styles = createStyles(() => ({ paper: { gap: rem(12) } }));
