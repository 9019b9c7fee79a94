import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Accordion } from '@/ui/components/content/Accordion';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Section } from '@/ui/components/content/Section';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { firstFault, type Check } from '@/ui/forms/checks';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { choiceName } from './choices';
import { custodyRecord, recordChecks, type CustodyRecord } from './custody';
import { CustodyFields } from './CustodyFields';
import { centralLab, masterData, samplesForm, type Entries } from './entries';
import { acceptedNumber } from './submissions';
import { laboratory } from './wizard';

const start = {
  ...stepState,
  hasLoadFailed: false,
  arrayOfChainOfCustody: [] as CustodyRecord[],
  openRecords: [] as number[],
  enviornmentCondition: '',
  qualityControlSample: '',
  fieldInstrumentUsed: '',
  chainOfCustodyComment: '',
};

const note = { isMultiline: true, keyboardType: 'default' } as const;

/** How the samples were taken and handed over. A person sends it from here. */
export class CentralLabChainOfCustody extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = laboratory;
  readonly kept = keepIn(centralLab, {
    texts: {
      enviornmentCondition: ['enviornmentalCondition', 'EnvironmentalCondition'],
      qualityControlSample: ['qualityControlSample', 'QualityControlSample'],
      fieldInstrumentUsed: ['fieldInstrumentedUsed', 'FieldInstrumentUsed'],
      chainOfCustodyComment: ['chainOfCustodyComment'],
    },
    values: ['arrayOfChainOfCustody', 'openRecords'],
  });

  private readonly records = new Needed(this, () => ({
    operation: 'CHAIN_OF_CUSTODY_VIEW',
    form: samplesForm(this.request),
    ...onlyRefusals,
    needsRows: true,
    onSuccess: (records) => this.setState({ arrayOfChainOfCustody: records.map(custodyRecord), hasLoadFailed: false }),
  }));

  async componentDidMount() {
    super.componentDidMount();
    if (!centralLab.arrayOfChainOfCustody?.length) this.setState({ hasLoadFailed: !(await this.records.load()) });
  }

  async ensureNeeds() {
    return this.state.arrayOfChainOfCustody.length > 0 || ensureSeen([this.records]);
  }

  private changeRecord = (position: number, change: Partial<CustodyRecord>) =>
    this.setState(({ arrayOfChainOfCustody: records }) => ({
      arrayOfChainOfCustody: records.map((record, i) => (i === position ? { ...record, ...change } : record)),
    }));

  checks(): Check[] {
    return this.state.arrayOfChainOfCustody.flatMap(recordChecks);
  }

  /** An error can only lead to a field that is drawn. */
  _onSubmit() {
    const incomplete = this.state.arrayOfChainOfCustody.findIndex((record) => firstFault(recordChecks(record)));
    if (incomplete >= 0) this.setState({ openRecords: [incomplete] });
    super._onSubmit();
  }

  entries() {
    const {
      arrayOfChainOfCustody,
      enviornmentCondition,
      qualityControlSample,
      fieldInstrumentUsed,
      chainOfCustodyComment,
    } = this.state;
    const texts = { enviornmentCondition, qualityControlSample, fieldInstrumentUsed, chainOfCustodyComment };
    return this.enter({ custody: { arrayOfChainOfCustody, ...texts } });
  }

  _onAccepted(reply: unknown) {
    super._onAccepted(acceptedNumber(this.request, reply));
  }

  submitText() {
    return Strings.continue;
  }

  renderContent() {
    const { saved } = this.request;
    const lists = masterData(this.request);
    const names = [
      choiceName(lists.SampleCollectedBy, saved.SampleCollectedBy),
      choiceName(lists.PaymentMethod, saved.PayMethod),
    ];
    const [collector, paymentMethod] = names.every(Boolean) ? names : [];
    return (
      <>
        <Section>
          <LabeledTextInput placeholder={Strings.sample_collected} value={collector} editable={false} />
          <LabeledTextInput placeholder={Strings.payment_method} value={paymentMethod} editable={false} />
          <FieldLabel text={Strings.fill_chain_custody} isMandatory />
          {this.state.hasLoadFailed && <NotLoaded onRetry={() => this.records.ensure()} />}
          <Accordion
            entries={this.state.arrayOfChainOfCustody.map((record, i) => ({
              title: `${Strings.sample_no}: ${record.SampleNum}`,
              renderBody: () => (
                <CustodyFields lists={lists} value={record} onChange={(change) => this.changeRecord(i, change)} />
              ),
            }))}
            openEntries={this.state.openRecords}
            onChange={(openRecords) => this.setState({ openRecords })}
          />
        </Section>
        <Section>
          <LabeledTextInput {...note} {...this.input('enviornmentCondition')} placeholder={Strings.env_condition} />
          <LabeledTextInput
            {...note}
            {...this.input('qualityControlSample')}
            placeholder={Strings.quality_control_sample}
          />
          <LabeledTextInput {...note} {...this.input('fieldInstrumentUsed')} placeholder={Strings.intrument_used} />
          <LabeledTextInput
            {...note}
            {...this.input('chainOfCustodyComment')}
            placeholder={Strings.enter_comment}
            lines={4}
          />
        </Section>
      </>
    );
  }
}
