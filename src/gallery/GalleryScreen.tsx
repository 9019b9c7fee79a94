import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';

import { restartInLanguage } from '@/app/session/restartInLanguage';
import { LANG_CODE_AR, LANG_CODE_EN } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { HeaderBar } from '@/ui/components/frame/HeaderBar';
import { Text } from '@/ui/components/Text';
import { LanguageDirection } from '@/ui/screen/LanguageDirection';
import { colorLightestGrey, colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { sections } from './sections';

/** Every shared component in its states, in both languages. For development only. */
export function GalleryScreen() {
  const language = byLanguage(LANG_CODE_EN, LANG_CODE_AR);
  const [shown, setShown] = useState(sections[0].title);

  return (
    <LanguageDirection>
      <AppStatusBar />
      <HeaderBar title="Components" />
      <ScrollView tabIndex={0} keyboardShouldPersistTaps="handled">
        <View style={styles.choices}>
          <Choice text="English" isChosen={language === LANG_CODE_EN} onPress={() => restartInLanguage(LANG_CODE_EN)} />
          <Choice
            text={Strings.lang_ar}
            isChosen={language === LANG_CODE_AR}
            onPress={() => restartInLanguage(LANG_CODE_AR)}
          />
        </View>
        <View style={styles.choices}>
          {sections.map(({ title }) => (
            <Choice key={title} text={title} isChosen={title === shown} onPress={() => setShown(title)} />
          ))}
        </View>
        <View style={styles.section}>{sections.find(({ title }) => title === shown)?.render()}</View>
      </ScrollView>
    </LanguageDirection>
  );
}

function Choice({ text, isChosen, onPress }: { text: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-pressed={isChosen}
      onPress={onPress}
      style={[styles.choice, isChosen && styles.chosen]}
    >
      <Text style={[CommonStyles.normalText, isChosen && styles.chosenText]}>{text}</Text>
    </Pressable>
  );
}

const styles = createStyles(() => ({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(6), paddingHorizontal: rem(12), paddingTop: rem(8) },
  choice: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: rem(12),
    borderRadius: rem(6),
    backgroundColor: colorLightestGrey,
  },
  chosen: { backgroundColor: colorMainApp },
  chosenText: { color: colorMainWhite },
  section: { padding: rem(16) },
}));
