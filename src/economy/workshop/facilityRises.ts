import { sumBy } from 'es-toolkit';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import type { FacilityAddSpeedInfo, HeroAddSpeedInfo, TaskAddSpeedInfo } from './facilitySpeeds';

/*
 * What has become better in the facilities, for the player to be told of.
 */

interface Rise {
  facilitiesId: number;
  addSpeedItemId: number;
}

export interface StarRise extends Rise {
  starSumOld: number;
  starSumNew: number;
  heroAddSpeedListOld: readonly HeroAddSpeedInfo[];
  heroAddSpeedListNew: readonly HeroAddSpeedInfo[];
}

export interface TaskRise extends Rise {
  lastTaskLevelOld: number;
  lastTaskLevelNew: number;
  taskAddSpeedListOld: readonly TaskAddSpeedInfo[];
  taskAddSpeedListNew: readonly TaskAddSpeedInfo[];
}

type Facilities = readonly FacilityAddSpeedInfo[];

/** The first facility whose units have more stars than those before, by the stars that they have now. */
export const findStarRise = (before: Facilities, after: Facilities): StarRise | null =>
  first(before, after, (old, now) => {
    const [starSumOld, starSumNew] = [starSum(old.heroAddSpeedList), starSum(now.heroAddSpeedList)];
    if (starSumNew <= starSumOld) return null;
    return {
      ...riseOf(now),
      starSumOld,
      starSumNew,
      heroAddSpeedListOld: old.heroAddSpeedList,
      heroAddSpeedListNew: now.heroAddSpeedList,
    };
  });

/** The first facility of which a group of tasks has got on. */
export const findTaskRise = (before: Facilities, after: Facilities): TaskRise | null =>
  first(before, after, (old, now) => {
    for (const { taskGroup, lastTaskLevel } of old.taskAddSpeedList) {
      const task = now.taskAddSpeedList.find((each) => each.taskGroup === taskGroup);
      if (!task || task.lastTaskLevel <= lastTaskLevel) continue;
      return {
        ...riseOf(now),
        lastTaskLevelOld: lastTaskLevel,
        lastTaskLevelNew: task.lastTaskLevel,
        taskAddSpeedListOld: old.taskAddSpeedList,
        taskAddSpeedListNew: now.taskAddSpeedList,
      };
    }
    return null;
  });

/** Facilities that have just opened are no news here. */
function first<T>(
  before: Facilities,
  after: Facilities,
  find: (old: FacilityAddSpeedInfo, now: FacilityAddSpeedInfo) => T | null,
): T | null {
  for (const now of after) {
    const old = before.find(({ facilitiesId }) => facilitiesId === now.facilitiesId);
    const found = old?.isUnlock && now.isUnlock ? find(old, now) : null;
    if (found) return found;
  }
  return null;
}

const starSum = (heroes: readonly HeroAddSpeedInfo[]): number =>
  sumBy(heroes, ({ heroId }) => netHeroHelper.getHeroTopStar(heroId));

const riseOf = ({ facilitiesId, addSpeedItemId }: FacilityAddSpeedInfo): Rise => ({ facilitiesId, addSpeedItemId });
