import { hasFields, isUnset } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { SurveyLists } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Block } from '@/bookings/common/Block';
import { FactRow, Rule, VisitFacts, When } from '@/bookings/common/BookingFacts';
import { wetland } from '@/bookings/common/kinds';
import { nameOf } from '@/bookings/common/records';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { Section } from '@/ui/components/content/Section';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { Text } from '@/ui/components/Text';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { noAnswers, surveyForm, type Answers } from './answers';
import { SurveyStepHeader } from './SurveyStepHeader';
import { CommentsStep, OptionsStep, RatingStep } from './SurveySteps';

const steps = [1, 2, 3, 4, 5] as const;
const LAST = 5;

type State = { currentQuestion: (typeof steps)[number]; answers: Answers; wetLandSurvey: Partial<SurveyLists> };

/** Five questions about a visit that has taken place. */
export class WetlandAppointmentFeedbackScreen extends Screen<ParamsOf<'WetlandAppointmentFeedbackScreen'>, State> {
  state: State & DialogState = { ...dialogState, currentQuestion: 1, answers: noAnswers, wetLandSurvey: {} };

  private readonly questions = new Needed(this, () => ({
    operation: 'GET_WET_LAND_CANCEL_REASON',
    call: 'form',
    form: new Form().text('keyType', ''),
    failures: 'plain',
    isWhole: ({ SurveyScreen0 }) => !!SurveyScreen0,
    onSuccess: (wetLandSurvey) => this.setState({ wetLandSurvey }),
  }));

  componentDidMount() {
    this.questions.load();
  }

  _onPreviousPressed = () => {
    const before = steps.findLast((step) => step < this.state.currentQuestion);
    if (before) this.setState({ currentQuestion: before, fault: undefined });
    else MyNavigation.goBack(this.caller);
  };

  _onContinuePressed = async () => {
    if (!(await ensureSeen([this.questions]))) return;
    const { currentQuestion: step, answers } = this.state;
    if (step === LAST) this._apiCallSubmitFeedback();
    else if (
      this.passes([[answers.chosen[step].length === 0, Strings.err_select_any_one_checkbox, this.fields.answers]])
    )
      this.setState({ currentQuestion: steps[step] });
  };

  _apiCallSubmitFeedback() {
    this.callServer({
      operation: 'SUBMIT_WETLAND_FEEDBACK',
      form: surveyForm(this.params.item, this.state.answers),
      failures: 'plain',
      onSuccess: (reply) => {
        if (!hasFields(reply) || isUnset(reply.IsSuccess)) this._showErrorDialog(false, reply?.ResponseMessage);
        else MyNavigation.goToWetLandFeedbackSuccessScreen(this.caller);
      },
    });
  }

  _renderStep() {
    const { currentQuestion: step, answers, wetLandSurvey } = this.state;
    const rows = wetLandSurvey[`SurveyScreen${step}`];
    if (!rows?.length) return null;
    const props = { rows, answers, onChange: (changed: Answers) => this.setState({ answers: changed }) };
    if (step === LAST) return <CommentsStep {...props} />;
    return (
      <FieldGroup field={this.fields.answers} value={answers.chosen[step].join()} style={styles.step}>
        {step === 1 ? <RatingStep {...props} /> : <OptionsStep step={step} {...props} />}
      </FieldGroup>
    );
  }

  render() {
    const { item } = this.params;
    const { currentQuestion, wetLandSurvey } = this.state;
    const introduction = nameOf(wetLandSurvey.SurveyScreen0?.[0], 'ScreenField');
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.al_tormel_feedback}>
        <Block title={`${Strings.booking_details}:`}>
          <FactRow
            facts={[
              [Strings.person_org_name, item.FullName],
              [Strings.booking_id, item.AppointmentUniqueID],
            ]}
          />
          <VisitFacts row={item} />
          <Rule />
          <When kind={wetland} of={item} />
        </Block>
        <Section>
          {!!introduction && <Text style={[CommonStyles.normalText, styles.introduction]}>{introduction}</Text>}
          <SurveyStepHeader serialNo={currentQuestion} outOf={LAST} />
          {this._renderStep()}
        </Section>
        <ButtonPair
          isWide
          key={currentQuestion}
          back={{ text: Strings.previous, onPress: this._onPreviousPressed }}
          on={{ text: currentQuestion === LAST ? Strings.submit : Strings.continue, onPress: this._onContinuePressed }}
        />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  introduction: { textAlign: 'center' },
  step: { gap: rem(12) },
}));
