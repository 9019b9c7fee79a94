import { ActivityIndicator, Pressable, ScrollView, View } from 'react-native';

import type { PlacePrediction } from '@/app/device/LocationHelper';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { TextField } from '@/ui/components/fields/TextField';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextBoxGrey, colorTextGrey2, colorTextGreyDark, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { mapStyles } from './mapStyles';

type Props = {
  text: string;
  onTextChange: (text: string) => void;
  predictions: PlacePrediction[];
  onChoose: (place: PlacePrediction) => void;
  isWaiting: boolean;
  /** Why nothing was found. */
  message: string;
  isOffline: boolean;
};

/** Finds places by name and lists them under the field. */
export function MapSearchBar(props: Props) {
  const { text, onTextChange } = props;
  const hasText = text.trim() !== '';
  return (
    <>
      <TextField
        name={Strings.search_location.trim()}
        placeholder={Strings.search_location.trim()}
        value={text}
        onTextChange={onTextChange}
        maxLength={120}
        keyboardType="email-address"
        boxStyle={mapStyles.searchBar}
        before={<Glyph name="search" size={21} color={hasText ? colorTextHeavy : colorTextGrey2} />}
        after={
          hasText && (
            <Pressable role="button" aria-label={Strings.clear} onPress={() => onTextChange('')} style={styles.clear}>
              <Glyph name="close" size={21} color={colorTextHeavy} />
            </Pressable>
          )
        }
      />
      {hasText && <Results {...props} />}
    </>
  );
}

function Results({ predictions, onChoose, isWaiting, message, isOffline }: Props) {
  const credit = <Picture name="powered_by_google_on_white" width={150} height={32} style={styles.credit} />;
  if (predictions.length > 0) {
    return (
      <ScrollView style={styles.results} keyboardShouldPersistTaps="handled">
        {predictions.map((place, index) => (
          <Pressable
            key={place.place_id}
            role="button"
            onPress={() => onChoose(place)}
            style={({ pressed }) => [styles.row, index > 0 && styles.divided, pressed && styles.pressed]}
          >
            <Text style={[CommonStyles.normalText, styles.place]}>{place.description}</Text>
          </Pressable>
        ))}
        {credit}
      </ScrollView>
    );
  }
  if (isWaiting) return <ActivityIndicator size="small" color={colorMainApp} style={[styles.results, styles.notice]} />;
  if (!message) return null;
  return (
    <View role="status" style={[styles.results, styles.notice]}>
      <Glyph
        name={isOffline ? 'signal-cellular-connected-no-internet-4-bar' : 'search'}
        size={28}
        color={colorTextGreyDark}
      />
      <Text style={[CommonStyles.normalText, styles.message]}>{message}</Text>
      {credit}
    </View>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginEnd: -rem(10) },
  results: { ...mapStyles.card, flexGrow: 0, marginTop: rem(6) },
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: rem(12), paddingVertical: rem(8) },
  divided: { borderTopWidth: 1, borderColor: colorTextBoxGrey },
  pressed: { opacity: 0.6 },
  place: { fontFamily: fontRegular },
  notice: { padding: rem(14), alignItems: 'center' },
  message: { fontFamily: fontRegular, marginVertical: rem(8), textAlign: 'center' },
  credit: { alignSelf: 'center', marginVertical: rem(4) },
}));
