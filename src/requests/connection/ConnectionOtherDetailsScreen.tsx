/*
 * Asks for the neighbouring connections, who pays a mosque's water charges, whether a connection
 * moves over from a private network, and the social security membership of those entitled to an
 * exemption. On mounting, one call looks up the nearest water connection and, for some new
 * requests, another finds out whether the exemption can still be granted. A refusal is kept in
 * `ssbMsg`, which sends the submission through a confirmation dialog and removes the exemption
 * from the entries. The customer class, premise type and register result come from the entries of
 * earlier steps.
 */
import { getTodayDate } from '../../app/DateFormatter';
import { Form } from '../../app/Form';
import { textOf } from '../../app/JsonHelpers';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { ConfirmDialog } from '../../ui/components/dialogs/ConfirmDialog';
import { DocumentSlots } from '../../ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '../common/RadioQuestion';
import { Section } from '../common/Section';
import { SlotsStep, slotsStepState } from '../common/SlotsStep';
import type { DocumentKind } from '../common/wizard';
import type { Texts } from '../common/WizardStep';
import { CHARITY, GOVT, MOSQUE, NO, RESIDENTIAL, YES } from './codes';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, singleConnection } from './wizard';

/**
 * Kept outside the class, so the `documents` getter hands out the same array on each read.
 */
const membership: DocumentKind[] = [
  {
    part: 'SocialSecurityMembership',
    title: 'social_security_membership',
    stored: 'SocialSecurityMembership',
    mandatory: true,
  },
];

/** So many exemptions are granted in a year. */
const YEARLY_QUOTA = 500;

/** The neighbouring connections, who pays, and the exemption under social security. */
export class ConnectionOtherDetailsScreen extends SlotsStep {
  state = {
    ...slotsStepState,
    nearestWaterConnection: '',
    nearestElectricityConnection: '',
    socialSecurityId: '',
    isWaterChargesPayByGovt: CHARITY as string | number,
    isConnectionTransferring: NO,
    /** Why the exemption will not be granted. */
    ssbMsg: '',
    isQuotaDialogVisible: false,
  };

  readonly step = 4;
  readonly section = NewConnectionDataStore.premiseConnectionOtherDetails;
  /**
   * Covers the three text inputs. The two radio answers are not listed and are restored and kept
   * by hand in `componentDidMount` and `componentWillUnmount`.
   */
  readonly texts: Texts = {
    nearestWaterConnection: ['nearestWaterConnection', 'NearestWaterConnection'],
    nearestElectricityConnection: ['nearestElectricityConnection', 'NearestElectricityConnection'],
    socialSecurityId: ['socialSecurityId', 'socialSecurityId'],
  };

  get wizard() {
    return connectionWizard(this.params);
  }

  get documents() {
    return membership;
  }

  /**
   * Loose equality, so the class code matches whether it is held as a number or as text.
   */
  get isResidential() {
    return this.request.entries.CustomerClass == RESIDENTIAL;
  }

  get isSingle() {
    return this.wizard === singleConnection;
  }

  /**
   * A new request needs a person found in the civil register. One with a task also needs the saved
   * request to say that the customer is eligible. `isUserVerified` is compared strictly because
   * the first step enters the constant itself.
   */
  get isEligible() {
    const { task, saved, entries } = this.request;
    return entries.isUserVerified === YES && (!task || saved.IsCustomerAligibleForSocialSecuPay == YES);
  }

  /**
   * Decides three things together: whether the membership section is drawn, whether it is checked,
   * and whether the quota is asked for. Keep them on this one getter, or a hidden field could
   * block the submission.
   */
  get asksMembership() {
    return this.isSingle && this.isResidential && this.isEligible;
  }

  componentDidMount() {
    super.componentDidMount();
    const { section, request } = this;
    const { task, saved } = request;
    // A new request starts with `CHARITY`. For a saved one anything other than `CHARITY` reads as
    // `GOVT`, a missing value included.
    const savedPayer = !task || saved.IsWaterChargesPayByGovt == CHARITY ? CHARITY : GOVT;
    const savedTransfer = saved.IscustomerbelongstoEXprivateNetwork == YES ? YES : NO;
    // An answer left in the section by an earlier visit goes before the saved one; the other way
    // round, coming back to this step would undo the applicant's change.
    this.setState({
      isWaterChargesPayByGovt: section.isWaterChargesPayByGovt || savedPayer,
      isConnectionTransferring: section.isConnectionTransferring || savedTransfer,
    });
    this._apiCallGetNearestConnection();
    // Asked for new requests only; with a task, `isEligible` goes by the flag in the saved
    // request.
    if (!task && this.isPerson && this.asksMembership) this._apiCallGetSsbCount();
  }

  /**
   * Writes into the existing section object, which is where the next mount looks first. Without
   * this the radio answers would be lost on leaving the step.
   */
  componentWillUnmount() {
    super.componentWillUnmount();
    const { isWaterChargesPayByGovt, isConnectionTransferring } = this.state;
    Object.assign(this.section, { isWaterChargesPayByGovt, isConnectionTransferring });
  }

  _apiCallGetNearestConnection = () => {
    // The position has to be in the entries by now, so this step relies on an earlier one having
    // entered it.
    const { Latitude, Longitude } = this.request.entries;
    return this.callServer({
      operation: 'GET_GIS_WATER_LEAKAGE_DATE',
      // The map has its axes the other way round.
      form: new Form().text('Xcoordinate', Latitude).text('Ycoordinate', Longitude).text('ProjectSystemCode', '2'),
      offline: 'silent',
      failures: 'sessionless',
      onSuccess: ({ ACCOUNT_ID }) => this.setState({ nearestWaterConnection: textOf(ACCOUNT_ID) }),
    });
  };

  /**
   * Counts for the current year, since `getTodayDate` is asked for the year alone. The id comes
   * from the profile and not from what was typed in the first step.
   */
  _apiCallGetSsbCount = () =>
    this.callServer({
      operation: 'GET_SSB_NATIONAL_COUNT',
      form: new Form()
        .text('NationalId', this.request.profile.NationalID)
        .text('Year', getTodayDate('YYYY'))
        .text('IsEligible', YES)
        .text('Lang', UserManager.isLangRTL() ? 'Ar' : 'En')
        .text('Residential', 'Residential'),
      offline: 'silent',
      failures: 'sessionless',
      // The yearly quota is looked at first: a count of 500 or more refuses the exemption for that
      // reason. With 499, an `IsNationalCount` of 1 still refuses it, with the other message. In
      // the remaining cases `ssbMsg` stays empty and the exemption stands.
      onSuccess: ({ SSBCount, IsNationalCount }) => {
        if (SSBCount >= YEARLY_QUOTA) this.setState({ ssbMsg: Strings.ssb_greater_equal_five_hundred });
        else if (IsNationalCount == 1) this.setState({ ssbMsg: Strings.ssb_less_than_five_hundred });
      },
    });

  /**
   * A refusal has to be confirmed before anything is submitted, so the applicant knows that the
   * request goes on without the exemption.
   */
  _onSubmit() {
    if (this.state.ssbMsg) this.setState({ isQuotaDialogVisible: true });
    else super._onSubmit();
  }

  private _hideQuotaDialog = () => this.setState({ isQuotaDialogVisible: false });

  /**
   * Calls the inherited `_onSubmit` and not the override above, which would find `ssbMsg` still
   * set and open the dialog again.
   */
  _onContinueWithoutExemption = () => {
    this._hideQuotaDialog();
    super._onSubmit();
  };

  /**
   * The id and the document matter only where the membership section is drawn; otherwise there is
   * nothing to check.
   */
  fault() {
    if (!this.asksMembership) return undefined;
    if (!this.state.socialSecurityId.trim()) return Strings.err_msg_enter_social_security_id;
    if (this.lacksDocument) return Strings.err_msg_upload_social_security_membership;
  }

  entries() {
    const { state } = this;
    // A refusal overrules eligibility: with `ssbMsg` set, an eligible applicant who typed an id is
    // sent as `NO` with an empty id. The two have to change together, or the request would carry a
    // membership id without an exemption.
    const isRefused = !!state.ssbMsg;
    // The first slot is enough for the membership document, as `membership` lists a single one.
    // The payer is sent for other premises too, although only a mosque is asked about it.
    return {
      IscustomerapplyingnewconnectionMosque: NO,
      isWaterChargesPayByGovt: state.isWaterChargesPayByGovt,
      IscustomerbelongstoEXprivateNetwork: state.isConnectionTransferring,
      isCustomerAligibleForSocialSecuPay: this.isEligible && !isRefused ? YES : NO,
      socialSecurityId: isRefused ? '' : state.socialSecurityId,
      NearestWaterConnection: state.nearestWaterConnection,
      NearestElectricityConnection: state.nearestElectricityConnection,
      FormsSelection: '2463',
      socialSecurityMembership: this.isSingle ? state.arrayAttachments[0] : undefined,
    };
  }

  /**
   * The eligibility question has no `onChange`: it shows the result of `isEligible` and can't be
   * answered by hand. A refusal in `ssbMsg` doesn't alter it and is told through the dialog
   * instead.
   */
  render() {
    const { state, isSingle, isResidential, isPerson } = this;
    const yesOrNo: [string, string][] = [
      [YES, Strings.yes],
      [NO, Strings.no],
    ];
    // The quota dialog is passed as a second argument, apart from the content of the step.
    // Cancelling just hides it, so `ssbMsg` remains and the next submission asks again.
    return this.renderStep(
      <>
        <Section>
          <LabeledTextInput
            placeholder={Strings.nearest_water_connection}
            value={state.nearestWaterConnection}
            maxLength={60}
            onTextChange={(nearestWaterConnection) => this.setState({ nearestWaterConnection })}
          />
          <LabeledTextInput
            placeholder={Strings.nearest_electricity_connection}
            value={state.nearestElectricityConnection}
            maxLength={60}
            onTextChange={(nearestElectricityConnection) => this.setState({ nearestElectricityConnection })}
          />
          {this.request.entries.PremiseType == MOSQUE && (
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
          {isSingle && isResidential && isPerson && (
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
              value={state.socialSecurityId}
              maxLength={60}
              onTextChange={(socialSecurityId) => this.setState({ socialSecurityId })}
            />
            <DocumentSlots
              screen={this}
              arrayAttachments={state.arrayAttachments}
              isAllowFourMbDoc
              onDocumentPickedSuccess={this.keepSlots}
              // The server replaces this document by itself.
              onChildItemDeleted={this.keepSlots}
            />
          </Section>
        )}
      </>,
      <ConfirmDialog
        isVisible={state.isQuotaDialogVisible}
        titleMsg={state.ssbMsg}
        yesText={Strings.continue}
        cancelText={Strings.cancel}
        onCancelClick={this._hideQuotaDialog}
        onYesClick={this._onContinueWithoutExemption}
      />,
    );
  }
}
