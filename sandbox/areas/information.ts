/*
 * Serves the common questions and feedback types from seed data, and checks feedback for
 * completeness.
 */
import { answers, done, NOT_OK, ok, refuse } from '../answers';
import { feedbackTypes, frequentQuestions } from '../seed/information';

export const information = answers({
  GET_FAQ: () => ok(frequentQuestions),

  GET_FEEDBACK_COMPLAINT_TYPES: () => ok(feedbackTypes),

  SUBMIT_FEEDBACK: ({ fields, plain }) => {
    // A text of nothing but spaces counts as missing.
    const isComplete = [plain.Name, plain.Email, plain.MobileNo, fields.Feedback].every((value) => value?.trim());
    return isComplete ? done : refuse(NOT_OK, 'Something is missing.');
  },
});
