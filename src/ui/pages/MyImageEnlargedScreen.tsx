/*
 * Shows a single zoomable picture on a full black screen with a round close button above it. The
 * address comes from the screen's parameters, and the button goes back to the caller. If the
 * address is missing or too short, the screen stays black but can still be closed.
 */
import { Platform, Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { lazyPart } from '@/ui/screen/lazyScreen';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { colorMainWhite, colorTextBlack } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const ZoomableImage = lazyPart(() => import('@/ui/components/documents/ZoomableImage'), 'ZoomableImage');

// A shorter text is no address of a picture.
const MIN_ADDRESS = 13;

/** One picture on black, to look at closely. */
export class MyImageEnlargedScreen extends Screen<ParamsOf<'MyImageEnlargedScreen'>> {
  state = dialogState;

  render() {
    // Spaces around the address do not count towards MIN_ADDRESS: "  abc  " becomes "abc", and 3
    // is below 13, so no picture is mounted.
    const address = this.params.imageData?.trim() ?? '';
    // The button follows the picture in the tree and so lies above it. Its distance from the top
    // adds the safe area's inset, or 0 when no insets are provided.
    return (
      <View style={styles.screen}>
        <View style={styles.picture}>{address.length >= MIN_ADDRESS && <ZoomableImage uri={address} />}</View>
        <SafeAreaInsetsContext.Consumer>
          {(insets) => (
            <Pressable
              role="button"
              aria-label={Strings.close}
              onPress={() => MyNavigation.goBack(this.caller)}
              style={[styles.close, { top: (insets?.top ?? 0) + rem(13) }]}
            >
              <View style={styles.closeFace}>
                <Glyph name="cancel" size={rem(28)} color={colorMainWhite} />
              </View>
            </Pressable>
          )}
        </SafeAreaInsetsContext.Consumer>
      </View>
    );
  }
}

/**
 * The area to press is at least 44 by 44, independent of rem, while the visible circle inside
 * measures rem(36). Its half-transparent black keeps the white icon visible on bright pictures.
 */
const styles = createStyles(() => ({
  screen: { flex: 1, backgroundColor: colorTextBlack },
  picture: { flex: 1, marginVertical: rem(15) },
  close: {
    position: 'absolute',
    start: rem(Platform.OS === 'ios' ? 16 : 13),
    minWidth: 44,
    minHeight: 44,
    alignItems: 'flex-start',
  },
  closeFace: {
    width: rem(36),
    height: rem(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(18),
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
}));
