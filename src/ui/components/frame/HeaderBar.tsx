import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';
import { rippling } from '@/ui/components/buttons/rippling';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorMainWhite, colorRippleBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type HeaderBarProps = {
  title?: string;
  /** "arrow-back", or a glyph of the application's own font. */
  firstIcon?: string;
  isFirstIconCustom?: boolean;
  hideFirstIcon?: boolean;
  onFirstIconClick?: () => void;
  lastIcon?: string;
  onLastIconClick?: () => void;
  /** The logo in place of the title. */
  showLogoImage?: boolean;
  showSearchIcon?: boolean;
  onSearchIconClick?: () => void;
  showNotificationIcon?: boolean;
  onNotificationClick?: () => void;
};

/** The bar at the top of a screen: a way back or the menu, the title, and the way home. */
export function HeaderBar(props: HeaderBarProps) {
  const { title, firstIcon, isFirstIconCustom, hideFirstIcon, lastIcon, showSearchIcon } = props;
  const look = { size: rem(24), color: colorMainWhite };
  return (
    <View style={styles.bar}>
      {firstIcon && !hideFirstIcon ? (
        <BarButton name={isFirstIconCustom ? Strings.menu : Strings.back} onPress={props.onFirstIconClick}>
          {isFirstIconCustom ? (
            <CustomIcon name={firstIcon} {...look} style={UserManager.getIconRotation()} />
          ) : (
            <Glyph name="arrow-back" {...look} style={UserManager.getIconRotation()} />
          )}
        </BarButton>
      ) : (
        <View style={styles.slot} />
      )}
      {showSearchIcon && <View style={styles.slot} />}
      <View style={styles.middle}>
        {props.showLogoImage ? (
          <AppLogo width={rem(120)} height={rem(44)} />
        ) : (
          !!title && (
            <Text role="heading" aria-level={1} style={styles.title}>
              {title}
            </Text>
          )
        )}
      </View>
      {showSearchIcon && (
        <BarButton name={Strings.search} onPress={props.onSearchIconClick}>
          <Glyph name="search" {...look} />
        </BarButton>
      )}
      {lastIcon && (
        <BarButton name={Strings.home} onPress={props.onLastIconClick}>
          <CustomIcon name={lastIcon} {...look} />
        </BarButton>
      )}
      {props.showNotificationIcon && (
        <BarButton name={Strings.notifications} onPress={props.onNotificationClick}>
          <Drawing svg={startPictures.ic_dash_option_notification_icon} width={rem(30)} height={rem(30)} />
        </BarButton>
      )}
      {!lastIcon && !props.showNotificationIcon && <View style={styles.slot} />}
    </View>
  );
}

function BarButton({ name, onPress, children }: { name: string; onPress?: () => void; children: ReactNode }) {
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={onPress}
      {...rippling({ color: colorRippleBlue, borderless: true }, styles.slot, styles.pressed)}
    >
      {children}
    </Pressable>
  );
}

const styles = createStyles(() => ({
  bar: { flexDirection: 'row', minHeight: rem(54), backgroundColor: colorMainBlue },
  slot: { width: '15%', minHeight: rem(54), alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: rem(4) },
  title: { fontSize: rem(13), color: colorMainWhite, textAlign: 'center' },
  pressed: { opacity: 0.8 },
}));
