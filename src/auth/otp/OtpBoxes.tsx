import { useEffect, useRef } from 'react';
import { View, type TextInputInstance } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { closeKeyboard, pressOnEnter } from '@/platform/keyboard';
import { TextField } from '@/ui/components/fields/TextField';
import type { Field } from '@/ui/forms/checks';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { codeIn } from './otp';

type Props = { field: Field; otp: string[]; onChange: (otp: string[]) => void; onEnter: () => void };

/**
 * A box for each digit. What holds the whole code, as the suggestion from a message or the clipboard does,
 * fills all of them.
 */
export function OtpBoxes({ field, otp, onChange, onEnter }: Props) {
  const boxes = useRef<(TextInputInstance | null)[]>([]);
  // The focus moves on before the new digit has come back as a prop.
  const latest = useRef(otp);
  useEffect(() => void (latest.current = otp), [otp]);

  const firstOpen = otp.findIndex((text) => text.trim().length !== 1);

  const type = (position: number, changed: string) => {
    const before = latest.current[position];
    // A digit typed beside another takes its place.
    const text = before.length === 1 && changed.length === 2 ? changed.replace(before, '') : changed;
    const code = codeIn(text);
    latest.current = code ?? latest.current.map((old, i) => (i === position ? text : old));
    onChange(latest.current);
    if (code || (text && position === otp.length - 1)) closeKeyboard();
    else boxes.current[position + (text ? 1 : -1)]?.focus();
  };

  return (
    <View style={[styles.row, UserManager.isLangRTL() && styles.reversed]}>
      {otp.map((text, position) => (
        <TextField
          key={position}
          field={position === firstOpen ? field : undefined}
          ref={(box) => void (boxes.current[position] = box)}
          name={`${Strings.otp_verification} ${position + 1}`}
          value={text}
          onTextChange={(changed) => type(position, changed.replace(/\D/g, ''))}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          {...pressOnEnter(onEnter)}
          autoFocus={position === 0}
          onFocus={() => position > 0 && !latest.current.some(Boolean) && boxes.current[0]?.focus()}
          inputStyle={styles.box}
        />
      ))}
    </View>
  );
}

const styles = createStyles(({ fontSemiBold }) => ({
  row: { flexDirection: 'row', alignSelf: 'center', gap: rem(12) },
  reversed: { flexDirection: 'row-reverse' },
  box: { width: rem(52), height: rem(56), fontSize: rem(22), fontFamily: fontSemiBold, textAlign: 'center' },
}));
