import { ScrollView, View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { ListRow } from '@/app/replies/lists';
import { Strings } from '@/app/texts/Strings';
import { rowName } from '@/requests/common/listRows';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  /** The first row names the activities, as HTML. */
  htmlContent?: ListRow[];
  onClickCancel: () => void;
  onOkClickAccept: () => void;
};

/** Tells which activities need a unit that separates their waste. */
export function RequiredActivitiesDialog({ isVisible, htmlContent, onClickCancel, onOkClickAccept }: Props) {
  const heading = Strings.require_activities.trim();
  const html = textOf(rowName(htmlContent?.[0]));
  return (
    <ModalCard isVisible={isVisible} label={heading}>
      <View style={styles.column}>
        <Text role="heading" style={[CommonStyles.semiBoldText, styles.heading]}>
          {heading}
        </Text>
        {!!htmlContent?.length && (
          <ScrollView tabIndex={0} style={styles.box} contentContainerStyle={styles.activities}>
            <HtmlText html={html} />
          </ScrollView>
        )}
        <ButtonPair
          back={{ text: Strings.cancel, onPress: onClickCancel }}
          on={{ text: Strings.accept, onPress: onOkClickAccept }}
        />
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { flexShrink: 1, padding: rem(15), gap: rem(10) },
  heading: { color: colorMainBlue, paddingBottom: rem(10), borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  box: { flexGrow: 0, borderWidth: 1, borderColor: colorTextBoxGrey, borderRadius: rem(5) },
  activities: { padding: rem(10) },
}));
