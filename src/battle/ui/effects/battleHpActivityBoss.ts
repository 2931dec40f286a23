/*
 * Adds up the damage done to an activity's boss and shows it on a bar of reward tiers. Each hit
 * comes by event and passes through `onEventDamage` to `showDamage`; when the number of reached
 * tiers changes, a box starts from the place of the hit. It flies to the stack, where the others
 * move aside as it sets off. Without a known activity the node hides itself and listens to
 * nothing.
 */
import { ActivityHelper } from '@/activities/framework/ActivityHelper';
import { bossChallengeData } from '@/activities/general/bossChallenge/bossChallengeData';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeData, Prefab, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { BossWidget } from './BossWidget';
import { tierProgress } from './bossDamage';
import { damageTiers } from './damageTiers';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleHpActivityBoss: battleHpActivityBoss;
  }
}

/**
 * The bar's x when nothing is done. It moves right by `WIDTH` times the share: a third gives -643
 * + 143 = -500, a full tier -214.
 */
const EMPTY = -643;
const WIDTH = 429;
const BOXES = 3;
const BOX_STEP = 35;

/** The damage done to an activity's boss so far; every reward that it reaches flies into a stack of boxes. */
@component('battleHpActivityBoss')
export class battleHpActivityBoss extends BossWidget {
  /** The box that flies. */
  hurticon: NodeData | null = null;
  /**
   * The whole damages at which the tiers end, in ascending order.
   */
  private damageReward: readonly number[] = [];
  private _initHurtNum = 0;
  /**
   * How many tiers were reached when the last box set off; it keeps further hits within a tier
   * from sending another.
   */
  private _boxCount = 0;

  start(): void {
    super.start();
    const activityId = this.findActivity();
    if (!activityId) {
      this.node.active = false;
      return;
    }
    this.damageReward = damageTiers(activityId).map(({ damage }) => damage);
    this.$ui._hurt.$Label.string = `0/${this.damageReward[0] ?? 0}`;
    const picture = bossChallengeData.getConfig(activityId, 'picture');
    const head = Invoke.Config.getRowAttr('monster', 'bid', picture, 'head', true, true);
    if (head) Invoke.Loader.loadSpriteFrame(`$bundleBattle/bossHPHead/${head}`, this.$ui._head.$Sprite);
    Invoke.Event.on(EventKeyEnum.battle_damage_activity_boss, this.onEventDamage, this);
  }

  /**
   * Gives 0 when the map names no activity or the activity isn't known; both are logged, and
   * `start` takes 0 as the sign to hide.
   */
  private findActivity(): number {
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    const info = place?.activityBossInfo ?? place?.activityKillBoss;
    if (!info) logger.error(this, 'battleHpActivityBoss: activityBossInfo is null');
    else if (ActivityHelper.getActivityInfoById(info.activityId)) return info.activityId;
    else logger.error(this, 'battleHpActivityBoss: activityInfo is null');
    return 0;
  }

  private onEventDamage(amount: number, hitAt: Vec2): void {
    if (this.damageReward.length === 0) return;
    // The sum keeps its fractions and is rounded down only for showing. Two hits of 0.6 show 1;
    // rounded one by one they would show 0.
    this._initHurtNum += Math.abs(amount);
    this.showDamage(Math.floor(this._initHurtNum), this.node.toLocal(hitAt));
  }

  private showDamage(damage: number, from: Vec2): void {
    const limits = this.damageReward;
    // `true` keeps a tier that is just reached on show: with tiers at 1000 and 3000, damage of
    // 1000 gives a full bar and 1000/1000 but already counts as one reached.
    const { tier, share, reached } = tierProgress(limits, damage, true);
    const { _hurtCount, _hurt, _bar } = this.$ui;
    // MAX stands here from the moment the last tier is being filled, not only when it is reached.
    _hurtCount.$Label.string = tier === limits.length - 1 ? 'MAX' : `x${tier + 1}`;
    _hurt.$Label.string = `${damage}/${limits[tier]}`;
    _bar.x = EMPTY + WIDTH * share;
    if (reached === 0 || reached === this._boxCount) return;
    this._boxCount = reached;
    // A hit that passes two tiers at once sends a single box; the label counts both.
    this.runBoxAction(from);
  }

  private runBoxAction(from: Vec2): void {
    // `hurticon` must be set before the first tier is reached.
    const box = Prefab.within(this.hurticon!).instantiate();
    this.node.addChild(box);
    box.position = from;
    const { _boxLayer } = this.$ui;
    // The box is a child of this node while it flies, so the goal is turned into this node's
    // coordinates.
    const to = this.node.toLocal(_boxLayer.worldPosition);
    tween(box)
      .delay(1)
      .call(() => this.makeRoom())
      .to(0.5, { position: to, scale: 0.8 }, 'cubicIn')
      .call(() => this.land(box))
      .start();
  }

  /** The oldest box goes when there are too many. */
  private makeRoom(): void {
    const boxes = [...this.$ui._boxLayer.children];
    for (const box of boxes) {
      tween(box).by(0.5, { x: -BOX_STEP }).start();
    }
    // `land` puts new boxes at index 0, so the last child is the one that has lain longest.
    const oldest = boxes.at(-1);
    // With three on the stack the oldest fades during the 0.5 seconds of the flight, so there are
    // three again after the landing.
    if (boxes.length < BOXES || !oldest) return;
    tween(oldest)
      .to(0.5, { opacity: 0 })
      .call(() => oldest.destroy())
      .start();
  }

  private land(box: Node): void {
    box.setParent(this.$ui._boxLayer);
    // Positions count from the parent: 0, 0 in the layer is the spot to which the box has just
    // flown.
    box.setPosition(0, 0);
    box.siblingIndex = 0;
    // Read at the landing, so it may already include a box that is still in the air.
    this.$ui._boxs.$Label.string = `x${this._boxCount}`;
  }
}
