import { View } from 'react-native';

import { AttachmentsTemps } from '../../app/AttachmentsTemps';
import { isNewToVemo } from '../../app/erp/verdicts';
import { Form } from '../../app/Form';
import { giveEmptyIfNullOrEmpty, listIn } from '../../app/JsonHelpers';
import type { ParamsOf } from '../../app/MyNavigation';
import type { ErpCustomerRecord } from '../../app/replies/erp';
import type { ServiceSection } from '../../app/replies/information';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { serviceOf } from '../../services/menu';
import { Accordion } from '../../ui/components/content/Accordion';
import { CheckBoxWithLabel } from '../../ui/components/fields/CheckBoxWithLabel';
import { HtmlText } from '../../ui/components/content/HtmlText';
import { RippleButton } from '../../ui/components/buttons/RippleButton';
import { dialogState, Screen } from '../../ui/Screen';
import { ScreenFrame } from '../../ui/ScreenFrame';
import { colorMainBlue, colorTextBoxGrey, colorTextGreyDark } from '../../ui/theme/Colors';
import { createStyles, rem } from '../../ui/theme/stylesheet';
import { SectionHeading } from '../../ui/components/content/SectionHeading';

type State = {
  arrayInformation: ServiceSection[];
  arrayInformationExpanded: number[];
  tNcAccepted: boolean;
  showCheckBoxAndBtn: boolean;
  registerId: ErpCustomerRecord;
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
    registerId: {},
    statusOfVemoUser: 0,
  };

  get menuItem() {
    return this.params.menuItem ?? {};
  }

  componentDidMount() {
    if (serviceOf(this.menuItem)?.needsErpCustomer) this._apiCallGetCustomer();
    else this._apiCallServiceInformation();
    this._onFocus(() => {
      if (this.hasJustRegistered) this.setState({ showCheckBoxAndBtn: false }, () => this._apiCallGetCustomer());
    });
  }

  /** The record that is held here would have them register a second time. */
  private get hasJustRegistered() {
    const isNew = !!serviceOf(this.menuItem)?.needsErpCustomer && !this.state.registerId.OwnFamilyData;
    return isNew && AttachmentsTemps.isERPRegisteredUser;
  }

  /** The fertiliser orders begin otherwise for who has ordered before. */
  _apiCallGetCustomer() {
    this.callServer({
      operation: 'GET_CUSTOMER',
      call: 'tokenOnly',
      failures: 'plain',
      onSuccess: (record) => {
        if (isNewToVemo(record)) {
          this.setState({ statusOfVemoUser: record.Status ?? 0 });
        } else {
          AttachmentsTemps.isERPRegisteredUser = true;
          this.setState({ registerId: record });
        }
        this._apiCallServiceInformation();
      },
    });
  }

  _apiCallServiceInformation() {
    this.callServer({
      operation: 'GET_SERVICE_INFORMATIONS',
      form: new Form().text('serviceID', this.menuItem.MenuId).text('LanguageCode', UserManager.languageCode),
      onSuccess: (sections) => this.setState({ arrayInformation: listIn(sections), showCheckBoxAndBtn: true }),
    });
  }

  _onSubmit = () => {
    const { registerId, statusOfVemoUser } = this.state;
    serviceOf(this.menuItem)?.start?.(this.caller, { menuItem: this.menuItem, registerId, statusOfVemoUser });
  };

  render() {
    const { arrayInformation, arrayInformationExpanded, tNcAccepted, showCheckBoxAndBtn } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.service_information}>
        <SectionHeading text={Strings.service_details.toUpperCase()} />
        <View style={styles.page}>
          <Accordion
            entries={arrayInformation.map(({ Heading = '', Contents }) => ({
              title: Heading.trim(),
              renderBody: () => <HtmlText html={giveEmptyIfNullOrEmpty(Contents)} />,
            }))}
            openEntries={arrayInformationExpanded}
            onChange={(open) => this.setState({ arrayInformationExpanded: open })}
          />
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
