/*
 * Stands in for pages that are not available yet: a frame with a notice, under a title that tells
 * where the user meant to go. The title is worked out on each drawing from the task in the
 * parameters, the page below on the stack or the route's own name, in that order.
 */
import { Text, View } from 'react-native';

import type { ServiceMenuItem } from '../app/replies/information';
import type { TaskItem } from '../app/replies/tracking';
import { serviceName } from '../app/serviceMenu';
import { Strings, type TextKey } from '../app/Strings';
import type { RouteName } from '../app/tables/routes';
import { dialogState, Screen } from '../ui/Screen';
import { ScreenFrame } from '../ui/ScreenFrame';
import { CommonStyles } from '../ui/theme/CommonStyles';
import { createStyles, rem } from '../ui/theme/stylesheet';

/**
 * Just the part of a navigation route that the title reads.
 */
type Route = { key: string; params?: { menuItem?: ServiceMenuItem & { title?: string } } };

/** Pages that open from more places than their service's own. */
const titles: Partial<Record<RouteName, TextKey>> = {
  EnterAccountNoScreen: 'bill_payment',
  PdfDownloadViewScreen: 'document',
  ReportWaterLeakageScreen: 'report_water_leakage',
  WaterCunsumtion: 'water_consumption',
  WaterLeakAlarmDetailsSreen: 'alarm',
};

export class UnbuiltScreen extends Screen<Record<string, Partial<TaskItem> | undefined>> {
  state = { ...dialogState };

  /** The service, when its task or its information page led here; else the page. */
  private get title() {
    // The task may come under any parameter name, so the first value that has a Service is taken.
    const task = Object.values(this.params).find((param) => param?.Service);
    if (task) return task.Service;
    const routes: readonly Route[] = this.caller.navigation.getState().routes;
    // at(-2) is the page just below this one, with this one on top. With a single route it is
    // undefined, and the title falls back to the route name.
    const service = routes.at(-2)?.params?.menuItem;
    const title = titles[this.props.route.name as RouteName];
    // Without a service, WaterLeakAlarmDetailsSreen gets the text for 'alarm', and a route that is
    // not in titles gets the one for 'services'.
    return (service && (serviceName(service) || service.title)) || Strings[title ?? 'services'];
  }

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={this.title}>
        <View style={styles.notice}>
          <Text style={CommonStyles.semiBoldText}>{Strings.page_not_available_yet}</Text>
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ notice: { alignItems: 'center', padding: rem(40) } }));
