import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { LabChoice } from '@/app/replies/laboratory';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isPerson } from '@/requests/common/wizard';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { IconButton } from '@/ui/components/buttons/IconButton';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { figureCheck, type Check } from '@/ui/forms/checks';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { onlyRefusals } from '@/ui/screen/serverCall';
import { rem } from '@/ui/theme/stylesheet';

import { Amounts } from './Amounts';
import { firstChoices, RESERVED_COLLECTOR } from './choices';
import { centralLab, nameColumn, masterData, samplesForm, type Answer, type Entries } from './entries';
import { MyDialogAddTest } from './MyDialogAddTest';
import { payNow } from './payNow';
import { QuotationApprovalDialog } from './QuotationApprovalDialog';
import { SampleCard } from './SampleCard';
import { newSample, quotedSample, sampleChecks, sampleFields, withIncompleteOpen, type LabSample } from './samples';
import { stateOf, type Action } from './states';
import { laboratory } from './wizard';

const start = {
  ...stepState,
  hasLoadFailed: false,
  answer: undefined as Answer | undefined,
  dialog: undefined as 'tests' | 'approve' | 'reject' | undefined,
  /** Of the sample whose tests are picked. */
  currentSelectedSamplePos: 0,
};

type State = typeof start & {
  collector: Numeric | undefined;
  paymentMethod: Numeric | undefined;
  resultEmail: string;
  arrayOfSamples: LabSample[];
};

/** The samples, their tests and what they cost. A request that was sent back shows the laboratory's quotation. */
export class CentralLabRequestDetailsScreen extends WizardStep<Entries, State> {
  state: State = {
    ...start,
    ...firstChoices(this.request),
    resultEmail: textOf(this.request.task ? this.request.saved.ResultToBeReportedTo : this.request.profile.EmailID),
    arrayOfSamples: this.request.task ? [] : [newSample([])],
  };
  readonly wizard = laboratory;
  readonly kept = keepIn(centralLab, { values: ['collector', 'paymentMethod', 'arrayOfSamples'] });

  private readonly quotation = new Needed(this, () => ({
    operation: 'GET_SAMPLE_DATA',
    form: samplesForm(this.request),
    ...onlyRefusals,
    needsRows: true,
    onSuccess: (rows) =>
      this.setState({ arrayOfSamples: rows.map((row, i) => quotedSample(row.CentralLabEntityView, i)) }),
  }));

  async componentDidMount() {
    super.componentDidMount();
    if (!this.request.task || centralLab.arrayOfSamples?.length) return;
    this.setState({ hasLoadFailed: !(await this.quotation.load()) });
  }

  private changeSamples = (change: (samples: LabSample[]) => LabSample[]) =>
    this.setState(({ arrayOfSamples }) => ({ arrayOfSamples: change(arrayOfSamples) }));

  private changeSample = (position: number, change: Partial<LabSample>) =>
    this.changeSamples((samples) => samples.map((sample, i) => (i === position ? { ...sample, ...change } : sample)));

  private closeDialog = () => this.setState({ dialog: undefined });

  _addNewSample = () => {
    const isComplete = this.passes(this.state.arrayOfSamples.flatMap(sampleChecks));
    this.changeSamples(isComplete ? (samples) => [...samples, newSample(samples)] : withIncompleteOpen);
  };

  _onAddEditTest(position: number) {
    const sample = this.state.arrayOfSamples[position];
    const { NoOfSamples } = sample;
    const field = sampleFields(sample).NoOfSamples;
    if (this.passes([[!NoOfSamples, Strings.err_madnatory_field, field], figureCheck(NoOfSamples, field)]))
      this.setState({ dialog: 'tests', currentSelectedSamplePos: position });
  }

  /** Nobody answers a quotation that they haven't seen. A payment is proven without it. */
  async ensureNeeds() {
    const isAnswer = stateOf(this.request).form === 'answer';
    return !isAnswer || this.state.arrayOfSamples.length > 0 || ensureSeen([this.quotation]);
  }

  checks(): Check[] {
    const { request, fields } = this;
    const { collector, resultEmail, paymentMethod, arrayOfSamples } = this.state;
    const mayChoose = !!stateOf(request).mayChoose;
    return [
      [mayChoose && !collector, Strings.err_Sample_collected, fields.collector],
      [!resultEmail, Strings.err_enter_email_to_be_reported, fields.resultEmail],
      [mayChoose && !paymentMethod, Strings.err_Payment_method, fields.paymentMethod],
      ...(request.task ? [] : arrayOfSamples.flatMap(sampleChecks)),
    ];
  }

  entries() {
    const { collector, resultEmail, paymentMethod, arrayOfSamples, answer } = this.state;
    return this.enter({ collector, resultEmail, paymentMethod, arrayOfSamples, answer });
  }

  private readonly actions: Record<Action, () => void> = {
    back: () => MyNavigation.goBack(this.caller),
    check: () => {
      this.changeSamples(withIncompleteOpen);
      this._onSubmit();
    },
    skip: () => this.openNext(),
    pay: () => payNow(this, this.completed),
    approve: async () => (await this.ensureNeeds()) && this.setState({ dialog: 'approve' }),
    reject: async () => (await this.ensureNeeds()) && this.setState({ dialog: 'reject' }),
  };

  goOn() {
    if (this.request.task) super.goOn();
    else this._apiCallCheckPendingRequests();
  }

  _apiCallCheckPendingRequests() {
    this.callServer({
      operation: 'CHECK_PENDING_REQUESTS',
      form: new Form().text('LangCode', UserManager.languageCode),
      offline: 'silent',
      repeat: 'after reply',
      onSuccess: async (rows) => {
        const row = Array.isArray(rows) ? rows[0] : undefined;
        if (!row) return this._showErrorDialog(false);
        const isPending = isSame(row.Status, 0);
        if (!isPending || (await this.confirm({ text: row.ErrorMessage, noText: Strings.no }))) this.send();
      },
    });
  }

  private renderChoice(name: 'collector' | 'paymentMethod', label: string, rows: LabChoice[] = []) {
    const choose = (code: Numeric) => {
      if (!isSame(code, RESERVED_COLLECTOR)) this.setState((state) => ({ ...state, [name]: code }));
    };
    return (
      <RadioQuestion
        field={this.fields[name]}
        label={label}
        isMandatory
        answers={rows.map((row): [Numeric, string] => [row.Code, row[nameColumn('DisplayName')]])}
        isStacked={name === 'paymentMethod'}
        value={this.state[name] ?? ''}
        onChange={stateOf(this.request).mayChoose && choose}
      />
    );
  }

  renderContent() {
    const { request } = this;
    const { arrayOfSamples } = this.state;
    const lists = masterData(request);
    return (
      <>
        <Section>
          {this.renderChoice('collector', Strings.sample_collected_by, lists.SampleCollectedBy)}
          <LabeledTextInput
            {...this.input('resultEmail')}
            placeholder={Strings.result_reported}
            maxLength={60}
            isMandatory
            isEmail
          />
          {!isPerson(request) && this.renderChoice('paymentMethod', Strings.select_Payment_Mode, lists.PaymentMethod)}
        </Section>
        {this.state.hasLoadFailed && !arrayOfSamples.length && (
          <Section>
            <NotLoaded onRetry={() => this.quotation.ensure()} />
          </Section>
        )}
        {arrayOfSamples.length > 0 && (
          <Section>
            {arrayOfSamples.map((sample, i) => (
              <SampleCard
                key={sample.ordinal}
                request={request}
                value={sample}
                onChange={(change) => this.changeSample(i, change)}
                onPickTests={() => this._onAddEditTest(i)}
                onRemove={i ? () => this.changeSamples((all) => all.filter((one) => one !== sample)) : undefined}
              />
            ))}
            {!request.task && arrayOfSamples[0].LabtestDatas.length > 0 && (
              <IconButton
                btnText={Strings.add_more_Sample}
                iconName="ios-add-circle-outline"
                customWidth={rem(190)}
                btnClickEvent={this._addNewSample}
              />
            )}
          </Section>
        )}
        <Amounts request={request} samples={arrayOfSamples} />
      </>
    );
  }

  renderButtons() {
    return stateOf(this.request).buttons.map(([text, action], i) => (
      <AppButton key={action} isOutlineButton={i === 0} btnText={Strings[text]} btnClickEvent={this.actions[action]} />
    ));
  }

  renderDialogs() {
    const { request } = this;
    const { dialog, arrayOfSamples, currentSelectedSamplePos: position } = this.state;
    if (request.task) {
      return (
        <QuotationApprovalDialog
          caller={this.caller}
          isVisible={dialog === 'approve' || dialog === 'reject'}
          showApproval={dialog === 'approve'}
          storedOrders={request.storedDocuments.POOrder}
          onBackdropPress={this.closeDialog}
          onAnswer={(answer) => this.setState({ dialog: undefined, answer }, () => this._onSubmit())}
        />
      );
    }
    return (
      <MyDialogAddTest
        isVisible={dialog === 'tests'}
        arrayOfTests={masterData(request).CentrallabTest ?? []}
        sample={arrayOfSamples[position]}
        onBackdropPress={this.closeDialog}
        onSubmit={(LabtestDatas) => {
          this.closeDialog();
          this.changeSample(position, { LabtestDatas });
        }}
      />
    );
  }
}
