import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { expOf, nextOf } from '@/units/gear/forge';
import { PromotionState } from '@/units/gear/PromotionState';
import { askForPower, totalCombat } from '@/units/growth/combat';
import '@/units/gear/strengthening';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ask } from '@/net/ask';

type Done<T = unknown> = (result: T) => void;

interface OfPiece {
  idAlias: string;
}

/** Pieces, or so many of a stack, that are used up. */
export interface ForgeRequest extends OfPiece {
  costArr: { idAlias: string; num: number }[];
}

export interface BlessRequest extends OfPiece {
  /** From 0. */
  slotPos: number;
}

export interface LevelUpResult {
  /** What was handed back for experience beyond the last level, and how much that was. */
  returnCostArr?: ItemAmount[];
  remainExp?: number;
}

/** What a piece becomes with so much forge experience. */
export interface ForgePreview {
  strongExp: number;
  nextStrongExp: number;
  equipItemId: number;
}

/**
 * The requests that develop a piece of equipment, and what they would bring. The store has changed when they call back:
 *
 *     equipPromoteHelper.equipPromoteStarUp({ idAlias }, () => this.setData(Invoke.equipData.getDataByIdAlias(idAlias)));
 */
export class equipPromoteHelper extends PromotionState {
  static equipPromoteForge(data: ForgeRequest, done?: () => void): void {
    askForPower<{ rewardArr?: ItemAmount[] }>(totalCombat, 'game.equipHandler.forge', data, (result) => {
      getItems.show({ getItemList: result?.rewardArr, i18nTipsString: 'equip_69' });
      done?.();
    });
  }

  static equipPromoteLevelUp(data: OfPiece & { costArr: ItemAmount[] }, done?: Done<LevelUpResult>): void {
    askForPower(totalCombat, 'game.equipHandler.levelUp', data, done);
  }

  static equipPromoteStarUp(data: OfPiece, done?: Done): void {
    askForPower(totalCombat, 'game.equipHandler.starUp', data, done);
  }

  static equipPromoteBlessing(data: BlessRequest, done?: Done): void {
    ask('game.equipHandler.blessing', data, done);
  }

  static equipPromoteClearBlessing(data: BlessRequest, done?: Done): void {
    ask('game.equipHandler.clearBlessing', data, done);
  }

  static equipPromoteSelectBlessing(data: BlessRequest & { selectPos: number }, done?: Done): void {
    askForPower(totalCombat, 'game.equipHandler.selectBlessing', data, done);
  }

  static equipPromoteForgeSoul(data: OfPiece, done?: Done): void {
    askForPower(totalCombat, 'game.equipHandler.forgeSoul', data, done);
  }

  /** The strength that a piece reaches with so much experience. */
  static getCurrEquipStrongExpInfo(star: number, level: number, experience: number): number {
    let reached = level;
    let left = experience;
    for (let need = needOf(star, level + 1); need !== null && left >= need; need = needOf(star, reached + 1)) {
      left -= need;
      reached++;
    }
    return reached;
  }

  static getCurrEquipExpInfo(id: number, experience: number): ForgePreview {
    let reached = id;
    let strongExp = experience;
    let nextStrongExp = expOf(nextOf(reached));
    while (nextStrongExp > 0 && strongExp >= nextStrongExp) {
      strongExp -= nextStrongExp;
      reached = nextOf(reached);
      nextStrongExp = expOf(nextOf(reached));
    }
    // The last kind shows a full bar; all others name at least what comes next.
    if (!nextStrongExp) {
      nextStrongExp = expOf(reached);
      strongExp += nextStrongExp;
    }
    return { strongExp, nextStrongExp, equipItemId: reached === id ? nextOf(id) || id : reached };
  }
}

/** The experience that a level takes; null for one that the star lacks. */
export function needOf(star: number, level: number): number | null {
  const query = { key: 'star', value: star, key2: 'lev', value2: level, isAllowRowNull: true } as const;
  return Invoke.Config.getRow('equip_upgrade', query)?.getValFromColName('need_exp') ?? null;
}
