import { AppButton } from '@/ui/components/buttons/AppButton';
import { rem } from '@/ui/theme/stylesheet';

type Props<Name extends string> = { names: readonly Name[]; onOpen: (name: Name) => void };

/** A button for each thing that opens over the gallery. */
export const OpenButtons = <Name extends string>({ names, onOpen }: Props<Name>) =>
  names.map((name) => (
    <AppButton
      key={name}
      btnText={name}
      btnClickEvent={() => onOpen(name)}
      customStyle={{ width: rem(220), height: 44 }}
      isOutlineButton
    />
  ));
