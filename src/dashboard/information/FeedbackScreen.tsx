/*
 * Collects a message with contact details and a category, checks it and sends it to the server.
 * The categories arrive in one reply as three tables, and each choice in the form decides which
 * select fields follow: the complaint type appears for a complaint, the sub type once a complaint
 * type is chosen. Submitting needs the category list first, then the checks, then the call. A
 * success opens a dialog, and its OK button leaves the screen.
 */
import { View } from 'react-native';

import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ComplaintType, FeedbackType, SubComplaintType } from '@/app/replies/information';
import { Form } from '@/app/server/Form';
import { signedInContact } from '@/app/session/signedInContact';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { isBlank, type Check } from '@/ui/forms/checks';
import { isFilled, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The feedback type that has kinds of its own. */
const COMPLAINT = 1;

/**
 * Spread into the state whenever a choice further up changes, so that label and id are cleared
 * together. The id 0 stands for nothing chosen, which the checks and the visibility of the sub
 * type field rely on.
 */
const noComplaint = { complaintType: '', selectedComplaintTypeId: 0 };
const noSubComplaint = { subComplaintType: '', selectedSubComplaintTypeId: 0 };

/**
 * The blank form, whose type is also the state type of the screen. The three arrays stay empty
 * until the reply with the types has come.
 */
const emptyForm = {
  name: '',
  newAccountNumber: '',
  emailId: '',
  gsmNumber: '',
  feedbackText: '',
  feedbackType: '',
  selectedFeedbackTypeId: 0,
  ...noComplaint,
  ...noSubComplaint,
  arrayFeedbackType: [] as FeedbackType[],
  arrayComplaintType: [] as ComplaintType[],
  arraySubComplaintType: [] as SubComplaintType[],
  isSuccessDialogVisible: false,
};

/** What a customer or a guest wants to tell the utility. */
export class FeedbackScreen extends Screen<object, typeof emptyForm> {
  /**
   * The order counts: contact values of a signed-in customer come last, so they replace the blanks
   * of the empty form.
   */
  state = { ...dialogState, ...emptyForm, ...signedInContact() };

  /**
   * One reply fills all three select fields. It is requested on mount, and asked for again through
   * ensure when the feedback type field is to open or the form is submitted.
   */
  private readonly types = new Needed(this, () => ({
    operation: 'GET_FEEDBACK_COMPLAINT_TYPES',
    failures: 'sessionless',
    // Only the first table must have rows, since no feedback type can be chosen without it. The
    // other two may be missing and then become empty arrays.
    isWhole: ({ Table }) => isFilled(Table),
    onSuccess: ({ Table, Table1, Table2 }) =>
      this.setState({
        arrayFeedbackType: Table ?? [],
        arrayComplaintType: Table1 ?? [],
        arraySubComplaintType: Table2 ?? [],
      }),
  }));

  componentDidMount() {
    this.types.load();
  }

  /**
   * Each entry holds a condition that is true when the input is wrong, the message for it and the
   * field it belongs to. The order follows the form from top to bottom, and the blank number comes
   * before the invalid one so that an untouched field gets the message that asks for a number.
   */
  checks(): Check[] {
    const { fields } = this;
    const { name, emailId, gsmNumber, feedbackText } = this.state;
    const { selectedFeedbackTypeId, selectedComplaintTypeId, selectedSubComplaintTypeId } = this.state;
    // Both complaint checks hang on this, because their fields are drawn for a complaint alone.
    // Without it, feedback of type 2 would be refused over fields the customer can't see.
    const isComplaint = selectedFeedbackTypeId === COMPLAINT;
    return [
      [isBlank(name), Strings.err_msg_enter_name, fields.name],
      [!isEmailValid(emailId.trim()), Strings.err_msg_email_id_invalid, fields.emailId],
      [isBlank(gsmNumber), Strings.err_msg_enter_gsm_number, fields.gsmNumber],
      [!isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid, fields.gsmNumber],
      [!selectedFeedbackTypeId, Strings.err_msg_select_feedback_type, fields.feedbackType],
      [isComplaint && !selectedComplaintTypeId, Strings.err_msg_select_complaint_type, fields.complaintType],
      [isComplaint && !selectedSubComplaintTypeId, Strings.err_msg_select_sub_complaint_type, fields.subComplaintType],
      [isBlank(feedbackText), Strings.err_msg_enter_feedback, fields.feedbackText],
    ];
  }

  /**
   * The types are awaited before the checks, because these demand a feedback type and none can be
   * picked while the list is missing. If ensure gives a falsy result, neither the checks nor the
   * call take place.
   */
  _onSubmit = async () => {
    if ((await this.types.ensure()) && this.passes(this.checks())) this._apiCallSubmitFeedback();
  };

  /**
   * Expects input that has passed the checks. Name, email and number go in through cipherUri, the
   * other values as text. The account number is optional and has no check, so it may be sent
   * empty. Choosing a feedback type resets both complaint ids, so feedback that isn't a complaint
   * carries 0 for them even if a complaint had been filled in before.
   */
  _apiCallSubmitFeedback() {
    const { state } = this;
    this.callServer({
      operation: 'SUBMIT_FEEDBACK',
      form: new Form()
        .cipherUri('Name', state.name)
        .cipherUri('Email', state.emailId)
        .cipherUri('MobileNo', state.gsmNumber)
        .text('AccountNo', state.newAccountNumber)
        .text('FeedbackType', state.selectedFeedbackTypeId)
        .text('ComplaintType', state.selectedComplaintTypeId)
        .text('SubComplaintType', state.selectedSubComplaintTypeId)
        .text('Feedback', state.feedbackText),
      failures: 'sessionless',
      repeat: 'after failure',
      onSuccess: () => this.setState({ isSuccessDialogVisible: true }),
    });
  }

  /**
   * Going back is handed to closeThen together with the state that hides the dialog, so that
   * leaving is tied to its closing.
   */
  _leave = () => this.closeThen({ isSuccessDialogVisible: false }, () => MyNavigation.goBack(this.caller));

  render() {
    const { state } = this;
    const isComplaint = state.selectedFeedbackTypeId === COMPLAINT;
    // Gives the name of the column to show, not a text: for the feedback types "FeedbackName" in
    // English and "ArabicName" in Arabic. The three tables share the Arabic column name. The type
    // parameter keeps the English name as a literal, so the compiler can check the column when a
    // row is indexed with it.
    const nameField = <English extends string>(english: English) => byLanguage(english, 'ArabicName');
    // Sub types are filtered by the chosen complaint type: with id 3 chosen, only rows whose
    // ComplaintTypeID is 3 are offered. Switching to 4 also sets the sub type back to 0, so a
    // choice from the old list can't be sent under the new type.
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.feedback}
        dialogs={
          <SuccessDialog
            isVisible={state.isSuccessDialogVisible}
            successMsg={Strings.feedback_successfully_submitted}
            onOkClick={this._leave}
          />
        }
      >
        <View style={styles.form}>
          <LabeledTextInput placeholder={Strings.name} isMandatory maxLength={60} {...this.input('name')} />
          <LabeledTextInput
            placeholder={Strings.new_account_no}
            keyboardType="number-pad"
            maxLength={60}
            {...this.input('newAccountNumber')}
          />
          <LabeledTextInput
            placeholder={Strings.email_id}
            isMandatory
            isEmail
            maxLength={60}
            {...this.input('emailId')}
          />
          <GsmNumberInput placeholder={Strings.gsm_number} isMandatory {...this.input('gsmNumber')} />
          <SelectField
            label={Strings.feedback_type}
            isMandatory
            items={state.arrayFeedbackType}
            keyString={nameField('FeedbackName')}
            field={this.fields.feedbackType}
            value={state.feedbackType}
            mayOpen={() => this.types.ensure()}
            onSelect={(row) =>
              this.setState({
                feedbackType: row[nameField('FeedbackName')],
                selectedFeedbackTypeId: row.FeedbackTypeID,
                ...noComplaint,
                ...noSubComplaint,
              })
            }
          />
          {isComplaint && (
            <SelectField
              label={Strings.complaint_type}
              isMandatory
              items={state.arrayComplaintType}
              keyString={nameField('ComplaintType')}
              field={this.fields.complaintType}
              value={state.complaintType}
              onSelect={(row) =>
                this.setState({
                  complaintType: row[nameField('ComplaintType')],
                  selectedFeedbackTypeId: row.FeedbackTypeID,
                  selectedComplaintTypeId: row.ComplaintTypeID,
                  ...noSubComplaint,
                })
              }
            />
          )}
          {isComplaint && state.selectedComplaintTypeId > 0 && (
            <SelectField
              label={Strings.sub_complaint_type}
              isMandatory
              items={state.arraySubComplaintType.filter(
                ({ ComplaintTypeID }) => ComplaintTypeID === state.selectedComplaintTypeId,
              )}
              keyString={nameField('SubComplaint')}
              field={this.fields.subComplaintType}
              value={state.subComplaintType}
              onSelect={(row) =>
                this.setState({
                  subComplaintType: row[nameField('SubComplaint')],
                  selectedSubComplaintTypeId: row.SubComplaintID,
                })
              }
            />
          )}
          <LabeledTextInput
            placeholder={Strings.feedback}
            isMandatory
            isMultiline
            maxLength={200}
            customTextInputStyle={styles.long}
            {...this.input('feedbackText')}
          />
          <View style={styles.button}>
            <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} backgroundColor={colorMainBlue} />
          </View>
        </View>
      </ScreenFrame>
    );
  }
}

/**
 * Android centres the text of a tall input vertically by default; textAlignVertical starts the
 * long message at the top.
 */
const styles = createStyles(() => ({
  form: { gap: rem(12), padding: rem(16) },
  long: { height: rem(70), textAlignVertical: 'top' },
  button: { alignItems: 'center', paddingTop: rem(8) },
}));
