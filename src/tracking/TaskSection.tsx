/*
 * Draws a heading with a count that opens and closes a list of tasks, each with a tick box and
 * details that unfold. Which section is open and which row is expanded is local state here. The
 * ticks belong to the parent: a press reports the task's id through onToggle, and the box changes
 * when the parent passes new tasks. Viewing a task hands the whole task up through onView.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import type { TaskItem } from '@/app/replies/tracking';
import { Strings } from '@/app/texts/Strings';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import {
  colorMainApp,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextGreyDark,
  colorTextHeavy,
  colorLightestGrey,
} from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { LinkButton } from './LinkButton';

/**
 * The same component serves both lists; just the title, the first state, the fading and the
 * handlers differ.
 */
type Props = {
  title: string;
  tasks: TaskItem[];
  /**
   * Read on the first render only, so changing it later neither opens nor closes the section.
   */
  isOpenAtFirst?: boolean;
  /**
   * Changes only the look; a faded row can still be ticked, expanded and viewed.
   */
  isFaded?: boolean;
  onToggle: (taskId: string) => void;
  onView: (task: TaskItem) => void;
};

/** The pending or the hidden tasks of the sheet, with one row at a time opened for its details. */
export function TaskSection({ title, tasks, isOpenAtFirst = false, isFaded = false, onToggle, onView }: Props) {
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  // The TaskID of the expanded row, or undefined for none. One id instead of a flag per row is
  // what keeps a single row open: expanding 9 while 7 is open closes 7.
  const [expanded, setExpanded] = useState<string>();
  // The count stays visible while the section is closed. The expanded id also outlives closing, so
  // reopening the section shows the same row unfolded. If that task has left the list, the id
  // simply matches no row.
  return (
    <View>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.heading}>
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{tasks.length}</Text>
        </View>
        <Text style={styles.title}>{title}</Text>
        <Glyph name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={rem(22)} color={colorMainApp} />
      </Pressable>
      {isOpen &&
        tasks.map((task) => (
          <TaskRow
            key={task.TaskID}
            task={task}
            isFaded={isFaded}
            isExpanded={expanded === task.TaskID}
            onExpand={() => setExpanded(expanded === task.TaskID ? undefined : task.TaskID)}
            onToggle={() => onToggle(task.TaskID)}
            onView={() => onView(task)}
          />
        ))}
    </View>
  );
}

/**
 * The callbacks take no arguments because the section has already bound them to this row's task.
 */
type RowProps = {
  task: TaskItem;
  isFaded: boolean;
  isExpanded: boolean;
  onExpand: () => void;
  onToggle: () => void;
  onView: () => void;
};

/**
 * Keeps no state of its own, so the section decides what is expanded and the parent what is
 * ticked.
 */
function TaskRow({ task, isFaded, isExpanded, onExpand, onToggle, onView }: RowProps) {
  // Also added to the spoken labels of the tick box and the arrow, which would otherwise be the
  // same in every row.
  const number = task.ServiceReferenceNumber;
  // The box says "hide" in both sections, so a hidden task appears ticked and is released by
  // removing the tick. A missing isChecked counts as not ticked. An absent or empty requester is
  // shown as two dashes, while the other details have no substitute. The link at the bottom has no
  // icon and so gets the arrow of LinkButton.
  return (
    <View style={[styles.row, isFaded && styles.faded]}>
      <View style={styles.line}>
        <Value label={`${Strings.requestNo}.`}>{number}</Value>
        <Value label={Strings.status}>{task.Status}</Value>
      </View>
      <View style={styles.actions}>
        <CheckBoxWithLabel
          isOn={!!task.isChecked}
          labelText={Strings.hideTask}
          accessibilityLabel={`${Strings.hideTask} ${number}`}
          onCheckChange={onToggle}
        />
        <Pressable
          role="button"
          aria-expanded={isExpanded}
          aria-label={`${Strings.viewDetails} ${number}`}
          onPress={onExpand}
          style={styles.arrow}
        >
          <Glyph name={isExpanded ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={rem(22)} color={colorMainApp} />
        </Pressable>
      </View>
      {isExpanded && (
        <View>
          <View style={styles.line}>
            <Value label={Strings.requesterName}>{task.Requester || '--'}</Value>
            <Value label={Strings.serviceName}>{task.Service}</Value>
          </View>
          <View style={styles.line}>
            <Value label={`${Strings.requestDate}.`}>{task.Date}</Value>
            <Value label={`${Strings.contactNo}.`}>{task.ContactNo}</Value>
          </View>
          <View style={styles.line}>
            <Value label={Strings.governorate}>{task.Governorate}</Value>
            <Value label={Strings.willayat}>{task.Wilayat}</Value>
          </View>
          <View style={styles.link}>
            <LinkButton text={Strings.viewDetails} onPress={onView} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The text is optional: without it the label remains and the column keeps its width, so the
 * neighbour doesn't move.
 */
const Value = ({ label, children }: { label: string; children?: string }) => (
  <View style={styles.value}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.text}>{children}</Text>
  </View>
);

/**
 * The badge has a minimum width equal to its height and a radius of half that, so a short count
 * sits in a circle and a longer one can widen it. The heading and the arrow use plain numbers, 48
 * and 44, for their touch size instead of rem.
 */
const styles = createStyles(({ fontRegular, fontSemiBold, fontBold }) => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: rem(10), minHeight: 48, paddingHorizontal: rem(18) },
  badge: {
    minWidth: rem(24),
    height: rem(24),
    borderRadius: rem(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorMainApp,
  },
  badgeText: { fontSize: rem(12), fontFamily: fontBold, color: colorMainWhite },
  title: { flex: 1, fontSize: rem(14), fontFamily: fontSemiBold, color: colorMainApp },
  row: {
    marginHorizontal: rem(14),
    marginBottom: rem(10),
    padding: rem(10),
    borderRadius: rem(8),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    backgroundColor: colorLightestGrey,
  },
  faded: { opacity: 0.6 },
  line: { flexDirection: 'row', gap: rem(8), marginBottom: rem(8) },
  value: { flex: 1 },
  label: { fontSize: rem(11), fontFamily: fontRegular, color: colorTextGreyDark },
  text: { fontSize: rem(13), fontFamily: fontSemiBold, color: colorTextHeavy },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  link: { alignItems: 'flex-end' },
}));
