import { View } from 'react-native';

import type { SavedCardRow } from '@/app/replies/payments';
import { FieldCipher } from '@/app/server/FieldCipher';
import { fillIn, Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { Fact, Facts } from '@/ui/components/content/Facts';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { colorbordergrey, colorErrorRed, colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type BrandPicture = 'Visaimage' | 'MasterCardimage' | 'AmexCardImage';

const brandPictures: Partial<Record<string, BrandPicture>> = { Visa: 'Visaimage', Mastercard: 'MasterCardimage' };

type Props = {
  card: SavedCardRow;
  onDelete: (card: SavedCardRow) => void;
  /** Where one of the cards is chosen. */
  choice?: { isOn: boolean; onChoose: () => void };
  /** For the brands that have no picture of their own. */
  otherBrand?: BrandPicture;
  paymentMode?: string;
};

export function CardBox({ card, onDelete, choice, otherBrand = 'AmexCardImage', paymentMode }: Props) {
  const [brand, number, expiry] = [card.CardType, card.CardNumber, card.CardExpiry].map(FieldCipher.decryptField);
  return (
    <View role="group" aria-label={`${brand} ${number}`} style={[styles.box, choice?.isOn && styles.chosen]}>
      {choice && (
        <RadioCheckRow
          labelText={Strings.select}
          isOn={choice.isOn}
          onCheckChange={choice.onChoose}
          additionalStyle={styles.choice}
        />
      )}
      <View style={!choice && styles.besideDelete}>
        <Facts>
          <Fact label={Strings.card_Type} share={2}>
            <Picture name={brandPictures[brand] ?? otherBrand} label={brand} width={rem(45)} height={rem(32)} />
          </Fact>
          <Fact label={Strings.card_Number} value={number} share={3} />
        </Facts>
        <Facts>
          <Fact label={Strings.expiry_date} value={expiry} share={2} />
          {!!paymentMode && <Fact label={Strings.payment_mode} value={paymentMode} share={3} />}
        </Facts>
      </View>
      <View style={styles.delete}>
        <GlyphButton
          glyph="delete"
          label={fillIn(Strings.delete_card, { number })}
          color={colorErrorRed}
          onPress={() => onDelete(card)}
        />
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  box: {
    marginTop: rem(10),
    paddingHorizontal: rem(12),
    paddingBottom: rem(12),
    borderWidth: rem(1),
    borderColor: colorbordergrey,
    borderRadius: rem(10),
  },
  chosen: { borderColor: colorMainApp },
  choice: { marginEnd: 44, marginBottom: -rem(10) },
  besideDelete: { marginEnd: rem(20) },
  delete: { position: 'absolute', top: 0, end: 0 },
}));
