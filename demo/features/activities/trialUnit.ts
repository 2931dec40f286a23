import { BATTLE_SCENE } from '@/core/BattleGNS';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { takes } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import type { UnitRecord } from '../units/units';
import { activity } from './activities';

/*
 * A strong unit that the player may try for two days.
 */

const TAKEN = 20_024;
const TRIAL = 2 * DAY;

const hero: UnitRecord = {
  id: 22406,
  idAlias: 'try_22406',
  num: 1,
  level: 120,
  syncLevel: 0,
  steps: 6,
  star: 9,
  lock: 0,
  skin: 0,
  race: 3,
  job: 2,
  wearEquipMap: {},
  wearChipMap: {},
  driverIdAlias: '',
  pilotIdAlias: '',
  pibroIdAlias: '',
};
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
    player.changeUser({ rentHeroData: { [hero.idAlias]: { hero, endTime, battles } } });
    return { state: { timeOut: endTime } };
  }),
);

export default feature({
  codes: { [TAKEN]: ['已领取试用机体', 'You have had this unit'] },
});
