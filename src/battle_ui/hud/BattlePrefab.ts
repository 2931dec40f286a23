import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/hero/gear/chipData';
import '@/hero/gear/equipData';
import type { AttrMap, WornPiece } from '@/hero/HeroRecord';
import '@/player/bag/itemIconPrefab';
import { Diza } from '@/ui/Diza';
import { openOrTell } from '@/ui/openScreen';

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

type Piece = { id: number };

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
  equipArr: readonly Piece[];
  chipArr: readonly Piece[];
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

const DETAILS = 'public/prefabs/userHeroInfo';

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
        ? asWorn(Object.values(own.wearEquipMap) as Piece[], Object.values(own.wearChipMap) as Piece[])
        : ownWorn(own);
      openOrTell(DETAILS, 'Canvas', { id, star, level, syncLevel, combat, attr, c_isTry, ...worn }, true);
    } else if (enemy) {
      const { heroId: id, star, level, combat, attr, c_isTry, equipArr, chipArr } = enemy;
      openOrTell(DETAILS, 'Canvas', { id, star, level, combat, attr, c_isTry, ...asWorn(equipArr, chipArr) }, true);
    }
  }
}

/** Places what came as lists: the tens of an equipment's id tell where it is worn. */
export const asWorn = (equipment: readonly Piece[], chips: readonly Piece[]) => ({
  wearEquipMap: equipment.map((piece) => ({ ...piece, pos: Math.floor((piece.id % 100) / 10) + 1 })),
  wearChipMap: chips.map((piece, pos) => ({ ...piece, pos })),
});

/** The player's own pieces as the stores have them. */
function ownWorn({ wearEquipMap, wearChipMap }: KeptUnit) {
  const full = (worn: Record<string, WornPiece>, store: { getDataByIdAlias(idAlias: string): object | null }) =>
    Object.fromEntries(
      Object.values(worn).map(({ idAlias, pos }) => [idAlias, { ...store.getDataByIdAlias(idAlias), pos }]),
    );
  return { wearEquipMap: full(wearEquipMap, Invoke.equipData), wearChipMap: full(wearChipMap, Invoke.chipData) };
}
