import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { MessageDialog } from '@/ui/components/dialogs/MessageDialog';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  errMsg: string;
  heading?: string;
  accountOne: string;
  accountTwo: string;
  onYesClick: () => void;
  onNoClick: () => void;
};

/** Names the two accounts for which a citizen has the citizens tariff already. */
export function LinkedAccountsDialog(props: Props) {
  const { isVisible, errMsg, heading = Strings.linked_accounts, accountOne, accountTwo, onYesClick, onNoClick } = props;
  return (
    <MessageDialog isVisible={isVisible} icon="error-outline" message={errMsg} isPlain>
      <View style={styles.accounts}>
        <Text style={CommonStyles.semiBoldText}>{heading}</Text>
        <Text style={CommonStyles.normalText}>{`1. ${accountOne}`}</Text>
        <Text style={CommonStyles.normalText}>{`2. ${accountTwo}`}</Text>
        <Text style={[CommonStyles.semiBoldText, styles.question]}>{Strings.do_you_want_to_continue}</Text>
      </View>
      <ButtonPair back={{ text: Strings.no, onPress: onNoClick }} on={{ text: Strings.yes, onPress: onYesClick }} />
    </MessageDialog>
  );
}

const styles = createStyles(() => ({
  accounts: { alignItems: 'center', gap: rem(4), marginTop: rem(12) },
  question: { marginTop: rem(8) },
}));
