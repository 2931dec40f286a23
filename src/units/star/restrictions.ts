import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { asToastPrefab } from '@/player/asToastPrefab';
import { battleDataHelper, type SavedQueues } from '@/player/battleDataHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { Restriction } from '../growth/materials';
import { tellUnits } from '../unitNews';

/** What the server says while the line-up is fighting. */
const IN_BATTLE = 1010;
/** Both can be attacked at any time. */
export const ARENA = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_ING };
export const QUALIFYING = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_QUALIFYING };

/** A queue must not lose its last unit. */
const canSpareOne = (queues: SavedQueues): boolean =>
  queues.every((queue) => (queue?.heroIdAliasList ?? []).filter(Boolean).length >= 2);

function leaveQualifying(idAlias: string, done: () => void): void {
  const list = battleDataHelper.getBattleData(QUALIFYING);
  if (!canSpareOne(list)) {
    TooltipText.i18nShow('6_varkonupstar_10007');
    return;
  }
  for (const queue of list) {
    if (queue?.heroIdAliasList)
      queue.heroIdAliasList = queue.heroIdAliasList.map((key) => (key === idAlias ? null : key));
  }
  battleDataHelper.setBattleData({ ...QUALIFYING, list }, done);
}

function leaveArena(idAlias: string, done: () => void): void {
  if (!canSpareOne(battleDataHelper.getBattleData(ARENA))) {
    TooltipText.i18nShow('6_varkonupstar_10005');
    return;
  }
  battleDataHelper.unlockBattleData(idAlias, done, ({ code }) => {
    if (code === IN_BATTLE) TooltipText.i18nShow('4_guild127');
  });
}

function unlock(idAlias: string, done: () => void): void {
  cardHelper.lockHero(idAlias, () => {
    tellUnits('updateHeroLockState', idAlias);
    done();
  });
}

const RELEASES = {
  lineUp: { question: '6_varkonupstar_10003', release: leaveArena },
  qualifying: { question: '6_varkonupstar_10006', release: leaveQualifying },
  locked: { question: '6_varkonupstar_10004', release: unlock },
};

/**
 * Offers to free the unit for use; `released` runs once it is. Only friends give theirs back by themselves. Screens may
 * have words of their own.
 */
export function offerRelease(
  { idAlias }: HeroRecord,
  restriction: Restriction,
  released: () => void,
  words: Partial<Record<Restriction, string>> = {},
): void {
  if (restriction === 'lent') {
    TooltipText.i18nShow(words.lent ?? '9_friendhelp_23');
    return;
  }
  const { question, release } = RELEASES[restriction];
  asToastPrefab.show(words[restriction] ?? question, [], null, () =>
    release(idAlias, () => {
      tellUnits('updateScrollviewMechaInfo', idAlias);
      released();
    }),
  );
}
