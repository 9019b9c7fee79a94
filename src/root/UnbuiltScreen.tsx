import { Text, View } from 'react-native';

import { isRealText } from '../ui/isRealText';
import { dialogState, Screen } from '../ui/Screen';
import { ScreenFrame } from '../ui/ScreenFrame';
import { CommonStyles } from '../ui/theme/CommonStyles';
import { createStyles, rem } from '../ui/theme/stylesheet';
import { UserManager } from '../app/UserManager';

const message = { en: 'This page is not available yet.', ar: 'هذه الصفحة غير متوفرة بعد.' };

/** The names under which a service's menu row can arrive at the first step of its wizard. */
type Params = Partial<Record<'item' | 'menuItem' | 'itemClicked' | 'jsonData', Record<string, unknown>>>;

export class UnbuiltScreen extends Screen<Params> {
  state = { ...dialogState };

  /** The service that was chosen, when the opener handed on its menu row; else the route. */
  private get title() {
    const { item, menuItem, itemClicked, jsonData } = this.params;
    const row = itemClicked ?? menuItem ?? item ?? jsonData ?? {};
    const name = UserManager.isLangRTL() ? row.MenuNameAr : row.MenuNameEn;
    return isRealText(name) ? name : this.props.route.name;
  }

  render() {
    return (
      <ScreenFrame screen={this} title={this.title}>
        <View style={styles.notice}>
          <Text style={CommonStyles.semiBoldText}>{message[UserManager.isLangRTL() ? 'ar' : 'en']}</Text>
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ notice: { alignItems: 'center', padding: rem(40) } }));
