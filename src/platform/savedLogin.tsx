// What a browser saves of a login and fills in at the next visit. Phones need to be told nothing.
import type { ReactNode, RefObject } from 'react';

export const useFilledIn = (_field: RefObject<object | null>) => false;

export const PasswordForm = ({ children }: { loginId: string; children: ReactNode }) => children;

// To a phone all password fields of a form are alike.
export const CURRENT_PASSWORD = 'new-password';
