import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { type AdventureSlot, EnemyType, SlotType } from './adventureMap';
import { guildAdventureHelper } from './guildAdventureHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildAdventureMapItemPrefab: guildAdventureMapItemPrefab;
  }
}

export enum AdventureMapItemStatus {
  start,
  unusable,
  usable,
  end,
  unusable_big,
  usable_big,
  end_big,
  usable_boss,
  end_boss,
}
const S = AdventureMapItemStatus;

export const ART = 'mainScene/img/guildPrefab/guildAdventure/';
const EFFECTS = 'spine/uiSpine/';
const SIZE = 90;

const PICTURES: Record<AdventureMapItemStatus, string> = {
  [S.start]: 'img_cell_start',
  [S.unusable]: 'img_cell_unusable',
  [S.usable]: 'img_cell_usable',
  [S.end]: 'img_cell_end',
  [S.unusable_big]: 'img_cell_big_unusable',
  [S.usable_big]: 'img_cell_big_usable',
  [S.end_big]: 'img_cell_big_end',
  [S.usable_boss]: 'img_cell_boss_usable',
  [S.end_boss]: 'img_cell_boss_end',
};

/** By map; the others have none. */
const MAP_EFFECTS: Record<number, Partial<Record<AdventureMapItemStatus, string>>> = {
  1: {
    [S.start]: 'UI_0109_01yqjd_x_qd',
    [S.usable]: 'UI_0109_02yqjd_x_ktz',
    [S.end]: 'UI_0110_01yqjd_x_ytz',
    [S.usable_big]: 'UI_0109_03yqjd_d_ktz',
    [S.end_big]: 'UI_0110_02yqjd_d_ytz',
    [S.usable_boss]: 'UI_0109_04yqjd_tm_ktz',
    [S.end_boss]: 'UI_0110_03yqjd_tm_ytz',
  },
};

export const isBigEnemy = ({ enemy_type = EnemyType.ordinary }: AdventureSlot): boolean =>
  enemy_type >= EnemyType.elite;

export function statusOf({
  slotType,
  isOpen,
  default: isFirst,
  clear,
  enemy_type = EnemyType.ordinary,
}: AdventureSlot): AdventureMapItemStatus {
  if (slotType === SlotType.start) return S.start;
  const [unusable, usable, end] =
    enemy_type >= EnemyType.boss
      ? [S.unusable_big, S.usable_boss, S.end_boss]
      : enemy_type >= EnemyType.elite
        ? [S.unusable_big, S.usable_big, S.end_big]
        : [S.unusable, S.usable, S.end];
  if (clear === 1) return end;
  return isOpen || isFirst ? usable : unusable;
}

/** A slot on the adventure's map. */
@component('guildAdventureMapItemPrefab')
export class guildAdventureMapItemPrefab extends DizaView<AdventureSlot> {
  private effect = '';

  getData(): AdventureSlot | null | undefined {
    return this.data;
  }

  protected show(slot: AdventureSlot): void {
    const { _imgBox, _imgSign } = this.$ui;
    const status = statusOf(slot);
    const isBig = isBigEnemy(slot);
    const size = isBig ? 2 * SIZE : SIZE;
    this.node.transform!.setSize(size, size);
    _imgBox.transform!.setSize(size, size);
    _imgBox.y = size / 2;
    Invoke.Loader.loadSpriteFrame(`${ART}${PICTURES[status]}${slot.mapId}`, _imgBox.$Sprite);
    _imgSign.active = slot.isOpen && guildAdventureHelper.getIsSign(slot.keyId);
    _imgSign.y = size;
    this.playEffect(MAP_EFFECTS[slot.mapId]?.[status], isBig);
  }

  private playEffect(name: string | undefined, isBig: boolean): void {
    const { _spineEffect } = this.$ui;
    const scale = isBig ? 0.9 : 0.45;
    _spineEffect.setScale(scale, scale, 1);
    _spineEffect.y = isBig ? 100 : 50;
    const path = name && EFFECTS + name;
    if (!path || path === this.effect) return;
    this.effect = path;
    const { $Skeleton } = _spineEffect;
    Invoke.Loader.loadSpineSkeleton(path, $Skeleton);
    $Skeleton.timeScale = 1.2 - 0.4 * Math.random();
    $Skeleton.setAnimation(0, 'skill0', true);
  }
}
