import type { TextKey } from '../../app/Strings';

export type Check = [isFault: boolean, text: TextKey];

export const firstFault = (checks: Check[]): TextKey | undefined => checks.find(([isFault]) => isFault)?.[1];
