import { useEffect, useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';

/** Leaves its room to the fields while the keyboard takes most of the screen. */
export function HiddenWhileTyping({ children }: { children: ReactNode }) {
  const [isTyping, setTyping] = useState(() => Keyboard.isVisible());

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setTyping(true)),
      Keyboard.addListener('keyboardDidHide', () => setTyping(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return isTyping ? null : children;
}
