import type { AttachmentSlot } from '@/app/device/attachments';
import { isJsonEmpty, textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';

import type { Values } from './wizard';

/** The names of those fields that hold such a value. */
type NamesOf<Section, Value> = { [Name in keyof Section]: Section[Name] extends Value ? Name : never }[keyof Section];

/** The names of those fields that begin without a value. */
type UnsetNamesOf<Section> = { [Name in keyof Section]: undefined extends Section[Name] ? Name : never }[keyof Section];

/** What of a step's state outlives its screen. */
export type Kept<State> = {
  read: (saved: SavedRequest) => Values;
  readSlots: () => AttachmentSlot[];
  write: (state: State, slots: AttachmentSlot[]) => void;
};

type Place<Section, Text extends string, Value> = {
  /** By their names in the state. One that is empty in the section comes from the saved request. */
  texts?: Record<Text, [inSection: NamesOf<Section, string>, inSaved?: keyof SavedRequest]>;
  /** In an edit the texts begin as they were saved, at every visit. */
  savedFirst?: true;
  /** Anything else, under one name in state and section. In the section it begins as `unset()`. */
  values?: Value[];
  slots?: NamesOf<Section, AttachmentSlot[]>;
};

/** A step's place in the store, from which it fills itself when it is opened again after Back. */
export function keepIn<
  Section extends Values,
  Text extends string = never,
  Value extends UnsetNamesOf<Section> = never,
>(
  section: Section,
  { texts, savedFirst, values = [], slots }: Place<Section, Text, Value>,
): Kept<Record<Text, string> & Pick<Section, Value>> {
  const typed = Object.entries<[inSection: keyof Section, inSaved?: keyof SavedRequest]>(texts ?? {});
  const textFrom = (saved: SavedRequest, inSection: keyof Section, inSaved?: keyof SavedRequest) =>
    (savedFirst && !isJsonEmpty(saved) ? '' : section[inSection]) || textOf(inSaved && saved[inSaved]);
  return {
    read: (saved) =>
      Object.fromEntries([
        ...typed.map(([name, [inSection, inSaved]]) => [name, textFrom(saved, inSection, inSaved)]),
        ...values.flatMap((name) => (section[name] === undefined ? [] : [[name, section[name]]])),
      ]),
    readSlots: () => (slots ? section[slots] : []),
    write(state, arrayAttachments) {
      for (const [name, [inSection]] of typed) Object.assign(section, { [inSection]: state[name as Text] });
      for (const name of values) Object.assign(section, { [name]: state[name] });
      if (slots) Object.assign(section, { [slots]: arrayAttachments });
    },
  };
}

/** In a section: a list of slots. */
export const noSlots = (): AttachmentSlot[] => [];

/** In a section: one of `values`, while its step has not been visited. */
export const unset = <Value>(): Value | undefined => undefined;
