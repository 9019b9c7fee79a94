/*
 * Offers English and Arabic as the two rows of a ChoiceDialog. It passes no backdrop handler, and
 * each callback has to see to it that the dialog is hidden.
 */
import { Strings } from '@/app/texts/Strings';

import { ChoiceDialog } from './ChoiceDialog';

type Props = {
  isVisible: boolean;
  onEnglishClick: () => void;
  onArabicClick: () => void;
};

/** Asks for a language. Only a choice ends it. */
export function LanguageChoiceDialog({ isVisible, onEnglishClick, onArabicClick }: Props) {
  return (
    <ChoiceDialog
      isVisible={isVisible}
      label={Strings.preferred_language}
      choices={[
        { text: Strings.lang_en, onPress: onEnglishClick },
        { text: Strings.lang_ar, onPress: onArabicClick },
      ]}
    />
  );
}
