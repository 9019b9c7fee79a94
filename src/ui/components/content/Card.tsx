import { createContext, useContext, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainApp, colorMainWhite, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { NotLoaded } from './NotLoaded';

type Props = {
  title: string;
  /** Leads to the screen with all of it. */
  onViewAll?: () => void;
  /** In place of that link. */
  action?: ReactNode;
  children: ReactNode;
};

const InRow = createContext(false);

/** Two side by side where the window has room for them. */
export const Cards = ({ children }: { children: ReactNode }) => (
  <View style={[CommonStyles.wideColumn, styles.cards]}>
    <InRow value>{children}</InRow>
  </View>
);

/** One section of a page of figures. */
export const Card = ({ title, onViewAll, action, children }: Props) => (
  <View style={[styles.card, useContext(InRow) && styles.inRow]}>
    <View style={styles.top}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {action}
      {onViewAll && (
        <Pressable
          role="button"
          aria-label={`${Strings.view_all} ${title}`}
          onPress={onViewAll}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>{Strings.view_all}</Text>
        </Pressable>
      )}
    </View>
    {children}
  </View>
);

/** Until the reply is there, in the room that its figures will take. */
export const CardWaits = ({ height }: { height: number }) => (
  <ActivityIndicator aria-label={Strings.please_wait} color={colorMainApp} style={{ height }} />
);

type EmptyProps = {
  text?: string;
  /** When the reply did not come, and nobody knows whether there is anything. */
  onRetry?: () => void;
};

export const CardIsEmpty = ({ text = Strings.no_data_found, onRetry }: EmptyProps) =>
  onRetry ? <NotLoaded onRetry={onRetry} /> : <Text style={styles.empty}>{text}</Text>;

const styles = createStyles(({ fontBold, fontRegular, fontSemiBold }) => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(16), paddingTop: rem(16), paddingHorizontal: rem(16) },
  inRow: { flexGrow: 1, flexShrink: 1, flexBasis: rem(250) },
  card: {
    paddingHorizontal: rem(12),
    paddingBottom: rem(12),
    gap: rem(8),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(10),
    backgroundColor: colorMainWhite,
  },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: rem(8),
    minHeight: 48,
  },
  title: { flexShrink: 1, paddingVertical: rem(8), fontSize: rem(13), color: colorMainApp, fontFamily: fontBold },
  link: { minHeight: 44, justifyContent: 'center', paddingStart: rem(8) },
  linkText: { fontSize: rem(12), color: colorMainApp, fontFamily: fontSemiBold, textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
  empty: {
    paddingVertical: rem(24),
    textAlign: 'center',
    fontSize: rem(13),
    color: colorErrorRed,
    fontFamily: fontRegular,
  },
}));
