import type { ReactNode } from 'react';
import { View } from 'react-native';

import { textOf } from '../../app/JsonHelpers';
import { MyNavigation } from '../../app/MyNavigation';
import { Strings } from '../../app/Strings';
import { INDIVIDUAL } from '../../app/tables/customerTypes';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { RippleButton } from '../../ui/components/buttons/RippleButton';
import { dialogState, Screen, type DialogState } from '../../ui/Screen';
import { ScreenFrame } from '../../ui/ScreenFrame';
import { createStyles, rem } from '../../ui/theme/stylesheet';
import type { Row, Wizard, WizardRequest } from './wizard';

/** The texts that are typed in a step, by their names in its state: their names in its section and in a saved request. */
export type Texts = Record<string, [inSection: string, inSaved?: string]>;

/** What every step of every wizard shares: its frame, its checks, the way on, and texts that outlive it. */
export abstract class WizardStep extends Screen<Row, Row> {
  abstract readonly wizard: Wizard;
  /** Its place in the wizard, from 1. */
  abstract readonly step: number;

  state: Row & DialogState = dialogState;

  /** The part of AttachmentsTemps that remembers this step when it is left and opened again. */
  readonly section: Row = {};
  readonly texts: Texts = {};

  get request(): WizardRequest {
    return this.params[this.wizard.requestParam];
  }

  /** A person, in contrast to a company. */
  get isPerson() {
    return this.request.profile.PersonType === INDIVIDUAL;
  }

  componentDidMount() {
    const { saved } = this.request;
    const kept = ([inSection, inSaved = '']: Texts[string]) => this.section[inSection] || textOf(saved[inSaved]);
    this.setState(mapValues(this.texts, kept));
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    for (const [name, [inSection]] of Object.entries(this.texts)) this.section[inSection] = this.state[name];
  }

  /** The message of the first check that fails. */
  fault(): string | undefined {
    return undefined;
  }

  /** What this step adds to the request. */
  entries(): Row {
    return {};
  }

  /** The request with the entries of this step. */
  get completed(): WizardRequest {
    return { ...this.request, entries: { ...this.request.entries, ...this.entries() } };
  }

  _onSubmit(goOn = () => this.goOn()) {
    const fault = this.fault();
    if (fault) this._showError(fault);
    else goOn();
  }

  /** What follows when the checks have passed. */
  goOn() {
    const { steps, params } = this.wizard;
    steps[this.step].open?.(this.caller, ...params(this.completed));
  }

  /** Opens the payment of a case that waits for it. */
  pay() {
    MyNavigation.goToMyNewPaymentScreen(this.caller, this.request.saved.CaseID, this.request.task);
  }

  get submitText() {
    return Strings.continue;
  }

  /** Stands above the content: in most wizards nothing. */
  renderSummary(): ReactNode {
    return null;
  }

  renderButtons(): ReactNode {
    const submit = () => this._onSubmit();
    if (this.step === 1) return <RippleButton btnText={this.submitText} btnClickEvent={submit} />;
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.previous} btnClickEvent={() => MyNavigation.goBack(this.caller)} />
        <AppButton btnText={this.submitText} btnClickEvent={submit} />
      </>
    );
  }

  renderStep(content: ReactNode, dialogs?: ReactNode) {
    const { title, steps } = this.wizard;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings[title]}
        stepTitle={Strings[steps[this.step - 1].title]}
        step={this.step}
        of={steps.length}
        dialogs={dialogs}
      >
        {this.renderSummary()}
        {content}
        <View style={styles.buttons}>{this.renderButtons()}</View>
      </ScreenFrame>
    );
  }
}

const mapValues = <From, To>(record: Record<string, From>, change: (value: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]));

const styles = createStyles(() => ({
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rem(15), paddingVertical: rem(15) },
}));
