import { component } from '@/engine';
import type { AttrMap, WornPiece } from '@/units/data/HeroRecord';
import type { ChipRecord } from '@/units/gear/chipData';
import type { EquipRecord } from '@/units/gear/equipData';
import { asWorn, ownGear } from '@/units/info/asWorn';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $BattlePrefab: BattlePrefab;
  }
}

export enum SlotType {
  own = 1,
  enemy = 2,
  empty = 3,
}

interface ShownUnit {
  star: number;
  level: number;
  combat: number;
  attr: AttrMap;
  c_isTry?: boolean;
}

/** An enemy with what it wears. */
export interface EnemyUnit extends ShownUnit {
  heroId: number;
  equipArr: readonly EquipRecord[];
  chipArr: readonly ChipRecord[];
}

/** An own unit as the mode keeps it. Those lent by friends bring what they wear. */
export interface KeptUnit extends ShownUnit {
  id: number;
  syncLevel: number;
  /** What is left of it, 0 to 1. */
  hpRate: number;
  isSupportHero?: boolean;
  wearEquipMap: Record<string, WornPiece>;
  wearChipMap: Record<string, WornPiece>;
}

/** What a mode remembers of its units from battle to battle. */
export interface UnitKeeper {
  getHeroInfoByIdAlias(idAlias: string, isShown?: boolean): KeptUnit | null;
  getEnemyHpRateById(heroId: number): number;
}

/**
 * A unit in a mode whose units don't recover between its battles; a tap shows its details. The mode says who keeps them:
 *
 *     node.$BattlePrefab.keeper = myStore;
 *     node.$BattlePrefab.setData(SlotType.own, hero.idAlias);
 */
@component('BattlePrefab')
export class BattlePrefab extends Diza {
  keeper: UnitKeeper | null = null;
  private type: SlotType | 0 = 0;
  private idAlias: string | EnemyUnit | null = null;

  setData(type: SlotType, idAlias: string | EnemyUnit | null = null): void {
    this.type = type;
    this.idAlias = idAlias;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private get own(): KeptUnit | null {
    const key = this.type === SlotType.own && typeof this.idAlias === 'string' ? this.idAlias : '';
    return (key && this.keeper?.getHeroInfoByIdAlias(key, true)) || null;
  }

  private get enemy(): EnemyUnit | null {
    return this.type === SlotType.enemy && typeof this.idAlias === 'object' ? this.idAlias : null;
  }

  private updateUI(): void {
    if (!this.type) return;
    const { _pic1, _pic2, _pic3, _itemIconPrefab, _progressbar, _imgTry } = this.$ui;
    const { own, enemy } = this;
    _pic1.active = this.type === SlotType.empty;
    _pic2.active = this.type === SlotType.enemy;
    _pic3.active = this.type === SlotType.own;
    _itemIconPrefab.active = _progressbar.active = Boolean(own ?? enemy);
    _imgTry.active = Boolean(own?.c_isTry);
    const { $itemIconPrefab: icon } = _itemIconPrefab;
    if (own) {
      icon.setData({ id: own.id, heroLevel: own.level, heroSyncLevel: own.syncLevel, fixedStar: own.star });
      _progressbar.$ProgressBar.progress = own.hpRate;
    } else if (enemy) {
      icon.setData({ id: enemy.heroId, fixedHeroLevel: enemy.level, fixedStar: enemy.star });
      _progressbar.$ProgressBar.progress = this.keeper?.getEnemyHpRateById(enemy.heroId) ?? 1;
    }
  }

  _onPicTouchEnd(): void {
    const { own, enemy } = this;
    if (own) {
      const { id, star, level, syncLevel, combat, attr, c_isTry, isSupportHero } = own;
      const worn = isSupportHero
        ? asWorn(listOf<EquipRecord>(own.wearEquipMap), listOf<ChipRecord>(own.wearChipMap))
        : ownGear(own);
      userHeroInfo.open({ id, star, level, syncLevel, combat, attr, c_isTry, ...worn });
    } else if (enemy) {
      const { heroId: id, star, level, combat, attr, c_isTry, equipArr, chipArr } = enemy;
      userHeroInfo.open({ id, star, level, combat, attr, c_isTry, ...asWorn(equipArr, chipArr) });
    }
  }
}

/** Lent units bring their gear itself instead of the keys of it. */
const listOf = <T>(gear: Record<string, WornPiece>): T[] => Object.values(gear) as unknown[] as T[];
