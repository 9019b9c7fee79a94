import { Pressable, ScrollView, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { PageDots } from '@/dashboard/common/PageDots';
import { mirroring } from '@/ui/art/mirroring';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { rippling } from '@/ui/components/buttons/rippling';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorMainWhite, colorRippleBlueLight, colorTextHeavy } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  onOptionClick: (name: QuickAction) => void;
  iconColor?: string;
  isWetLandEnabled: boolean;
  additionalStyle?: StyleProp<ViewStyle>;
};

type Look = { picture: PictureName } | { icon: string };

const looks = {
  prepaid_services: { picture: 'prepaidServiceimg' },
  report_a_water_leak: { icon: 'ic_report_water_leakage' },
  topup_paybills: { icon: 'ic_pay_bill' },
  my_accounts: { icon: 'ic_mobile_my_accounts' },
  self_meter_read: { icon: 'ic_smr_icon' },
  appointment_booking: { picture: 'ic_appointment_booking' },
  al_tormel_wet_land: { picture: 'AI_Wetland_Icon' },
} satisfies Record<string, Look>;

/** Each is named after its title. */
export type QuickAction = keyof typeof looks;

/** The most used actions, in a strip that scrolls sideways. */
export function QuickActionCarousel({
  onOptionClick,
  iconColor = colorMainWhite,
  isWetLandEnabled,
  additionalStyle,
}: Props) {
  const { width, fontScale } = useWindowDimensions();
  const hidden: Partial<Record<QuickAction, boolean>> = {
    my_accounts: AttachmentsTemps.appointmentBookingUp,
    appointment_booking: !AttachmentsTemps.appointmentBookingUp,
    al_tormel_wet_land: !isWetLandEnabled,
  };
  const actions = (Object.entries(looks) as [QuickAction, Look][]).filter(([name]) => !hidden[name]);
  return (
    <View style={[styles.strip, additionalStyle]}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.row, { paddingHorizontal: rem(width < 768 ? 15 : 60) }]}
      >
        {actions.map(([name, look]) => (
          <Pressable
            key={name}
            role="button"
            aria-label={Strings[name]}
            onPress={() => onOptionClick(name)}
            {...rippling(
              { color: colorRippleBlueLight },
              [styles.card, { width: rem(CARD_WIDTH) * fontScale }],
              styles.pressed,
            )}
          >
            <View style={styles.circle}>
              {'picture' in look ? (
                <Picture name={look.picture} width={rem(30)} height={rem(30)} color={iconColor} />
              ) : (
                <CustomIcon name={look.icon} size={rem(30)} color={iconColor} style={mirroring(look.icon)} />
              )}
            </View>
            <Text numberOfLines={2} style={styles.title}>
              {Strings[name]}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <PageDots count={5} color={colorMainWhite} />
    </View>
  );
}

const CARD_WIDTH = 104;

const styles = createStyles(({ fontBold }) => ({
  strip: { gap: rem(10), paddingTop: rem(8), paddingBottom: rem(10), backgroundColor: colorMainBlue },
  row: { flexGrow: 1, justifyContent: 'center', gap: rem(10) },
  card: {
    minHeight: rem(122),
    alignItems: 'center',
    paddingVertical: rem(12),
    paddingHorizontal: rem(6),
    borderRadius: rem(12),
    backgroundColor: colorMainWhite,
  },
  pressed: { opacity: 0.8 },
  circle: {
    width: rem(54),
    height: rem(54),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(27),
    backgroundColor: colorMainBlue,
  },
  title: {
    marginTop: rem(8),
    fontSize: rem(10),
    lineHeight: rem(14),
    textAlign: 'center',
    color: colorTextHeavy,
    fontFamily: fontBold,
  },
}));
