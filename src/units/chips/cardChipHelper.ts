import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { ChipRecord } from '@/units/gear/chipData';
import { combatOf, watchCombat } from '@/units/growth/combat';
import type { Done, WearType } from '@/units/growth/unitRequests';

/** A chip, and the slot of the unit where it belongs: 0 or 1. */
export interface ChipPick {
  chipId: string;
  pos: number;
}

/** Whether the chips became the next one, and what the player has got if they did not. */
export interface MergeResult {
  isWin: boolean;
  sendFailReward?: ItemAmount[];
}

/** The chip as it has become. */
export interface RecastResult {
  chipInfo?: ChipRecord;
}

/** Which skill of a developed chip is chosen: the first or second primary one, or the combined one. */
export type SkillPlace = 1 | 2 | 3;

type Answered<T = unknown> = (code: number, result: T) => void;

const CHIPS = [Red.MainHeroChip, Red.MainHeroChipByHeroIdAlias, Red.MainHeroChipByHeroIdAliasAndPos];
const recount = (): void => {
  for (const red of CHIPS) ReminderProxy.changeValue(red);
};

/** The requests of tactics chips. Their callbacks run only on success; the changes come with the bag's push. */
export class cardChipHelper {
  static wearChip(
    heroId: string,
    opType: WearType,
    chipIds: readonly ChipPick[],
    onDone?: Done,
    receiver?: object,
  ): void {
    const showChange = watchCombat(heroId);
    ask('game.heroHandler.wearChip', { heroId, chipIds, opType }, () => {
      recount();
      onDone?.call(receiver);
      showChange();
    });
  }

  /** Puts equal chips together, which may fail. */
  static chipMerge(chipIds: readonly string[], onDone?: Answered<MergeResult>, receiver?: object): void {
    ask<MergeResult>('game.chipHandler.chipMerge', { chipIds }, (result) => onDone?.call(receiver, 200, result));
  }

  /** Locks the chip, or unlocks it. */
  static lockChip(chipId: string, onDone: () => void, failed: () => void): void {
    askOr('game.chipHandler.lockChip', { chipId }, onDone, failed);
  }

  static chipResolve(chipIds: readonly string[], onDone?: Done, receiver?: object): void {
    ask('game.chipHandler.chipResolve', { chipIds }, () => onDone?.call(receiver));
  }

  /** Rolls new skills, which wait until the player keeps them. */
  static reloadChip(aliasId: string, onDone?: Answered<RecastResult>, receiver?: object): void {
    ask<RecastResult>('game.chipHandler.reloadChip', { aliasId }, (result) => onDone?.call(receiver, 200, result));
  }

  /** Gives the chip one of the wanted skills in the place of the skill at `selIndex`. */
  static luckReloadChip(
    aliasId: string,
    skills: readonly number[],
    selIndex: number,
    onDone?: Answered<RecastResult>,
    receiver?: object,
  ): void {
    ask<RecastResult>('game.chipHandler.luckReloadChip', { aliasId, skills, selIndex }, (result) =>
      onDone?.call(receiver, 200, result),
    );
  }

  static reloadChipSave(aliasId: string, onDone?: Answered<RecastResult>, receiver?: object): void {
    const showChange = watchCombat(() => cardChipHelper.combatChangeHandle(aliasId));
    ask<RecastResult>('game.chipHandler.reloadChipSave', { aliasId }, (result) => {
      onDone?.call(receiver, 200, result);
      showChange();
    });
  }

  static starUpgrade(idAlias: string, onDone?: Answered, receiver?: object): void {
    const showChange = watchCombat(() => cardChipHelper.combatChangeHandle(idAlias));
    ask('game.chipHandler.starUpgrade', { idAlias }, (result) => {
      recount();
      onDone?.call(receiver, 200, result);
      showChange();
    });
  }

  static selectSkill(
    choice: { idAlias: string; skillId: number; pos: SkillPlace },
    onDone?: Answered,
    receiver?: object,
  ): void {
    ask('game.chipHandler.selectSkill', choice, (result) => {
      recount();
      onDone?.call(receiver, 200, result);
    });
  }

  /** The combat of the unit that wears the chip; 0 while it is free. */
  static combatChangeHandle(idAlias: string): number {
    const wearer = Invoke.chipData.getDataByIdAlias(idAlias, true)?.toHeroIdAlias;
    return wearer ? combatOf(wearer) : 0;
  }
}
