import type { ReactNode, Ref } from 'react';
import type { DimensionValue, HostInstance, ViewStyle } from 'react-native';

/** Phones hide what is covered by themselves. */
export const hiddenUnless = (_isShown: boolean): ViewStyle => ({});

export const drawerWidth = (atStart: number): DimensionValue => atStart;

export const PageUnderDrawer = ({ children }: { isCovered: boolean; children: ReactNode }) => children;

export const useDrawerFocus = (_isOpen: boolean): Ref<HostInstance> => null;
