import { maxBy } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { takes } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import type { Player } from '../../player';
import { starForLevel, stepsTo, TOP_LEVEL } from '../units/unitGrowth';
import { type UnitRecord, unit } from '../units/units';
import { activity } from './activities';

/*
 * A strong unit that the player may try for two days.
 */

const TAKEN = 20_024;
const TRIAL = 2 * DAY;

const hero = unit(22406, 'try_22406');
/** It is so many levels above the player's best unit: a help for two days, not a team of its own. */
const AHEAD = 10;

function grownFor({ data }: Player): UnitRecord {
  const shownLevel = ({ level, syncLevel }: UnitRecord): number => syncLevel || level;
  const best = maxBy(Object.values(data.bagData.heroMap), shownLevel) ?? hero;
  const level = Math.min(TOP_LEVEL, shownLevel(best) + AHEAD);
  return { ...hero, level, steps: stepsTo(level), star: Math.max(hero.star, best.star, starForLevel(level)) };
}

const battles = {
  [BATTLE_SCENE.MAIN]: { count: 0, limit: 0 },
  [BATTLE_SCENE.PVE_VIR]: { count: 0, limit: 3 },
};

activity(
  {
    type: ActivityType.rentHero,
    tag: ActivityTag.mainEntrance,
    name: '试用机体',
    dataList: { sum: hero.id },
  },
  takes({}, (player, _, { timeOut }) => {
    if (timeOut) refuse(TAKEN);
    const endTime = Date.now() + TRIAL;
    player.changeUser({ rentHeroData: { [hero.idAlias]: { hero: grownFor(player), endTime, battles } } });
    return { state: { timeOut: endTime } };
  }),
);

export default feature({
  codes: { [TAKEN]: ['已领取试用机体', 'You have had this unit'] },
});
