import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { PlayerEvent } from '@/net/PlayerEvent';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { watchCombat } from './combat';
import type { StarUpPick } from './starUpPicks';

/** Runs only after a success. */
export type Done = () => void;

/** Put on, or take off. */
export type WearType = 0 | 1;

const GROWTH = [
  Red.MainHeroLevelUp,
  Red.MainHeroLevelUpByHeroIdAlias,
  Red.MainHeroStepUp,
  Red.MainHeroStepUpByHeroIdAlias,
  Red.MainHeroStarUp,
  Red.MainHeroStarUpByHeroIdAlias,
];

const changed = (reds: readonly Red[]): void => {
  for (const red of reds) ReminderProxy.changeValue(red);
};

export function heroUpLevel(idAlias: string, addLevel: number, onDone?: Done): void {
  const before = Invoke.heroData.getDataByIdAlias(idAlias, true)?.level ?? 0;
  const showChange = watchCombat(idAlias);
  const raised = (): void => {
    tellGuide(idAlias, before);
    showChange();
    changed(GROWTH);
    onDone?.();
  };
  askOr('game.heroHandler.heroUpLevel', { heroId: idAlias, addLevel }, raised, ({ code }) => {
    // It may have been done: nobody would tell the tutorial.
    if (code === NO_REPLY) EventManager.Event.once(PlayerEvent.missed, () => tellGuide(idAlias, before));
  });
}

/** The tutorial waits for certain units to reach certain levels. */
function tellGuide(idAlias: string, before: number): void {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!before || !unit) return;
  for (let level = before + 1; level <= unit.level; level++) {
    EventManager.Event.emit(`guide_hero_level_${unit.id}_${level}`);
  }
}

/** The next breakthrough. */
export function heroSteps(idAlias: string, onDone?: Done): void {
  ask('game.heroHandler.heroSteps', { heroId: idAlias }, () => {
    changed(GROWTH);
    onDone?.();
  });
}

/** Raises the unit by a star for what was picked for `need1` and for `need2`; some stars take items alone. */
export function heroUpStar(
  idAlias: string,
  cost1: readonly StarUpPick[],
  cost2: readonly StarUpPick[],
  onDone?: Done,
): void {
  const showChange = watchCombat(idAlias);
  ask('game.heroHandler.heroUpStar', { costs: [{ heroId: idAlias, cost1, cost2 }] }, () => {
    showChange();
    changed([...GROWTH, Red.MainHeroStarUpByAllHeroIdAlias]);
    onDone?.();
  });
}

export function wearEquip(idAlias: string, opType: WearType, equipIds: readonly string[], onDone?: Done): void {
  const showChange = watchCombat(idAlias);
  ask('game.heroHandler.wearEquip', { heroId: idAlias, opType, equipIds }, () => {
    showChange();
    changed([Red.MainHeroEquip, Red.MainHeroEquipByHeroIdAlias]);
    onDone?.();
  });
}

/** Switches whether the unit may be used up. */
export function lockHero(idAlias: string, onDone?: Done): void {
  ask('game.heroHandler.lockHero', { heroId: idAlias }, () => onDone?.());
}

/** Switches whether the piece of equipment may be used up. */
export function lockEquip(idAlias: string, onDone?: Done): void {
  ask('game.equipHandler.lockEquip', { idAlias }, () => onDone?.());
}

/** Buys places for more units. */
export function addHeroBag(onDone?: Done): void {
  ask('game.heroHandler.addHeroBag', {}, () => onDone?.());
}
