import { View } from 'react-native';

import { isLatLngCorrect } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { placeChecks } from '@/requests/common/fields/place';
import { PlotInput } from '@/requests/common/fields/PlotInput';
import {
  coordinateChecks,
  isAsSaved,
  siteFields,
  typedPlotChecks,
  unreadPlanCheck,
  type Site,
} from '@/requests/common/fields/site';
import type { WizardRequest } from '@/requests/common/wizard';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DISCONNECTION, type Entries } from './entries';
import { allows } from './statuses';
import { readsSitePlan } from './wizard';

type Request = WizardRequest<Entries>;

/** Whether the customer gives the place and the plot. Where a plan is read, that is only when it could not be. */
export const isSiteOpen = (request: Request, site: Site) =>
  readsSitePlan(request) ? site.krookiEditable : allows(request, 'property');

const hasCoordinates = ({ entries }: Request) => entries.serviceTypeCode !== DISCONNECTION;

const areCoordinatesOpen = (request: Request, site: Site) =>
  hasCoordinates(request) && allows(request, 'coordinates') && (!readsSitePlan(request) || site.krookiEditable);

export function sewageSiteChecks(request: Request, site: Site): Check[] {
  const place = placeChecks(site.place);
  if (readsSitePlan(request)) {
    const isSettled = !allows(request, 'sitePlan') || isAsSaved(site);
    if (isSettled) return [];
    return [unreadPlanCheck(site), ...place, ...typedPlotChecks(site), ...coordinateChecks(site, request.saved)];
  }
  const plot: Check = [!site.plotNumber, Strings.err_msg_enter_plot_number, siteFields.plotNumber];
  const isWrong = (text: string) => areCoordinatesOpen(request, site) && !!text && !isLatLngCorrect(text);
  return [
    ...(isSiteOpen(request, site) ? [...place, plot] : []),
    [isWrong(site.xCoordinate), Strings.enter_correct_x_coordinates, siteFields.xCoordinate],
    [isWrong(site.yCoordinate), Strings.enter_correct_y_coordinates, siteFields.yCoordinate],
  ];
}

type Props = { request: Request; value: Site; onChange: (site: Site) => void };

/** X and Y of the plot, which a disconnection does without. */
export function Coordinates({ request, ...site }: Props) {
  if (!hasCoordinates(request)) return null;
  const isRead = readsSitePlan(request);
  const input = { ...site, editable: areCoordinatesOpen(request, site.value), keyboardType: 'numeric' as const };
  return (
    <>
      {!isRead && <Text style={CommonStyles.semiBoldText}>{Strings.add_x_y_coordinates_for_krooky}</Text>}
      <View style={styles.row}>
        <View style={CommonStyles.container}>
          <PlotInput name="xCoordinate" {...input} {...(!isRead && { placeholder: Strings.x_cordinate })} />
        </View>
        <View style={CommonStyles.container}>
          <PlotInput name="yCoordinate" {...input} {...(!isRead && { placeholder: Strings.y_cordinate })} />
        </View>
      </View>
    </>
  );
}

const styles = createStyles(() => ({ row: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(12) } }));
