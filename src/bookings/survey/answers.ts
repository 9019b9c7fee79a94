import { DATE_TIME_FORMAT_BAR_CHART_24_hours } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { AppointmentHistoryRow } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { written } from '@/bookings/common/dates';

export type QuestionStep = 1 | 2 | 3 | 4;

export type Answers = {
  /** The codes of each step, in the order in which they were chosen. */
  chosen: Record<QuestionStep, string[]>;
  /** By code. A remark stays while its option isn't chosen, but isn't sent. */
  remarks: Partial<Record<string, string>>;
};

export const noAnswers: Answers = { chosen: { 1: [], 2: [], 3: [], 4: [] }, remarks: {} };

export const optionsWithRemark = ['SCR02-5', 'SCR03-4', 'SCR04-3', 'SCR04-4', 'SCR04-6'];

/** The two free comments of the last step. */
export const commentCodes = ['SCR05-1', 'SCR05-2'];

/** The first step takes one answer, the others several. */
export function choose(answers: Answers, step: QuestionStep, code: string): Answers {
  const before = answers.chosen[step];
  const toggled = before.includes(code) ? before.filter((one) => one !== code) : [...before, code];
  return { ...answers, chosen: { ...answers.chosen, [step]: step === 1 ? [code] : toggled } };
}

export const remark = (answers: Answers, code: string, text: string): Answers => ({
  ...answers,
  remarks: { ...answers.remarks, [code]: text },
});

export function surveyForm(visit: AppointmentHistoryRow, { chosen, remarks }: Answers) {
  const records = [...Object.values(chosen).flat(), ...commentCodes].map((SurveyCode) => ({
    BookingId: visit.AppointmentUniqueID,
    CreatedBy: textOf(visit.CreatedByID),
    CreatedDateTime: written(visit.CreatedDateTime, DATE_TIME_FORMAT_BAR_CHART_24_hours),
    SurveyCode,
    SurveyRemarks: remarks[SurveyCode] ?? '',
  }));
  return new Form().text('Lang', UserManager.languageCode).text('JsonSlotData', JSON.stringify(records));
}
