/*
 * Shows what the server saved of a request and asks the customer to rate the work on it. The task
 * arrives in the navigation parameters: its ProcessId fetches the summary on mount, and the same
 * item identifies the request when the survey is sent. Answers stay in the state until the
 * confirmation box is ticked, which enables the button; _onSubmit then checks them and
 * _apiCallSubmitSurvey sends them. A successful reply opens the dialog, and its OK leads to the
 * dashboard.
 */
import { View } from 'react-native';

import { requestNumberOf, textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { settings } from '@/app/settings';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { savedRequestForm } from '@/shared/tasks/savedRequestForm';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorLightestGrey, colorMainBlue, colorTextBlack, colorTextGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The utility's own wording, which is English in both languages. */
const wording = {
  summary: 'We Are Always looking to improve',
  feedback: 'Customer Feedback',
  satisfiedWithServices: 'Are you satisfied with the overall services?',
  satisfiedWithContractors: 'Are you satisfied with our contractors?',
  suggestion: 'Suggetion to improve survey',
  confirmation: 'Confirm the survey completion',
};

/**
 * Declaration merging adds these two fields to the shared type, so that keyof SavedRequest accepts
 * them in summaryLines. It concerns types only and does nothing at run time.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    Applicant?: any;
    ProductDescription?: any;
  }
}

/**
 * Pairs the text key of a label with the field that holds its value; the order here is the order
 * on the screen. The label is also the React key of its line, so no label may occur twice.
 */
const summaryLines: [label: TextKey, saved: keyof SavedRequest][] = [
  ['customer_name', 'Applicant'],
  ['service_name', 'ProductDescription'],
  ['sr_hash', 'ServiceRequestNo'],
  ['account_number', 'AccountNumber'],
  ['governorate', 'Governorate'],
  ['wilayath', 'Villayath'],
  ['status', 'ReviewStatus'],
];

/**
 * A text, while real answers are numbers, so a strict comparison can't take 0, the answer "no",
 * for a missing one.
 */
const UNANSWERED = '3';

type Answer = 1 | 0 | typeof UNANSWERED;
/**
 * The names double as keys of wording and of this.fields, which lets _renderQuestion work from the
 * name alone.
 */
type Answers = { satisfiedWithServices: Answer; satisfiedWithContractors: Answer };

type State = Answers & {
  /** What the server saved of the request. */
  summary: SavedRequest;
  suggestion: string;
  /**
   * Gates the submit button and is also sent with the answers.
   */
  confirmToSurvey: boolean;
  /**
   * Comes from the reply to the submission and stays empty until then.
   */
  requestCode: string;
  isSuccessDialogVisible: boolean;
};

/** Asks how content the customer is with the work on a request. */
export class SurveyFormMainScreen extends Screen<ParamsOf<'SurveyFormMainScreen'>, State> {
  /**
   * The summary begins as an empty object, so its lines can be drawn before the reply has come.
   */
  state: State & DialogState = {
    ...dialogState,
    summary: {},
    satisfiedWithServices: UNANSWERED,
    satisfiedWithContractors: UNANSWERED,
    suggestion: '',
    confirmToSurvey: false,
    requestCode: '',
    isSuccessDialogVisible: false,
  };

  componentDidMount() {
    this._apiCallGetPanelData(this.params.item.ProcessId);
  }

  /**
   * Fetches the saved request for the summary. The questions don't wait for it.
   */
  _apiCallGetPanelData(processId: string) {
    this.callServer({
      operation: 'GET_PANNEL_DATE',
      form: savedRequestForm('SURVEY', processId),
      offline: 'silent',
      // A reply can succeed and still carry no ResultData; the error dialog then opens and the
      // summary keeps its former value.
      onSuccess: ({ ResultData }) =>
        ResultData ? this.setState({ summary: ResultData }) : this._showErrorDialog(false),
    });
  }

  /**
   * The check compares with UNANSWERED instead of testing for a falsy value, so "no", which is 0,
   * counts as an answer and goes through.
   */
  _onSubmit = () => {
    const isOpen = this.state.satisfiedWithServices === UNANSWERED;
    if (this.passes([[isOpen, wording.satisfiedWithServices, this.fields.satisfiedWithServices]]))
      this._apiCallSubmitSurvey();
  };

  /**
   * Sends the answers as JSON text within one form field, next to the fields that identify the
   * request.
   */
  _apiCallSubmitSurvey() {
    const { state } = this;
    const { Service, ProcessId, ServiceReferenceNumber, BaseReference } = this.params.item;
    // Yes and no become the numbers 1 and 0, and Number turns the ticked box into 1. Yes, no and a
    // ticked box thus give 1, 0 and 1 in the JSON, while UNANSWERED would appear as "3" in quotes.
    const processData = {
      AreYouSatisfiedWithOurOverallService: state.satisfiedWithServices,
      AreYouSatisfiedWithOurContractorsCustomerType: state.satisfiedWithContractors,
      ConfirmTheServiceCompletion: Number(state.confirmToSurvey),
      SuggestionsForImproveOurService: state.suggestion,
    };
    this.callServer({
      operation: 'SUBMIT_CUSTOMER_SERVEY',
      form: new Form()
        .text('ServiceType', Service)
        .text('SourceType', 'Mobile')
        .text('RequestedBy', Session.user.userId)
        .text('SecurityToken', settings.securityToken)
        .text('DidevID', 'DidevID')
        .text('ProcessID', ProcessId)
        .text('ServiceRequestNo', ServiceReferenceNumber)
        .text('BaseRefNo', textOf(BaseReference))
        .text('ProcessData', JSON.stringify(processData)),
      offline: 'silent',
      repeat: 'after failure',
      // The number is stored in the same update that shows the dialog, so the two appear together.
      onSuccess: (data) => this.setState({ requestCode: requestNumberOf(data), isSuccessDialogVisible: true }),
    });
  }

  /**
   * Clears the stack instead of going one step back, so the finished survey isn't left behind the
   * dashboard.
   */
  _leave = () =>
    this.closeThen({ isSuccessDialogVisible: false }, () => MyNavigation.clearStackAndGoToDashboard(this.caller));

  /**
   * Draws either question from its name. The updater spreads the former state because TypeScript
   * widens a computed key of a union type to any string, and such an object alone wouldn't fit the
   * state.
   */
  _renderQuestion = (name: keyof Answers) => (
    <RadioQuestion<Answer>
      field={this.fields[name]}
      label={wording[name]}
      isMandatory
      answers={[
        [1, Strings.yes],
        [0, Strings.no],
      ]}
      value={this.state[name]}
      onChange={(answer) => this.setState((state) => ({ ...state, [name]: answer }))}
    />
  );

  /**
   * The button follows confirmToSurvey in two ways: it can't be pressed and it is grey until the
   * box is ticked.
   */
  render() {
    const { summary, confirmToSurvey, requestCode, isSuccessDialogVisible } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.feedback}
        background={colorLightestGrey}
        dialogs={
          <RequestTakenDialog
            isVisible={isSuccessDialogVisible}
            successMsg={Strings.your_complaint_successfully_registered}
            requestNoTitle={Strings.your_complaint_number_is}
            requestNo={requestCode}
            onOkClick={this._leave}
          />
        }
      >
        <Section title={wording.summary.toUpperCase()}>
          {summaryLines.map(([label, saved]) => (
            <View key={label} style={styles.line}>
              <Text style={[CommonStyles.normalText, styles.label]}>{`${Strings[label]}:`}</Text>
              <Text style={[CommonStyles.semiBoldText, styles.value]}>{textOf(summary[saved])}</Text>
            </View>
          ))}
        </Section>
        <Section title={wording.feedback.toUpperCase()}>
          {this._renderQuestion('satisfiedWithServices')}
          {this._renderQuestion('satisfiedWithContractors')}
          <LabeledTextInput
            placeholder={wording.suggestion}
            isMultiline
            maxLength={200}
            customTextInputStyle={styles.long}
            {...this.input('suggestion')}
          />
          <CheckBoxWithLabel
            labelText={wording.confirmation}
            isOn={confirmToSurvey}
            onCheckChange={() => this.setState({ confirmToSurvey: !confirmToSurvey })}
            additionalTextStyle={styles.confirmation}
          />
          <View style={styles.button}>
            <RippleButton
              btnText={Strings.accept_and_proceed}
              btnClickEvent={this._onSubmit}
              isClickDisabled={!confirmToSurvey}
              backgroundColor={confirmToSurvey ? undefined : colorTextGrey}
              marginTop={0}
            />
          </View>
        </Section>
      </ScreenFrame>
    );
  }
}

/**
 * On Android a tall multiline input centres its text unless textAlignVertical says otherwise.
 */
const styles = createStyles(() => ({
  line: { flexDirection: 'row', gap: rem(8) },
  label: { width: '40%' },
  value: { flexShrink: 1, color: colorMainBlue },
  long: { height: rem(90), textAlignVertical: 'top' },
  confirmation: { color: colorTextBlack },
  button: { alignItems: 'center' },
}));
