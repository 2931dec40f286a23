import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import type { EquipRecord } from '../gear/equipData';
import { combatOf, watchCombat } from './combat';

interface ForgeResult {
  /** What was left over. */
  rewardArr?: ItemAmount[];
}

/** Forges all worn pieces of the unit that can be. */
export function quickForge(data: { heroIdAlias: string }, onDone?: (result: ForgeResult) => void): number {
  const showChange = watchCombat(data.heroIdAlias);
  ask<ForgeResult>('game.equipHandler.quickForge', data, (result) => {
    getItems.show({ getItemList: result?.rewardArr, i18nTipsString: 'equip_69' });
    onDone?.(result);
    showChange();
  });
  return 0;
}

export interface Forging {
  idAlias: string;
  /** What is used up for it. */
  costArr: { idAlias: string; num: number }[];
}

/** Forges only some of the worn pieces of the unit, one after the other. */
export function forgeSome(heroIdAlias: string, pieces: readonly Forging[], onDone?: () => void): void {
  const showChange = watchCombat(heroIdAlias);
  const rewards: ItemAmount[] = [];
  const finish = (): void => {
    getItems.show({ getItemList: rewards, i18nTipsString: 'equip_69' });
    onDone?.();
    showChange();
  };
  const forge = (index: number): void => {
    const piece = pieces[index];
    if (!piece) finish();
    else {
      askOr<ForgeResult>(
        'game.equipHandler.forge',
        piece,
        ({ result }) => {
          rewards.push(...(result?.rewardArr ?? []));
          forge(index + 1);
        },
        () => index > 0 && finish(),
      );
    }
  };
  forge(0);
}

/** Keeps what recasting the piece has brought. */
export function reloadEquipSave(idAlias: string, onDone?: (result: Partial<EquipRecord>) => void): void {
  const showChange = watchCombat(() => combatChangeHandle(idAlias));
  ask<Partial<EquipRecord>>('game.equipHandler.reloadEquipSave', { equipAlias: idAlias }, (result) => {
    Invoke.equipData.updateEquipDataByIdAlia(idAlias, result);
    onDone?.(result);
    const wearer = wearerOf(idAlias);
    if (!wearer) return;
    EventManager.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateBaseInfo', wearer);
    showChange();
  });
}

const wearerOf = (idAlias: string): string => Invoke.equipData.getDataByIdAlias(idAlias, true)?.toHeroIdAlias ?? '';

/** The combat of the unit that wears the piece; 0 while it is free. */
export function combatChangeHandle(idAlias: string): number {
  return combatOf(wearerOf(idAlias));
}
