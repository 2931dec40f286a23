/*
 * Shows a boss's hit points as a stack of bars with only two sprites. At the start the boss and
 * its number of bars are looked up; if either is missing, the bars stay hidden and no events are
 * listened to. Otherwise the present values are drawn first, and after that every change comes in
 * by event.
 */
import type { BattleHeroData } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { bossOf } from '@/battle/views/unitTables';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type SpriteFrame } from '@/engine';
import { BossWidget, slideBar } from './BossWidget';
import { showMonster } from './monsterSigns';

/** How a boss's hit points fill its stacked bars. */
export interface StackedHp {
  /** Those that are left, with the top one. */
  count: number;
  /** How full the top one is. */
  share: number;
}

/**
 * With 2500 of 3000 in 3 bars, `filled` is 2.5, so 3 bars are left and the top one is half full.
 * At exactly 2000 it is 2 with a full one, not 3 with an empty one. Multiplying first keeps full
 * hit points exact; a rounded size of one bar could lift the count to 4.
 */
export function stackedHp(hp: number, hpMax: number, bars: number): StackedHp {
  const filled = (hp * bars) / hpMax;
  const count = Math.ceil(filled);
  return { count, share: count && filled - count + 1 };
}

/** The hit points of a boss as bars one behind the other, in two colours by turns. */
@component('battleBossHp')
export class battleBossHp extends BossWidget {
  private heroData: BattleHeroData | null = null;
  private hp_pow = 1;
  private _spriteFrameOdd: SpriteFrame | null = null;
  private _spriteFrameEven: SpriteFrame | null = null;

  start(): void {
    super.start();
    this.initHeroData();
    this.updateBossAnger(1);
    this.$ui._nodeBossHP.active = this.heroData !== null;
    if (this.heroData) this.initBossHp(this.heroData);
  }

  private initHeroData(): void {
    const fight = BattleInfoMgr.getCurBattleData();
    const boss = fight && bossOf(fight);
    const bars = boss && Invoke.Config.getRowAttr('monster', 'bid', boss.heroId, 'hp_pow', true, true);
    if (!bars) return;
    this.heroData = boss;
    this.hp_pow = bars;
  }

  private initBossHp({ id, heroId }: BattleHeroData): void {
    // The two colours are taken from the sprites as they come, so this must happen before
    // `updateBossHp` exchanges them.
    this._spriteFrameOdd = this.$ui._bossHpBar.$Sprite.spriteFrame;
    this._spriteFrameEven = this.$ui._bossHpBarNext.$Sprite.spriteFrame;
    showMonster(this.$ui, heroId);
    const fight = BattleInfoMgr.getCurPlayBattleData();
    this.updateBossHp(fight?.getHeroSurplusHp(id) ?? 0);
    this.updateBossAnger((fight?.getRageById(id) ?? 0) / (fight?.getRageMaxById(id) || 1));
    Invoke.Event.on(EventKeyEnum.battle3d_bossHpChange, this.updateBossHp, this);
    Invoke.Event.on(EventKeyEnum.battle3d_bossRageChange, this.onEventBossRageChange, this);
  }

  private updateBossHp(hp: number): void {
    const { _hpCount, _bossHpBar, _bossHpBarNext } = this.$ui;
    const { count, share } = stackedHp(hp, this.heroData!.hpMax, this.hp_pow);
    // Index 0 is for even counts. At 3 the odd frame is on top of the even one, at 2 the reverse,
    // so the bar that was behind keeps its colour when it comes to the front.
    const frames = [this._spriteFrameEven, this._spriteFrameOdd];
    _hpCount.$Label.string = `x${count}`;
    _bossHpBar.$Sprite.spriteFrame = frames[count % 2];
    _bossHpBarNext.$Sprite.spriteFrame = frames[(count + 1) % 2];
    _bossHpBarNext.active = count >= 2;
    slideBar(_bossHpBar, share);
  }
}
