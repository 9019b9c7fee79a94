import { useState } from 'react';
import { View, type TextInputProps } from 'react-native';

import type { Field } from '@/ui/forms/checks';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FieldLabel } from './FieldLabel';
import { PasswordVisibilityToggle } from './PasswordVisibilityToggle';
import { TextField } from './TextField';

type Props = {
  field?: Field;
  placeholder: string;
  isMandatory?: boolean;
  maxLength?: number;
  autoComplete?: TextInputProps['autoComplete'];
  value: string;
  onTextChange: (text: string) => void;
};

/** The field for a new password, unless `autoComplete` says otherwise. */
export function LabeledPasswordInput(props: Props) {
  const { field, placeholder, isMandatory, maxLength = 80, autoComplete = 'new-password', onTextChange, value } = props;
  const [passwordVisible, setPasswordVisible] = useState(false);
  return (
    <View>
      <FieldLabel text={placeholder} isMandatory={isMandatory} />
      <TextField
        field={field}
        name={placeholder}
        isMandatory={isMandatory}
        value={value}
        onTextChange={onTextChange}
        placeholder={placeholder}
        maxLength={maxLength}
        secureTextEntry={!passwordVisible}
        // Shown in clear it is no text for the browser's memory or spelling service.
        autoComplete={passwordVisible ? 'off' : autoComplete}
        autoCapitalize="none"
        spellCheck={false}
        inputStyle={styles.input}
        after={
          <PasswordVisibilityToggle
            passwordVisible={passwordVisible}
            onPress={() => setPasswordVisible(!passwordVisible)}
            style={styles.eye}
          />
        }
      />
    </View>
  );
}

const styles = createStyles(() => ({
  input: { fontSize: rem(12) },
  eye: { width: rem(44), alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
}));
