import { Fragment } from 'react';
import { Pressable, View } from 'react-native';

import type { SurveyScreenRow } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import { CommentBox } from '@/bookings/common/CommentBox';
import { nameOf, ratings } from '@/bookings/common/records';
import { pressOnSpace } from '@/platform/spaceKey';
import { Picture } from '@/ui/art/Picture';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Text } from '@/ui/components/Text';
import { colorLightestBlue, colorMainApp, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { choose, commentCodes, optionsWithRemark, remark, type Answers, type QuestionStep } from './answers';

type Answering = { answers: Answers; onChange: (answers: Answers) => void };

type StepProps = Answering & { rows: SurveyScreenRow[] };

const textOf = (row?: SurveyScreenRow) => nameOf(row, 'ScreenField');

const Question = ({ row }: { row?: SurveyScreenRow }) => (
  <Text role="heading" style={[CommonStyles.semiBoldText, styles.question]}>
    {textOf(row)}
  </Text>
);

const Remark = ({ code, about, answers, onChange }: Answering & { code: string; about: SurveyScreenRow }) => (
  <CommentBox
    hidePlaceholder
    placeholder={Strings.enter_comment_here}
    accessibilityLabel={textOf(about)}
    maxLength={200}
    value={answers.remarks[code]}
    onTextChange={(text) => onChange(remark(answers, code, text))}
  />
);

export const RatingStep = ({ rows: [question, ...options], answers, onChange }: StepProps) => (
  <>
    <Question row={question} />
    <View role="radiogroup" aria-label={textOf(question)} style={styles.tiles}>
      {options.slice(0, ratings.length).map((option, index) => {
        const isChosen = answers.chosen[1].includes(option.SurveyCode);
        const onPress = () => onChange(choose(answers, 1, option.SurveyCode));
        return (
          <Pressable
            key={option.SurveyCode}
            role="radio"
            aria-checked={isChosen}
            onPress={onPress}
            {...pressOnSpace(onPress)}
            style={[styles.tile, isChosen && styles.chosen]}
          >
            <Picture name={ratings[index][1]} width={rem(40)} height={rem(40)} />
            <Text style={[CommonStyles.normalText, styles.rating]}>{textOf(option)}</Text>
            {isChosen && <Picture name="img_right_circle_green" width={rem(18)} height={rem(18)} style={styles.tick} />}
          </Pressable>
        );
      })}
    </View>
  </>
);

export const OptionsStep = ({
  step,
  rows: [question, ...options],
  ...answering
}: StepProps & { step: QuestionStep }) => (
  <>
    <Question row={question} />
    <View role="group" aria-label={textOf(question)}>
      {options.map((option) => {
        const code = option.SurveyCode;
        const isOn = answering.answers.chosen[step].includes(code);
        return (
          <Fragment key={code}>
            <CheckBoxWithLabel
              labelText={textOf(option)}
              isOn={isOn}
              onCheckChange={() => answering.onChange(choose(answering.answers, step, code))}
            />
            {isOn && optionsWithRemark.includes(code) && <Remark code={code} about={option} {...answering} />}
          </Fragment>
        );
      })}
    </View>
  </>
);

export const CommentsStep = ({ rows, ...answering }: StepProps) =>
  rows.slice(0, commentCodes.length).map((prompt, index) => (
    <Fragment key={index}>
      <Question row={prompt} />
      <Remark code={commentCodes[index]} about={prompt} {...answering} />
    </Fragment>
  ));

const styles = createStyles(() => ({
  question: { textAlign: 'center' },
  tiles: { flexDirection: 'row', gap: rem(4) },
  tile: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    gap: rem(6),
    paddingVertical: rem(10),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(8),
  },
  chosen: { borderColor: colorMainApp, backgroundColor: colorLightestBlue },
  // The longest needs as much, so all four tiles are equally wide. In larger letters it gets more.
  rating: { minWidth: rem(68), fontSize: rem(10), textAlign: 'center' },
  tick: { position: 'absolute', top: -rem(7), end: -rem(3) },
}));
