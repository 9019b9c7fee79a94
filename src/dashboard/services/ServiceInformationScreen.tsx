/*
 * Shows the information sections of one service and lets the customer start it once they have
 * accepted the terms. Mounting runs a load that first asks for the ERP customer record, where the
 * service needs one, and then for the sections. The outcome of that load decides whether the
 * acceptance controls or the retry notice appear. The record and status kept in state are handed
 * to the service's start function on submit. A flag in AttachmentsTemps, shared beyond this
 * screen, triggers a fresh load when the customer comes back after registering.
 */
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { ServiceSection } from '@/app/replies/information';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { serviceOf } from '@/services/menu';
import { isNewToVemo } from '@/shared/erp/verdicts';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Accordion } from '@/ui/components/content/Accordion';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue, colorTextBoxGrey, colorTextGreyDark } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type State = {
  arrayInformation: ServiceSection[];
  arrayInformationExpanded: number[];
  tNcAccepted: boolean;
  /**
   * This and hasLoadFailed are both false while a load runs. When it ends, exactly one of them is
   * true.
   */
  showCheckBoxAndBtn: boolean;
  hasLoadFailed: boolean;
  registerId: ErpCustomerRecord;
  /**
   * Stays 0 until a record of a new customer arrives, then holds that record's Status in whichever
   * type it came.
   */
  statusOfVemoUser: string | number;
};

/** What a customer should know before they begin a request, and the way to its first step. */
export class ServiceInformationScreen extends Screen<ParamsOf<'ServiceInformationScreen'>, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    arrayInformation: [],
    arrayInformationExpanded: [],
    tNcAccepted: false,
    showCheckBoxAndBtn: false,
    hasLoadFailed: false,
    registerId: {},
    statusOfVemoUser: 0,
  };

  /** The fertiliser orders begin otherwise for who has ordered before. */
  private readonly customer = new Needed(this, () => ({
    operation: 'GET_CUSTOMER',
    call: 'tokenOnly',
    failures: 'plain',
    // An answer such as a string counts as incomplete, so _onRecord is not given text to read
    // fields from.
    isWhole: (record) => typeof record === 'object',
    onSuccess: (record) => this._onRecord(record),
  }));

  private readonly information = new Needed(this, () => ({
    operation: 'GET_SERVICE_INFORMATIONS',
    form: new Form().text('serviceID', this.menuItem.MenuId).text('LanguageCode', UserManager.languageCode),
    // Some services have none.
    onNothing: () => {},
    isWhole: Array.isArray,
    // Replaces the whole list. A service with no sections keeps the empty array from the initial
    // state, and the accordion then has no entries.
    onSuccess: (arrayInformation) => this.setState({ arrayInformation }),
  }));

  /**
   * Falls back to an empty object, so the lookups and the form can read its fields without a check
   * of their own.
   */
  get menuItem() {
    return this.params.menuItem ?? {};
  }

  componentDidMount() {
    this._load();
    // The check runs at focus time, not at mount, because the flag may be set while another screen
    // is on top.
    this._onFocus(() => this.hasJustRegistered && this._load());
  }

  /** The record that is held here would have them register a second time. */
  private get hasJustRegistered() {
    // With registerId still {}, OwnFamilyData is undefined, so a service that needs the ERP
    // customer counts as new. Once a record with OwnFamilyData is stored this turns false, and
    // later focuses no longer reload.
    const isNew = !!serviceOf(this.menuItem)?.needsErpCustomer && !this.state.registerId.OwnFamilyData;
    return isNew && AttachmentsTemps.isERPRegisteredUser;
  }

  /**
   * An arrow property, because it is passed to NotLoaded as a bare callback and still needs this
   * screen as its "this".
   */
  _load = async () => {
    // Hiding the controls first keeps the customer from submitting with the old record while a new
    // one is on its way.
    this.setState({ showCheckBoxAndBtn: false, hasLoadFailed: false });
    // The steps are chained: if the customer record fails to load, the sections are not requested
    // and the screen reports a failure. A service that needs no record skips straight to the
    // sections.
    const isKnown = !serviceOf(this.menuItem)?.needsErpCustomer || (await this.customer.load());
    const hasCome = isKnown && (await this.information.load());
    this.setState({ showCheckBoxAndBtn: hasCome, hasLoadFailed: !hasCome });
  };

  private _onRecord(record: ErpCustomerRecord) {
    // For a new customer registerId stays as it was and the shared flag is left alone; just the
    // status is kept, with 0 for a missing one.
    if (isNewToVemo(record)) return this.setState({ statusOfVemoUser: record.Status ?? 0 });
    AttachmentsTemps.isERPRegisteredUser = true;
    this.setState({ registerId: record });
  }

  _onSubmit = () => {
    const { registerId, statusOfVemoUser } = this.state;
    // Both optional calls matter: a service that is not found, or has no start function, makes the
    // button do nothing instead of throwing.
    serviceOf(this.menuItem)?.start?.(this.caller, { menuItem: this.menuItem, registerId, statusOfVemoUser });
  };

  render() {
    const { arrayInformation, arrayInformationExpanded, tNcAccepted, showCheckBoxAndBtn } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.service_information}>
        <SectionHeading text={Strings.service_details.toUpperCase()} />
        <View style={styles.page}>
          <Accordion
            entries={arrayInformation.map(({ Heading, Contents }) => ({
              title: textOf(Heading).trim(),
              renderBody: () => <HtmlText html={textOf(Contents)} />,
            }))}
            openEntries={arrayInformationExpanded}
            onChange={(open) => this.setState({ arrayInformationExpanded: open })}
          />
          {this.state.hasLoadFailed && <NotLoaded onRetry={this._load} />}
          {showCheckBoxAndBtn && (
            <>
              <CheckBoxWithLabel
                labelText={Strings.i_accept_the_terms_of_service}
                isOn={tNcAccepted}
                onCheckChange={() => this.setState({ tNcAccepted: !tNcAccepted })}
              />
              <View style={styles.button}>
                <RippleButton
                  btnText={Strings.accept_and_proceed}
                  btnClickEvent={this._onSubmit}
                  isClickDisabled={!tNcAccepted}
                  backgroundColor={tNcAccepted ? colorMainBlue : colorTextBoxGrey}
                  textStyles={!tNcAccepted && { color: colorTextGreyDark }}
                />
              </View>
            </>
          )}
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  page: { gap: rem(12), paddingTop: rem(8), paddingHorizontal: rem(16) },
  button: { alignItems: 'center' },
}));
