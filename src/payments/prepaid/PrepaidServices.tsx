import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import {
  keepMenu,
  menuRequest,
  MyDashboardDataManager,
  prepaidServicesOf,
  type ServiceCategory,
} from '@/app/navigation/serviceMenu';
import type { AccountRow } from '@/app/replies/accounts';
import type { ServiceMenuItem } from '@/app/replies/information';
import type { CommonElementRow } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { openService } from '@/services/menu';
import { ServiceSections } from '@/services/ServiceSections';
import { neededAccounts } from '@/shared/accounts/accountCalls';
import { AccountNumberField } from '@/shared/accounts/AccountNumberField';
import { lookUpTyped } from '@/shared/bills/accountLookup';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Manuals } from './Manuals';

type State = {
  accountId: string;
  arrayAccounts: AccountRow[];
  arrayCategorized: ServiceCategory[];
  pdfDownloadData: CommonElementRow[];
};

const MANUALS_FAMILY = 12;

/** All for a prepaid meter on one page: its top-up, its services and its manuals. */
export class PrepaidServices extends Screen<object, State> {
  state: State & DialogState = {
    ...dialogState,
    accountId: '',
    arrayAccounts: [],
    arrayCategorized: [],
    pdfDownloadData: [],
  };

  private readonly accounts = neededAccounts(
    this,
    (arrayAccounts) => this.setState({ arrayAccounts }),
    () => ({ isHelpful: true }),
  );

  async componentDidMount() {
    this._loadServices();
    if (AttachmentsTemps.isLoggedInUser && (await this.accounts.load())) this._apicallPDFDownload();
  }

  /** A customer can come here before the Home tab has fetched the menu. */
  _loadServices = async () => {
    if (MyDashboardDataManager.isDashboardDataEmptyOrNull())
      await this.callServer({
        ...menuRequest(),
        loading: 'none',
        failures: 'quiet',
        offline: 'silent',
        onSuccess: keepMenu,
      });
    this._setData(MyDashboardDataManager.getDashboardMenu());
  };

  _setData(rows: ServiceMenuItem[]) {
    this.setState({ arrayCategorized: prepaidServicesOf(rows, !AttachmentsTemps.isLoggedInUser) });
  }

  _apicallPDFDownload() {
    this.callServer({
      operation: 'GET_PDF_DOWNLOAD_FAQ',
      form: new Form().text('FamilyId', MANUALS_FAMILY),
      failures: 'plain',
      onSuccess: (elements) => this.setState({ pdfDownloadData: elements.filter(Boolean) }),
    });
  }

  _onSubmit = () => lookUpTyped(this, this.accounts, 'typedPrepaid', Strings.err_msg_enter_account_no_consumerno);

  _onOptionClick = (row: ServiceMenuItem) => openService(this.caller, row, !AttachmentsTemps.isLoggedInUser, 'prepaid');

  render() {
    const { arrayAccounts, arrayCategorized, pdfDownloadData } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.prepaid_services}
        header={{ onFirstIconClick: () => MyNavigation.gobacktoMaHome(this.caller, 4) }}
      >
        <SectionHeading text={Strings.topup_meter_credit} />
        <View style={styles.topUp}>
          <AccountNumberField
            {...this.input('accountId')}
            label={Strings.consumer_number}
            accounts={arrayAccounts}
            first={6}
          />
          <View style={styles.button}>
            <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} marginTop="16rem" />
          </View>
        </View>
        <ServiceSections place="prepaid" categories={arrayCategorized} onService={this._onOptionClick} />
        <Manuals elements={pdfDownloadData} />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  topUp: { paddingHorizontal: rem(16), paddingVertical: rem(8) },
  button: { alignItems: 'center' },
}));
