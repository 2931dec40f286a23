import { Invoke } from '@/core/services';
import { type Node, type NodeData, Prefab, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import type { DamageEvent } from '../../views/hero3dPfb';
import { BossWidget } from './BossWidget';
import { tierProgress } from './bossDamage';

const EMPTY = -643;
const WIDTH = 429;
const BOXES = 3;
const BOX_STEP = 35;
const LANDED = 0.8;

/**
 * The base of bars that fill with the damage done to a boss. Each reward that it reaches flies into a stack of boxes.
 * The kit has it as `BossTierBar`.
 */
export abstract class BossTiers extends BossWidget {
  /** The box that flies. */
  hurticon: NodeData | null = null;
  /** A tier that was just reached stays in view until there is more damage, and the last one counts as the end. */
  protected readonly staysFull: boolean = false;
  private limits: readonly number[] = [];
  private _boxCount = 0;

  protected follow(limits: readonly number[], event: DamageEvent): void {
    this.limits = limits;
    Invoke.Event.on(event, (_amount, hitAt) => this.showDamage(this.node.toLocal(hitAt!)), this);
    this.showDamage();
  }

  /** `from` is where a blow has landed; without one the bar shows how a battle that was left stands. */
  private showDamage(from?: Vec2): void {
    const { limits, _initHurtNum: damage } = this;
    if (limits.length === 0) return;
    const { tier, share, reached } = tierProgress(limits, damage, this.staysFull);
    const { _hurtCount, _hurt, _bar } = this.$ui;
    const isDone = this.staysFull ? tier === limits.length - 1 : reached === limits.length;
    _hurtCount.$Label.string = isDone ? 'MAX' : `x${tier + 1}`;
    _hurt.$Label.string = `${this.staysFull ? damage : Math.min(damage, limits.at(-1)!)}/${limits[tier]}`;
    _bar.x = EMPTY + WIDTH * share;
    if (reached === 0 || reached === this._boxCount) return;
    this._boxCount = reached;
    if (from) this.runBoxAction(from);
    else this.initBox(reached);
  }

  private addBox(parent: Node, at: Vec2): Node {
    const box = Prefab.within(this.hurticon!).instantiate();
    parent.addChild(box);
    box.position = at;
    return box;
  }

  private initBox(count: number): void {
    for (let i = 0; i < Math.min(count, BOXES); i++) {
      this.addBox(this.$ui._boxLayer, { x: -BOX_STEP * i, y: 0 }).scale = LANDED;
    }
    this.$ui._boxs.$Label.string = `x${count}`;
  }

  private runBoxAction(from: Vec2): void {
    const box = this.addBox(this.node, from);
    const { _boxLayer } = this.$ui;
    const to = this.node.toLocal(_boxLayer.worldPosition);
    tween(box)
      .delay(1)
      .call(() => this.makeRoom())
      .to(0.5, { position: to, scale: LANDED }, 'cubicIn')
      .call(() => this.land(box))
      .start();
  }

  /** The oldest box goes when there are too many. */
  private makeRoom(): void {
    const boxes = [...this.$ui._boxLayer.children];
    for (const box of boxes) {
      tween(box).by(0.5, { x: -BOX_STEP }).start();
    }
    const oldest = boxes.at(-1);
    if (boxes.length < BOXES || !oldest) return;
    tween(oldest)
      .to(0.5, { opacity: 0 })
      .call(() => oldest.destroy())
      .start();
  }

  private land(box: Node): void {
    box.setParent(this.$ui._boxLayer);
    box.setPosition(0, 0);
    box.siblingIndex = 0;
    this.$ui._boxs.$Label.string = `x${this._boxCount}`;
  }
}
