import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import './userData';

interface Noted {
  userId?: number;
  nickname?: Written;
  flag?: string | number;
  headFrame?: string | number;
}

/** What was noted of somebody earlier; the player is called, and looks, as he does now. */
export function asNow<T extends Noted>(noted: T): T {
  const { userId, nickname, flag, headFrame } = Invoke.userData.getUserInfo();
  return userId && noted.userId === userId ? { ...noted, nickname, flag, headFrame } : noted;
}
