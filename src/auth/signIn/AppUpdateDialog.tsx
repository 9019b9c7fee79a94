import { View } from 'react-native';

import { AppVersionInfo } from '@/app/device/AppVersionInfo';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { isVisible: boolean; onUpdateClick: () => void; onLaterClick: () => void };

/** Invites to install the newer version. A mandatory one can't be put off. */
export function AppUpdateDialog({ isVisible, onUpdateClick, onLaterClick }: Props) {
  return (
    <ModalCard isVisible={isVisible} label={Strings.title_app_update} placement="bottom">
      <View style={styles.band} />
      <View style={styles.column}>
        <Picture name="app_icon" width={180} height={80} />
        <Text role="heading" style={[CommonStyles.semiBoldText, FontSizes.fontSize16, styles.text]}>
          {Strings.title_app_update}
        </Text>
        <Text style={[CommonStyles.normalText, styles.text]}>{Strings.desc_app_update}</Text>
        <View style={styles.buttons}>
          {!AppVersionInfo.isAppUpdateMandatory && (
            <AppButton
              btnText={Strings.later}
              isOutlineButton
              btnClickEvent={onLaterClick}
              customStyle={styles.outlined}
            />
          )}
          <AppButton btnText={Strings.update} btnClickEvent={onUpdateClick} customStyle={styles.button} />
        </View>
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => {
  const button = { flex: 1, height: rem(40), borderRadius: rem(20) };
  return {
    band: { height: rem(8), backgroundColor: colorMainApp },
    column: { alignItems: 'center', gap: rem(10), paddingVertical: rem(20), paddingHorizontal: rem(24) },
    text: { textAlign: 'center', lineHeight: rem(20) },
    buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: rem(12) },
    button,
    outlined: { ...button, borderWidth: rem(1), borderColor: colorMainApp },
  };
});
