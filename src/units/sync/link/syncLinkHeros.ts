/*
 * Builds a gallery of units in two groups: those that have brought a reward come first, then the
 * player's other units, one entry per unit id. Both groups have the same shape, so one kind of
 * cell can draw them. The list ends in empty places that complete the grid.
 */
import { uniqBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import '@/units/data/heroData';
import { bringsLinkRewards } from '../syncData';
import { syncSetting, toAmounts } from '../syncTables';
import { EMPTY, type LinkedHero } from './syncLinkItem';

const COLUMNS = 9;

/** The units that bring link rewards, and what each of them brings next. */
@component('syncLinkHeros')
export class syncLinkHeros extends Popup {
  start(): void {
    const heroes = [...rewarded(), ...others()].filter(({ heroId }) => bringsLinkRewards(heroId));
    // This gives 1 to 9, and a gap below 9 gets one more row. 20 units give 7, raised to 16, so 36
    // places; 18 units give 9, so 27. A full empty row thus follows the units in both cases.
    const filler = COLUMNS - (heroes.length % COLUMNS);
    const empty = Array.from({ length: filler < COLUMNS ? filler + COLUMNS : filler }, () => EMPTY);
    this.$ui._list.$ScrollViewE.initScrollview([...heroes, ...empty], 'syncLinkItem');
  }
}

function rewarded(): LinkedHero[] {
  // The last star in the setting is the top one; a unit at or past it has nothing more to bring.
  const last = syncSetting('star_arr').at(-1) ?? 0;
  return Invoke.syncData.getLinkHeroRewardMaxStarList().map(({ heroId, maxStar, nextReward }) => ({
    received: true,
    heroId: Number(heroId),
    star: maxStar,
    reward: nextReward,
    isReceivedMax: maxStar >= last,
  }));
}

function others(): LinkedHero[] {
  // A unit without a reward so far is shown at the first star that gives one, with that star's
  // reward.
  const [star = 0] = syncSetting('star_arr');
  const [reward = null] = toAmounts(syncSetting('star_arr_reward'));
  // The copies of a unit bring it once.
  return uniqBy(Invoke.heroData.getDatas(true), ({ id }) => id)
    .filter(({ id }) => !Invoke.syncData.getLinkHeroRewardMaxStar(id))
    .map(({ id }) => ({ received: false, heroId: id, star, reward, isReceivedMax: false }));
}
