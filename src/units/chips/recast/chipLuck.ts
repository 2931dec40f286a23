import { Invoke } from '@/core/services';
import '@/player/userData';

declare module '@/player/userInfo' {
  interface CommonCountData {
    /** How near recasts have brought the player to choosing a skill, by the kind of chip. */
    chipLuckMap?: Record<string, number>;
  }
}

export const chipLuck = (chip: number): number =>
  Invoke.userData.getUserInfo().commonCountData?.chipLuckMap?.[chip] ?? 0;
