import { ActivityHelper } from '@/timed/ActivityHelper';

/** A reward for all damage done in a battle together. */
export interface DamageTier {
  damage: number;
}

/** Those of the activity's boss, in ascending order. */
export function damageTiers(activityId = 0): readonly DamageTier[] {
  const data: object = ActivityHelper.getActivityInfoById(activityId)?.dataList ?? {};
  return (data as { damageReward?: readonly DamageTier[] }).damageReward ?? [];
}
