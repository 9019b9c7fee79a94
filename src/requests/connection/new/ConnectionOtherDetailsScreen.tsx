/*
 * Asks for the neighbouring connections, who pays for water and, where it applies, the social
 * security membership. On mounting, the water connection is taken from the saved request if the
 * place hasn't changed, and looked up by coordinates otherwise. A second call may find that the
 * exemption can't be granted; its message in ssbMsg then makes submitting ask for consent and
 * makes entries() withdraw the claim. Customer class, premise type, coordinates and the register's
 * verdict come from the request's entries, so the steps that fill those must have run first.
 */
import type { AttachmentSlot } from '@/app/device/attachments';
import { getTodayDate } from '@/app/helpers/DateFormatter';
import { isSame, isSet, textOf } from '@/app/helpers/JsonHelpers';
import { isStringHasNumber } from '@/app/helpers/Validators';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { RESIDENTIAL } from '@/app/tables/accountCodes';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isPerson } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { isBlank, type Check } from '@/ui/forms/checks';

import { CHARITY, GOVT, MOSQUE, NO, YES } from './codes';
import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, singleConnection, type StepParams } from './wizard';

/** So many exemptions are granted in a year. */
const YEARLY_QUOTA = 500;

/**
 * Lives outside the component, so foundWaterConnection is still there when the customer goes back
 * to the map and this screen is mounted again.
 */
const section = NewConnectionDataStore.premiseConnectionOtherDetails;

/**
 * The payer is asked about only for a mosque; for other premises this default or the kept value
 * goes out unasked.
 */
const start = {
  ...stepState,
  nearestWaterConnection: '',
  nearestElectricityConnection: '',
  socialSecurityId: '',
  isWaterChargesPayByGovt: CHARITY,
  isConnectionTransferring: NO,
  /** Why the exemption will not be granted. */
  ssbMsg: '',
};

/** The neighbouring connections, who pays, and the exemption under social security. */
export class ConnectionOtherDetailsScreen extends WizardStep<Entries, typeof start, StepParams> {
  state = start;

  readonly wizard = connectionWizard(this.params);
  readonly kept = keepIn(section, {
    texts: {
      nearestWaterConnection: ['nearestWaterConnection', 'NearestWaterConnection'],
      nearestElectricityConnection: ['nearestElectricityConnection', 'NearestElectricityConnection'],
      socialSecurityId: ['socialSecurityId', 'socialSecurityId'],
    },
    values: ['isWaterChargesPayByGovt', 'isConnectionTransferring'],
    slots: 'arrayAttachments',
  });

  get isResidential() {
    return isSame(this.request.entries.CustomerClass, RESIDENTIAL);
  }

  get isSingle() {
    return this.wizard === singleConnection;
  }

  get isEligible() {
    const { task, saved, entries } = this.request;
    // A new request needs only the register's YES. An edit also needs the flag in the saved
    // request, so a customer who was refused before isn't eligible now, even if the register knows
    // them.
    return entries.isUserVerified === YES && (!task || isSet(saved.IsCustomerAligibleForSocialSecuPay));
  }

  /**
   * One condition for the membership section, its checks and the quota call, so that nothing is
   * demanded which isn't on the screen.
   */
  get asksMembership() {
    return this.isSingle && this.isResidential && this.isEligible;
  }

  /** A request that comes back from the same place keeps the water connection that was saved. */
  private get isWhereItWas() {
    const { task, saved, entries } = this.request;
    // Compared as numbers, so that a difference in writing doesn't count as a move: '23.60' and
    // 23.6 both give 23.6.
    const hasStayed = (name: 'Latitude' | 'Longitude') => isSame(Number(entries[name]), Number(saved[name]));
    return !!task && hasStayed('Latitude') && hasStayed('Longitude');
  }

  componentDidMount() {
    super.componentDidMount();
    // The saved connection takes the same path as a found one, so the rule that protects typed
    // text holds for both.
    if (this.isWhereItWas) this._onNearestConnection(this.savedConnection);
    else this._apiCallGetNearestConnection();
    // The quota matters only to a person making a new request who is asked for the membership; in
    // an edit, eligibility comes from the saved flag instead.
    if (!this.request.task && isPerson(this.request) && this.asksMembership) this._apiCallGetSsbCount();
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    // Any saved payer other than CHARITY is read as GOVT, a missing one included, which differs
    // from the default of a new request.
    this.setState({
      isWaterChargesPayByGovt: isSame(saved.IsWaterChargesPayByGovt, CHARITY) ? CHARITY : GOVT,
      isConnectionTransferring: isSet(saved.IscustomerbelongstoEXprivateNetwork) ? YES : NO,
    });
  }

  /** The server replaces the membership by itself: it is told no token. */
  _onDocumentRemoved(slots: AttachmentSlot[]) {
    super._onDocumentRemoved(slots);
  }

  _apiCallGetNearestConnection() {
    const { Latitude, Longitude } = this.request.entries;
    this.callServer({
      operation: 'GET_GIS_WATER_LEAKAGE_DATE',
      // The map has its axes the other way round.
      form: new Form().text('Xcoordinate', Latitude).text('Ycoordinate', Longitude).text('ProjectSystemCode', '2'),
      offline: 'silent',
      failures: 'sessionless',
      // An ACCOUNT_ID that isStringHasNumber() doesn't accept counts as nothing found and is
      // handed on as an empty string.
      onSuccess: ({ ACCOUNT_ID }) =>
        this._onNearestConnection(isStringHasNumber(textOf(ACCOUNT_ID)) ? textOf(ACCOUNT_ID) : ''),
    });
  }

  private get savedConnection() {
    return textOf(this.request.saved.NearestWaterConnection);
  }

  /** Takes the place of the saved one and of an earlier answer, but of nothing that was typed. */
  private _onNearestConnection(found: string) {
    // Has to be read before the next line overwrites foundWaterConnection; otherwise the earlier
    // answer would look like typed text and stay. If 'A1' was found before and is still shown, a
    // new 'B2' replaces it. If the customer has typed 'X9', which isn't in the list, the updater
    // returns null and nothing changes. An empty answer replaces a known value as well, so an
    // account found for the previous place doesn't linger.
    const known = ['', this.savedConnection, section.foundWaterConnection];
    section.foundWaterConnection = found;
    this.setState(({ nearestWaterConnection: shown }) =>
      known.includes(shown.trim()) ? { nearestWaterConnection: found } : null,
    );
  }

  _apiCallGetSsbCount() {
    this.callServer({
      operation: 'GET_SSB_NATIONAL_COUNT',
      form: new Form()
        .text('NationalId', this.request.entries.NationalID)
        .text('Year', getTodayDate('YYYY'))
        .text('IsEligible', YES)
        .text('Lang', byLanguage('En', 'Ar'))
        .text('Residential', 'Residential'),
      offline: 'silent',
      failures: 'sessionless',
      // The quota is looked at first: a count of 500 gives the first message whatever
      // IsNationalCount says. At 499 the second message appears only if IsNationalCount is set;
      // without it ssbMsg stays empty and the claim stands.
      onSuccess: ({ SSBCount, IsNationalCount }) => {
        if (SSBCount >= YEARLY_QUOTA) this.setState({ ssbMsg: Strings.ssb_greater_equal_five_hundred });
        else if (isSet(IsNationalCount)) this.setState({ ssbMsg: Strings.ssb_less_than_five_hundred });
      },
    });
  }

  /** Without the exemption, where its quota is used up. */
  async _onSubmit() {
    // Without a message the dialog is skipped and the step is submitted straight away. With one,
    // the customer must agree to go on without the exemption; declining leaves the step as it is.
    const { ssbMsg } = this.state;
    if (!ssbMsg || (await this.confirm({ text: ssbMsg, yesText: Strings.continue }))) super._onSubmit();
  }

  checks(): Check[] {
    // Nothing else on this step is mandatory, so without the membership section there is nothing
    // to judge.
    if (!this.asksMembership) return [];
    return [
      [isBlank(this.state.socialSecurityId), Strings.err_msg_enter_social_security_id, this.fields.socialSecurityId],
      ...this.documentChecks(Strings.err_msg_upload_social_security_membership),
    ];
  }

  entries() {
    const { state } = this;
    // Either message counts as a refusal: eligibility then goes out as NO and the social security
    // ID is emptied, even if it was typed. The ID stays in the state, so the screen still shows
    // it.
    const isRefused = !!state.ssbMsg;
    return this.enter({
      IscustomerapplyingnewconnectionMosque: NO,
      isWaterChargesPayByGovt: state.isWaterChargesPayByGovt,
      IscustomerbelongstoEXprivateNetwork: state.isConnectionTransferring,
      isCustomerAligibleForSocialSecuPay: this.isEligible && !isRefused ? YES : NO,
      socialSecurityId: isRefused ? '' : state.socialSecurityId,
      NearestWaterConnection: state.nearestWaterConnection,
      NearestElectricityConnection: state.nearestElectricityConnection,
      FormsSelection: '2463',
      socialSecurityMembership: this.isSingle ? state.arrayAttachments[0] : undefined,
    });
  }

  renderContent() {
    const { state, isSingle, isResidential } = this;
    // Shared by the two yes-or-no questions. The one on eligibility has no onChange, because its
    // answer is worked out by isEligible and can't be chosen.
    const yesOrNo: [string, string][] = [
      [YES, Strings.yes],
      [NO, Strings.no],
    ];
    return (
      <>
        <Section>
          <LabeledTextInput
            placeholder={Strings.nearest_water_connection}
            {...this.input('nearestWaterConnection')}
            maxLength={60}
          />
          <LabeledTextInput
            placeholder={Strings.nearest_electricity_connection}
            {...this.input('nearestElectricityConnection')}
            maxLength={60}
          />
          {isSame(this.request.entries.PremiseType, MOSQUE) && (
            <RadioQuestion
              label={Strings.will_water_charges_be_paid_by_the_govt}
              answers={[
                [GOVT, Strings.govt],
                [CHARITY, Strings.charity],
              ]}
              value={state.isWaterChargesPayByGovt}
              onChange={(isWaterChargesPayByGovt) => this.setState({ isWaterChargesPayByGovt })}
            />
          )}
          {isResidential && (
            <RadioQuestion
              label={Strings.is_the_new_connection_transferring_from_a_previous_private_net}
              answers={yesOrNo}
              value={state.isConnectionTransferring}
              onChange={(isConnectionTransferring) => this.setState({ isConnectionTransferring })}
            />
          )}
          {isSingle && isResidential && isPerson(this.request) && (
            <RadioQuestion
              label={Strings.is_customer_eligible_for_social_security_payment}
              answers={yesOrNo}
              value={this.isEligible ? YES : NO}
            />
          )}
        </Section>
        {this.asksMembership && (
          <Section title={Strings.social_membership_details}>
            <LabeledTextInput
              placeholder={Strings.social_security_id}
              isMandatory
              {...this.input('socialSecurityId')}
              maxLength={60}
            />
            <DocumentSlots {...this.slots} />
          </Section>
        )}
      </>
    );
  }
}
