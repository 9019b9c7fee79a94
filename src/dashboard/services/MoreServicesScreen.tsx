import type { ParamsOf } from '@/app/navigation/MyNavigation';
import { catalogueOf, type ServiceCategory } from '@/app/navigation/serviceMenu';
import type { ServiceMenuItem } from '@/app/replies/information';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { Strings } from '@/app/texts/Strings';
import { AppointmentTypeSheet, openBooking } from '@/dashboard/home/AppointmentTypeSheet';
import { openService } from '@/services/menu';
import { ServiceSections } from '@/services/ServiceSections';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

type State = { arrayCategorized: ServiceCategory[]; showAppointmentBookingDialog: boolean };

/** Every service of the utility, by category. */
export class MoreServicesScreen extends Screen<ParamsOf<'MoreServicesScreen'>, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    arrayCategorized: catalogueOf(this.params.menuJson ?? [], !AttachmentsTemps.isLoggedInUser),
    showAppointmentBookingDialog: false,
  };

  _onOptionClick = (service: ServiceMenuItem) => {
    if (service['Module Code'] === SERVICE_CODES.wetlandVisit) this.setState({ showAppointmentBookingDialog: true });
    else openService(this.caller, service, !AttachmentsTemps.isLoggedInUser, 'catalogue');
  };

  _hideBooking = () => this.setState({ showAppointmentBookingDialog: false });

  render() {
    const { arrayCategorized, showAppointmentBookingDialog } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        isWide
        title={Strings.etarv_services}
        header={{ lastIcon: undefined }}
        dialogs={
          <AppointmentTypeSheet
            isVisible={showAppointmentBookingDialog}
            isShowWetland
            onCancel={this._hideBooking}
            OnClick={(answer) =>
              this.closeThen({ showAppointmentBookingDialog: false }, () => openBooking(this.caller, answer))
            }
          />
        }
      >
        <ServiceSections place="catalogue" categories={arrayCategorized} onService={this._onOptionClick} />
      </ScreenFrame>
    );
  }
}
