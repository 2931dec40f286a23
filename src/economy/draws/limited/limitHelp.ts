import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { poolOf } from '@/economy/draws/activity/activityPool';

/** The rules of a pool that favours one unit: their text key and what it is filled with. */
export function limitHelp(activityId: number): [key: string, params: TextParams] {
  const { hero_show = 0, summon_affdrop } = poolOf(activityId) ?? {};
  const unit = `<LAN>${Invoke.Card.GetNameById(hero_show)}</LAN>`;
  const needed = summon_affdrop?.[0] ?? 0;
  return ['summon_help_4_desc', [unit, unit, needed - 1, needed]];
}
