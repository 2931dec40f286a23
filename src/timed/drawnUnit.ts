import { Invoke } from '@/core/services';
import { ActivityHelper } from './ActivityHelper';
import { ActivityTag, ActivityType } from './activityTypes';

const TABLE: string = 'summon';

/** The unit that a draw is made for, by the activity's row in the table of draws. */
export const unitOfDraw = (sum: number | undefined): number | null =>
  sum ? (Invoke.Config.getRowAttr(TABLE, 'id', sum, 'hero_show', true, true) as number | null) : null;

const NEW_UNITS = [ActivityTag.newHero, ActivityTag.newHero1, ActivityTag.newHero2, ActivityTag.newHero3];

/** The new unit that all activities of a container are about, if it is such a container. */
export function unitOfTag(tag: ActivityTag): number | null {
  if (!NEW_UNITS.includes(tag)) return null;
  const draw = ActivityHelper.getActivityListByTag(tag).find(({ type }) => type === ActivityType.limitBuild);
  return unitOfDraw(draw?.dataList.sum);
}
