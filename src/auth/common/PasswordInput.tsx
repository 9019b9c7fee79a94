import { useState } from 'react';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { LoginRow } from '@/auth/signIn/LoginRow';
import { pressOnEnter } from '@/platform/keyboard';
import { PasswordVisibilityToggle } from '@/ui/components/fields/PasswordVisibilityToggle';
import { TextInput } from '@/ui/components/TextInput';
import type { Field } from '@/ui/forms/checks';
import { colorMainApp, colorTextBlack } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FloatingLabelInput } from './FloatingLabelInput';

type Props = {
  field?: Field;
  password: string;
  labelText?: string;
  onChangeText: (text: string) => void;
  onEnter: () => void;
  /** The eye may not show the password. */
  disableViewPassword?: boolean;
  /** A tap on the eye while it may not show the password. */
  onViewPress: () => void;
  iconColorProp?: string;
};

/** The row in which people type the password that they have. */
export function PasswordInput(props: Props) {
  const { password, labelText = Strings.password, disableViewPassword } = props;
  const [isAskedFor, setAskedFor] = useState(false);
  const passwordVisible = isAskedFor && !disableViewPassword;
  return (
    <LoginRow icon="ic_login_password">
      <FloatingLabelInput
        field={props.field}
        labelText={labelText}
        labelFontSize={rem(11)}
        hintColor={colorTextBlack}
        focusColor={colorMainApp}
      >
        <TextInput
          value={password}
          onChangeText={props.onChangeText}
          secureTextEntry={!passwordVisible}
          // Shown in clear it is no text for the browser's memory or spelling service.
          autoComplete={passwordVisible ? 'off' : 'current-password'}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          maxLength={50}
          returnKeyType="done"
          {...pressOnEnter(props.onEnter)}
          style={[CommonStyles.textInput, styles.input, { textAlign: UserManager.textAlignment }]}
        />
      </FloatingLabelInput>
      <PasswordVisibilityToggle
        passwordVisible={passwordVisible}
        onPress={() => (disableViewPassword ? props.onViewPress() : setAskedFor(!isAskedFor))}
        iconColor={props.iconColorProp}
        style={styles.eye}
      />
    </LoginRow>
  );
}

const styles = createStyles(() => ({
  input: { paddingEnd: 44 },
  eye: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: 44,
    height: rem(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
