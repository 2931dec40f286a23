import { UnlockManager } from '@/player/UnlockManager';

const ELEMENTS = 42;
/** The draw itself, which may come later than its tab. */
export const ELEMENT_DRAW = 1071;

export const isElementsOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(ELEMENTS);
