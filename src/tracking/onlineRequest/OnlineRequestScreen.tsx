/*
 * Collects contact data, a request type, a region with its wilayat, details and a photo, and sends
 * them to the server as one form. On mount the request types load first, and the regions follow
 * only when that load reports success; the wilayats depend on the chosen region and load after it
 * is picked. What the user enters sits in the screen state under the keys of Entries, so the state
 * itself can be handed to onlineRequestChecks and onlineRequestForm. Submitting goes through
 * lists, checks, form and call in that order, and a successful reply opens the dialog whose OK
 * leaves the screen.
 */
import { View } from 'react-native';

import { requestNumberOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { GovernorateRow, RequestTypeRow, WilayatRow } from '@/app/replies/onlineRequest';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { signedInContact } from '@/app/session/signedInContact';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';
import { PhotoStrip } from '@/ui/components/documents/PhotoStrip';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { emptyListCheck } from '@/ui/forms/checks';
import { ensureAll, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { nameFields, noEntries, onlineRequestChecks, onlineRequestForm, type Entries } from './onlineRequest';

type State = Entries & {
  /**
   * The three lists start empty and are filled by the Needed loaders below.
   */
  arrayRequestType: RequestTypeRow[];
  arrayRegion: GovernorateRow[];
  /**
   * Belongs to selectedRegion, so it is emptied whenever another region is taken.
   */
  arrayWilayat: WilayatRow[];
  requestNo: string;
  isSuccessDialogVisible: boolean;
};

/** A request of a customer or a guest for which there is no service. */
export class OnlineRequestScreen extends Screen<object, State> {
  /**
   * The order of the spreads matters: signedInContact comes after noEntries, so what it supplies
   * replaces the blank entries.
   */
  state: State & DialogState = {
    ...dialogState,
    ...noEntries,
    ...signedInContact(),
    arrayRequestType: [],
    arrayRegion: [],
    arrayWilayat: [],
    requestNo: '',
    isSuccessDialogVisible: false,
  };

  private readonly types = new Needed(this, () => ({
    operation: 'GET_REQUEST_TYPE',
    failures: 'sessionless',
    onSuccess: (arrayRequestType) => this.setState({ arrayRequestType }),
  }));

  /**
   * Session is read inside the function, not when the class is defined, so the operation follows
   * whoever is signed in when the function runs.
   */
  private readonly regions = new Needed(this, () => ({
    operation: Session.signedInUser ? 'GET_GOVERNORATE_REGION_LOGGED_IN_USER' : 'GET_GOVERNORATE_REGION',
    failures: 'plain',
    onSuccess: (arrayRegion) => this.setState({ arrayRegion }),
  }));

  /**
   * The form takes the region's Code from the state, so the new region must already be in the
   * state when a load begins.
   */
  private readonly wilayats = new Needed(this, () => ({
    operation: Session.signedInUser ? 'GET_WILAYATH_LOGGED_IN_USER' : 'GET_WILAYATH',
    form: new Form().text('Code', this.state.selectedRegion?.Code),
    failures: 'plain',
    onSuccess: (arrayWilayat) => this.setState({ arrayWilayat }),
  }));

  /**
   * A failed load of the types stops here, and the regions are then fetched when their field is
   * opened or the request is submitted.
   */
  async componentDidMount() {
    if (await this.types.load()) this.regions.load();
  }

  /** The same one again keeps its wilayats, unless they never came. */
  _onRegionSelected = (region: GovernorateRow) => {
    // The chosen wilayat goes even when the same region is picked again; only the list may stay.
    this.setState({ selectedWilayat: undefined });
    if (region.ID === this.state.selectedRegion?.ID && this.wilayats.hasCome) return;
    // The load waits in the setState callback because setState may apply later; started directly,
    // it could still ask for the wilayats of the previous region.
    this.setState({ selectedRegion: region, arrayWilayat: [] }, () => this.wilayats.load());
  };

  /**
   * Decides whether the wilayat list may open. A region must be chosen first, since its Code is
   * what the load sends; then the list must have come; last, it must hold rows. The state is read
   * again after the wait, so the final check sees the rows that just arrived.
   */
  _hasWilayats = async () =>
    this.passes([[!this.state.selectedRegion, Strings.err_msg_select_region, this.fields.selectedRegion]]) &&
    (await this.wilayats.ensure()) &&
    this.passes([emptyListCheck(this.state.arrayWilayat)]);

  _onSubmit = async () => {
    // Without types and regions the user could not have chosen from them, so missing lists are
    // fetched before the entries are checked. The wilayats aren't in this step, because they need
    // a region.
    if (!(await ensureAll([this.types, this.regions]))) return;
    if (!this.passes(onlineRequestChecks(this.state, this.fields))) return;
    // Building the form reads the attached file and may reject. The error is logged here and ends
    // in the dialog of the next line, so nothing is sent without the photo the user attached.
    const form = await onlineRequestForm(this.state).catch((error) => logError('The attachment is gone', error));
    if (!form) return this._showErrorDialog(false);
    this.callServer({
      operation: 'SUBMIT_ONLINE_REQUEST',
      form,
      failures: 'plain',
      repeat: 'after failure',
      // Number and visibility are set together, so the dialog doesn't appear with an empty or
      // earlier number.
      onSuccess: (data) => this.setState({ requestNo: requestNumberOf(data), isSuccessDialogVisible: true }),
    });
  };

  /**
   * Navigation is handed to closeThen as the second step, after the state that hides the dialog.
   */
  _leave = () => this.closeThen({ isSuccessDialogVisible: false }, () => MyNavigation.goBack(this.caller));

  _renderChoices() {
    const { state, fields } = this;
    // One set of names serves both keyString and value, so a list and its chosen row show the same
    // language.
    const names = nameFields();
    return (
      <>
        <SelectField
          label={Strings.request_type}
          isMandatory
          items={state.arrayRequestType}
          keyString={names.type}
          showDisabledValues
          disableValueKey="ParentRTID"
          field={fields.selectedRequestType}
          value={state.selectedRequestType?.[names.type]}
          mayOpen={() => this.types.ensure()}
          onSelect={(selectedRequestType) => this.setState({ selectedRequestType })}
        />
        <SelectField
          label={Strings.region}
          isMandatory
          items={state.arrayRegion}
          keyString={names.region}
          field={fields.selectedRegion}
          value={state.selectedRegion?.[names.region]}
          mayOpen={() => this.regions.ensure()}
          onSelect={this._onRegionSelected}
        />
        <SelectField
          label={Strings.wilayath}
          isMandatory
          items={state.arrayWilayat}
          keyString={names.wilayat}
          field={fields.selectedWilayat}
          value={state.selectedWilayat?.[names.wilayat]}
          mayOpen={this._hasWilayats}
          onSelect={(selectedWilayat) => this.setState({ selectedWilayat })}
        />
      </>
    );
  }

  /**
   * The keys given to this.input are those of Entries, so a renamed entry must be renamed here
   * too. PhotoStrip is held to one image, because onlineRequestForm takes only the first of
   * arrayImages.
   */
  render() {
    const { state } = this;
    return (
      <ScreenFrame
        screen={this}
        state={state}
        title={Strings.online_request}
        dialogs={
          <RequestTakenDialog
            isVisible={state.isSuccessDialogVisible}
            successMsg={Strings.request_submitted_successfully}
            requestNoTitle={Strings.your_request_number_is}
            requestNo={state.requestNo}
            onOkClick={this._leave}
          />
        }
      >
        <View style={styles.form}>
          <LabeledTextInput placeholder={Strings.name} isMandatory maxLength={60} {...this.input('name')} />
          <GsmNumberInput placeholder={Strings.gsm_number} isMandatory maxLength={8} {...this.input('gsmNumber')} />
          <LabeledTextInput
            placeholder={Strings.account_number}
            keyboardType="ascii-capable"
            maxLength={10}
            {...this.input('accountNumber')}
          />
          <LabeledTextInput placeholder={Strings.email_id} isEmail maxLength={60} {...this.input('emailId')} />
          {this._renderChoices()}
          <LabeledTextInput
            placeholder={Strings.request_details}
            isMandatory
            isMultiline
            maxLength={2000}
            customTextInputStyle={styles.long}
            {...this.input('requestDetails')}
          />
          <View>
            <FieldLabel text={Strings.attachment} />
            <PhotoStrip
              screen={this}
              maxImageCount={1}
              documents={{ isComingFromOnlineRequest: true }}
              value={state.arrayImages}
              onChange={(arrayImages) => this.setState({ arrayImages })}
            />
          </View>
          <View style={styles.button}>
            <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
          </View>
        </View>
      </ScreenFrame>
    );
  }
}

/**
 * Android centres the text of a tall input vertically, so textAlignVertical makes the details
 * start at the top.
 */
const styles = createStyles(() => ({
  form: { gap: rem(12), padding: rem(16) },
  long: { height: rem(110), textAlignVertical: 'top' },
  button: { alignItems: 'center' },
}));
