import { Text, View } from 'react-native';

import { serviceName, type ServiceMenuItem } from '../app/serviceMenu';
import { UserManager } from '../app/UserManager';
import { dialogState, Screen } from '../ui/Screen';
import { ScreenFrame } from '../ui/ScreenFrame';
import { CommonStyles } from '../ui/theme/CommonStyles';
import { createStyles, rem } from '../ui/theme/stylesheet';

const message = { en: 'This page is not available yet.', ar: 'هذه الصفحة غير متوفرة بعد.' };

type Route = { key: string; params?: { menuItem?: ServiceMenuItem & { title?: string } } };

export class UnbuiltScreen extends Screen {
  state = { ...dialogState };

  /** The service that was chosen, when its information page led here; else the route. */
  private get title() {
    const routes: readonly Route[] = this.caller.navigation.getState().routes;
    const service = routes.at(-2)?.params?.menuItem;
    return (service && (serviceName(service) || service.title)) || this.props.route.name;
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
