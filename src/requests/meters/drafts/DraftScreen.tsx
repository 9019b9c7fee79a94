import type { ComponentProps, ReactNode } from 'react';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { UserOtherData } from '@/app/replies/users';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { TitleValueCard } from '@/ui/components/content/TitleValueCard';
import { DropdownTextInput } from '@/ui/components/fields/DropdownTextInput';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

const start = { ...dialogState, typed: {} as Partial<Record<TextKey, string>> };

const longerThan = (length: number, text: string) => (text.length > length ? text : '');

/** What the profile knows can't be changed. */
const known = ({ UserName, EmailID, MobileNumber, NationalID }: UserOtherData): Partial<Record<TextKey, string>> => ({
  customer_name: textOf(UserName),
  email_id: longerThan(4, textOf(EmailID)),
  gsm_number: longerThan(6, UserManager.getMobileNumberWithoutCountryCode(MobileNumber)),
  national_id: textOf(NationalID),
});

const boxes: Partial<Record<TextKey, Partial<ComponentProps<typeof LabeledTextInput>>>> = {
  email_id: { isEmail: true },
  national_id: { keyboardType: 'numeric' },
  remarks: { isMultiline: true, lines: 4, maxLength: 200 },
};

const premiseRows = [
  'governorate',
  'wilayath',
  'town_sub_area',
  'plot_number',
  'way_number',
  'plot_area',
  'building_number',
] as const;

export const SamplePremise = () => (
  <TitleValueCard
    title={Strings.premise_details}
    arrayData={premiseRows.map((key) => ({ title: Strings[key], value: 'XYZ' }))}
  />
);

/** The early form of a request. Nothing opens one, and nothing of it is checked or sent. */
export abstract class DraftScreen extends Screen<object, typeof start> {
  abstract readonly title: TextKey;
  readonly steps: number = 2;

  state = start;

  /** Only one of them has a next step. */
  _onContinue() {}

  private entry(label: TextKey, isLocked = false) {
    const settled = known(Session.user.userOtherData)[label];
    return {
      placeholder: Strings[label],
      isMandatory: true,
      editable: !settled && !isLocked,
      value: settled || (this.state.typed[label] ?? ''),
      onTextChange: (text: string) => this.setState(({ typed }) => ({ typed: { ...typed, [label]: text } })),
    };
  }

  renderText(label: TextKey, isLocked?: boolean) {
    return <LabeledTextInput key={label} maxLength={60} {...boxes[label]} {...this.entry(label, isLocked)} />;
  }

  renderTexts(...labels: TextKey[]) {
    return labels.map((label) => this.renderText(label));
  }

  renderGsmNumber() {
    return <GsmNumberInput {...this.entry('gsm_number')} />;
  }

  /** There is no list behind it. */
  renderChoice(label: TextKey) {
    return <DropdownTextInput maxLength={80} {...this.entry(label)} />;
  }

  abstract renderContent(): ReactNode;

  render() {
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings[this.title]}
        stepTitle={Strings.main_details}
        step={1}
        of={this.steps}
      >
        {this.renderContent()}
        <RippleButton btnText={Strings.continue} btnClickEvent={() => this._onContinue()} marginTop="20rem" />
      </ScreenFrame>
    );
  }
}
