import type { ReactNode } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { BillToSiteRecord, ErpCustomer, ErpCustomerRecord, ShipToSiteRecord } from '@/app/replies/erp';
import { Session } from '@/app/session/Session';
import { isCorporate } from '@/app/tables/customerTypes';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { dialogsGone } from '@/platform/DialogWindow';
import { withDefault } from '@/requests/vemo/addresses/address';
import { makeDefault, sitesCall, taking } from '@/requests/vemo/addresses/siteCalls';
import { papersOf, type Papers } from '@/requests/vemo/documents/papers';
import { customerUpdateForm, profileLookupForm } from '@/shared/erp/customerForms';
import { billToSitesForm } from '@/shared/erp/siteForms';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Accordion } from '@/ui/components/content/Accordion';
import { Note } from '@/ui/components/content/Note';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { isFilled, Needed, type AnyNeeded, type NeededCall } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { onlyRefusals } from '@/ui/screen/serverCall';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { BillToAddress, ShipToAddresses } from './Addresses';
import { BillToAddressDialog } from './BillToAddressDialog';
import { ContactData, contactDataChecks, contactOf, type Contact } from './ContactData';
import { ShipToAddressDialog } from './ShipToAddressDialog';
import { VemoProfileDocuments } from './VemoProfileDocuments';

type State = {
  registerId?: ErpCustomerRecord;
  contact: Contact;
  /** Both are undefined until they have arrived. */
  billTo?: BillToSiteRecord | null;
  sites?: ShipToSiteRecord[];
  papers?: Papers;
  arrayInformationExpanded: number[];
  /** The address that is being changed. A new delivery site has no record yet. */
  editing?: { kind: 'billTo' } | { kind: 'shipTo'; site?: ShipToSiteRecord };
  /** What was saved, and what is loaded again once the customer has read it. */
  success?: { message: string; reload: () => void };
};

/** What the ERP holds about its customer: contact data, addresses and documents. */
export class VemoFullfillRequest extends Screen<ParamsOf<'VemoFullfillRequest'>, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    contact: contactOf(),
    arrayInformationExpanded: [],
  };

  private readonly user = Session.user.userOtherData;

  private readonly record = new Needed(this, () => this.lookUp((record) => this._onRecord(record)));

  private readonly billing = new Needed(this, () => ({
    operation: 'GET_BILLING_ADDRESS',
    form: billToSitesForm(this.customer),
    ...onlyRefusals,
    ...taking<BillToSiteRecord>(([billTo = null]) => this.setState({ billTo })),
  }));

  private readonly shipping = new Needed(this, () => sitesCall(this.user, (sites) => this.setState({ sites })));

  componentDidMount() {
    this._onBackKey(() => (this.state.editing ? this._closeEditor() : MyNavigation.goBack(this.caller)));
    this._load();
  }

  /** An address whose answer got lost may have been saved: the lists tell. */
  componentDidUpdate(_: unknown, before: typeof this.state) {
    if (!before.doubt || this.state.doubt) return;
    dialogsGone().then(() => {
      this._CallShippingAdressGetApi();
      if (this.state.registerId) this._apiCallGetBillingAddress();
    });
  }

  private get customer(): ErpCustomer {
    return this.state.registerId?.OwnFamilyData ?? {};
  }

  _load = () => {
    this._apiCallGetCustomer();
    this._CallShippingAdressGetApi();
  };

  private lookUp(onSuccess: (record: ErpCustomerRecord) => void): NeededCall<'GET_CUSTOMER'> {
    return {
      operation: 'GET_CUSTOMER',
      form: profileLookupForm(this.user),
      ...onlyRefusals,
      isWhole: isFilled,
      onSuccess,
    };
  }

  _apiCallGetCustomer = () => this.record.load();

  /** Documents that are being worked on stay as they are. */
  private _onRecord(registerId: ErpCustomerRecord) {
    const { papers = papersOf(this.user, registerId) } = this.state;
    this.setState(
      { registerId, papers, contact: contactOf(registerId.OwnFamilyData ?? {}) },
      this._apiCallGetBillingAddress,
    );
  }

  /** A file that was just uploaded can be removed only by the token that the server gave it. */
  _renewPapers = () => this.callServer(this.lookUp((record) => this.setState({ papers: papersOf(this.user, record) })));

  _apiCallGetBillingAddress = () => this.billing.load();

  _CallShippingAdressGetApi = () => this.shipping.load();

  _EditAddressApi = (site: ShipToSiteRecord) =>
    makeDefault(this, site, () => {
      this.setState(({ sites }) => ({ sites: withDefault(sites, site) }));
      this._CallShippingAdressGetApi();
    });

  _onSubmit1 = () => {
    if (!this.passes(contactDataChecks(this.state.contact))) return;
    this.callServer({
      operation: 'UPDATE_USER',
      form: customerUpdateForm(this.customer, this.state.contact),
      offline: 'silent',
      onSuccess: () => this.tell(Strings.vemo_profile_updated, this._apiCallGetCustomer),
    });
  };

  _closeEditor = () => this.setState({ editing: undefined, fault: undefined });

  private tell(message: string, reload: () => void) {
    this.setState({ success: { message, reload }, editing: undefined });
  }

  _onSuccessRead = () => {
    const { success } = this.state;
    this.closeThen({ success: undefined }, () => success?.reload());
  };

  private get sections(): [title: TextKey, picture: PictureName, body: ReactNode][] {
    const { registerId, contact, billTo, sites, papers } = this.state;
    const notLoaded = (needed: AnyNeeded) => !this.state.isLoading && <NotLoaded onRetry={() => needed.ensure()} />;

    const contactData = registerId && (
      <>
        <ContactData
          customerNumber={textOf(this.customer.RegistrationId)}
          isCompany={isCorporate(this.user)}
          value={contact}
          onChange={(changed) => this.setState({ contact: changed })}
        />
        <View style={CommonStyles.buttonRow}>
          <AppButton btnText={Strings.submit} btnClickEvent={this._onSubmit1} />
        </View>
      </>
    );
    const billing = billTo && (
      <BillToAddress screen={this} site={billTo} onEdit={() => this.setState({ editing: { kind: 'billTo' } })} />
    );
    const shipping = sites && (
      <ShipToAddresses
        screen={this}
        sites={sites}
        onEdit={(site) => this.setState({ editing: { kind: 'shipTo', site } })}
        onMakeDefault={this._EditAddressApi}
      />
    );
    const documents = registerId && papers && (
      <VemoProfileDocuments
        screen={this}
        user={this.user}
        record={registerId}
        value={papers}
        onChange={(changed) => this.setState({ papers: changed })}
        onUploaded={() => this.tell(Strings.vemo_documents_uploaded, this._renewPapers)}
      />
    );
    return [
      ['request_details', 'VemoUserAccount', contactData ?? notLoaded(this.record)],
      [
        'vemo_billing_addres',
        'BillingAddressVemo',
        billTo === undefined ? notLoaded(registerId ? this.billing : this.record) : billing,
      ],
      ['shipping_Address', 'ShippingAddress', shipping ?? notLoaded(this.shipping)],
      ['upload_documents', 'UploadDocumentVemo', documents ?? notLoaded(this.record)],
    ];
  }

  private renderDialogs() {
    const { editing, billTo, success } = this.state;
    const editor = { screen: this, user: this.user, onClose: this._closeEditor };
    return (
      <>
        {editing?.kind === 'billTo' && billTo && (
          <BillToAddressDialog
            {...editor}
            site={billTo}
            onSaved={(message) => this.tell(message, this._apiCallGetBillingAddress)}
          />
        )}
        {editing?.kind === 'shipTo' && (
          <ShipToAddressDialog
            {...editor}
            site={editing.site}
            onSaved={(message) => this.tell(message, this._CallShippingAdressGetApi)}
          />
        )}
        <SuccessDialog
          isVisible={!!success}
          topTitle={Strings.thank_you.toUpperCase()}
          successMsg={success?.message ?? ''}
          onOkClick={this._onSuccessRead}
        />
      </>
    );
  }

  render() {
    const isCovered = !!this.state.editing;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.additional_Information}
        header={{ onFirstIconClick: () => MyNavigation.gobacktoMaHome(this.caller, 4) }}
        dialogs={this.renderDialogs()}
      >
        <View style={styles.page} aria-hidden={isCovered} {...{ inert: isCovered }}>
          <View style={styles.notice}>
            <Note text={Strings.page_appear} />
          </View>
          <Accordion
            entries={this.sections.map(([title, picture, body]) => ({
              title: Strings[title].trim(),
              before: <Picture name={picture} width={rem(25)} height={rem(25)} />,
              renderBody: () => <View style={styles.section}>{body}</View>,
            }))}
            openEntries={this.state.arrayInformationExpanded}
            onChange={(arrayInformationExpanded) => this.setState({ arrayInformationExpanded })}
          />
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  page: { padding: rem(15), gap: rem(15) },
  notice: { padding: rem(12), borderRadius: rem(6), backgroundColor: '#FFF4DC' },
  section: { gap: rem(12) },
}));
