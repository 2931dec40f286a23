/*
 * Shows damage as a bar that runs through reward tiers, beside the boss's sign and the reward won
 * so far. The map id decides the source: the treasure hall reads its own tables, other places find
 * their tiers by type and floor. Both leave their tiers in one list, from which `showDamage`
 * draws, once at the start and again on each damage event.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { type MapIdInfo, parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { BossWidget, slideBar } from './BossWidget';
import { tierProgress } from './bossDamage';
import { leaderOf, showMonster } from './monsterSigns';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleBossHurt: battleBossHurt;
  }
}

/**
 * Merges these tables into the typed config, which is how the lookups below know their columns. It
 * has no effect at run time.
 */
declare module '@/core/tables' {
  interface Tables {
    fb_worldboss_lev: WorldBossRow;
    fb_world_damage: WorldDamageRow;
    fb_world_damage2: WorldDamageRow;
    fb_ownboss_lev: OwnBossRow;
    fb_ownboss_damage: OwnBossDamageRow;
  }
}

/** A feature adds the columns that it reads. */
export interface WorldBossRow {
  type: number;
  floor: number;
  /** The groups of the damage tiers. */
  damage_reward1: number;
  damage_reward2: number;
  /** The enemies, a group of table `npc`. */
  unit_id: number;
}
/** A reward for that much damage. */
export interface WorldDamageRow {
  id: number;
  group: number;
  /**
   * The whole damage at which the tier ends, not the step from the one before.
   */
  hurt: number;
  /** The fortress's, and the campaign's. */
  show_items: readonly ItemAmount[];
  reward: readonly ItemAmount[];
}
export interface OwnBossRow {
  boss_type: number;
  boss_id: number;
}
export interface OwnBossDamageRow {
  id: number;
  hurt: number;
  reward: readonly ItemAmount[];
}

/**
 * What the rows of both damage tables have in common, so that one list can hold either.
 */
interface Tier {
  hurt: number;
  reward?: readonly ItemAmount[];
}

const REAL_BOSS = 2;
const COIN = 3;

/** The damage done to the boss of a campaign or a treasure hall so far, on its way to the next reward. */
@component('battleBossHurt')
export class battleBossHurt extends BossWidget {
  /**
   * Must ascend by `hurt`: the tiers are counted, then read by index, and the last one is taken
   * for the highest. Nothing here sorts the rows.
   */
  private hurtRowArr: readonly Tier[] = [];
  private _count = 0;
  private isTreasure = false;

  start(): void {
    super.start();
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    if (place) this.initData(place);
    this.updateBossAnger(0);
    Invoke.Event.on(EventKeyEnum.battle3d_bossRageChange, this.onEventBossRageChange, this);
    Invoke.Event.on(EventKeyEnum.battle_damage_pve_fortress, this.showDamage, this);
  }

  private initData({ battleScene, pveInfo }: MapIdInfo): void {
    this.isTreasure = battleScene === BATTLE_SCENE.TREASUREHALL_REAL;
    if (this.isTreasure) this.initTreasure();
    else {
      const { pveSubType = 0, pveFloor = 0 } = pveInfo ?? {};
      const where = { key: 'type', value: pveSubType, key2: 'floor', value2: pveFloor, isAllowRowNull: true } as const;
      // Without such a level the group falls back to 0; if that has no rows either, the list stays
      // empty and no progress is drawn.
      const level = Invoke.Config.getRow('fb_worldboss_lev', where)?.getInfo();
      const rows = Invoke.Config.get('fb_world_damage')?.getRowsFromColName('group', level?.damage_reward1 ?? 0) ?? [];
      this.hurtRowArr = rows.map((row) => row.getInfo());
      showMonster(this.$ui, leaderOf(level?.unit_id ?? 0));
    }
    this.showDamage();
  }

  private initTreasure(): void {
    const tiers: Tier[] = [];
    Invoke.Config.forEachTable('fb_ownboss_damage', (row) => tiers.push(row.getInfo()));
    this.hurtRowArr = tiers;
    showMonster(this.$ui, Invoke.Config.getRowAttr('fb_ownboss_lev', 'boss_type', REAL_BOSS, 'boss_id') ?? 0);
    // One icon serves for all tiers, that of the first tier's first reward. Later only the number
    // beside it changes, so the tiers should give the same item.
    const img = Invoke.Config.getRowAttr('item', 'id', tiers[0]?.reward?.[0]?.id ?? COIN, 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${img}`, this.$ui._rewardIcon.$Sprite);
  }

  private showDamage(): void {
    const limits = this.hurtRowArr.map(({ hurt }) => hurt);
    // An empty list has no last tier to measure against or to write on the label.
    if (limits.length === 0) return;
    const damage = this._initHurtNum;
    const { tier, share, reached } = tierProgress(limits, damage);
    const isFull = reached === limits.length;
    // With tiers at 1000, 3000 and 6000, damage of 2000 shows x2, 2000/3000 and a half full bar;
    // 9000 shows MAX and 6000/6000.
    this.$ui._hpCount.$Label.string = isFull ? 'MAX' : `x${tier + 1}`;
    this.$ui._labHpProgross.$Label.string = `${Math.min(damage, limits.at(-1)!)}/${limits[tier]}`;
    slideBar(this.$ui._bossHpBar, share);
    // The treasure hall shows the amount that the highest reached tier gives, the others how many
    // tiers are reached. Before the first tier the index is -1, which finds nothing and gives 0.
    const won = this.isTreasure ? (this.hurtRowArr[reached - 1]?.reward?.[0]?.num ?? 0) : reached;
    if (won === 0 || won === this._count) return;
    this._count = won;
    this.$ui._labRewardNum.$Label.string = `x${won}`;
  }
}
