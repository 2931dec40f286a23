/*
 * Lets reward icons fly from a beaten monster to the place where they are collected. The event
 * brings a world position, from which one icon for each entry of REWARDS sets out. An icon comes
 * from the pool of its item id or is built anew, and returns to that pool when its path ends.
 * Disabling empties the pools and destroys the icons still in flight.
 */
import { randomInt } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component, Node, NodePool, Sprite, type Vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { UIHelper } from '@/ui/UIHelper';

const PLOT_TIPS = 'public/prefabs/plotTipsPrefab';
/** What a beaten monster leaves. */
const REWARDS = [4, 2, 2];
/** In units per second. */
const SPEED = 1200;
/** Degrees in a second. */
const TURN = 360 / 0.8;

/** The rewards of the adventure's monsters, which fly to where they are collected. */
@component('adventureFly')
export class adventureFly extends Diza {
  private readonly pools = new Map<number, NodePool>();

  start(): void {
    Invoke.Event.on(EventKeyEnum.adventureFly, this.flyItem, this);
  }

  onDisable(): void {
    for (const pool of this.pools.values()) pool.clear();
    // Goes over a copy, since destroying an icon changes the list of children.
    for (const icon of [...this.$ui._flying.children]) icon.destroy();
  }

  private flyItem(from: Vec3): void {
    if (!Invoke.Loader.isOpenPrefab(PLOT_TIPS)) UIHelper.playAudioById(musicType.ui_idle_mon_reward);
    // The result is used inside `_flying` and measured against `_flyDest`, so both must share this
    // node's coordinates.
    const start = this.node.toLocal(from);
    for (const id of REWARDS) this.fly(this.createIcon(id), start, id);
  }

  private createIcon(id: number): Node {
    const used = this.pools.get(id)?.get();
    if (used) return used;
    const icon = new Node(String(id));
    const img = Invoke.Config.getRowAttr('item', 'id', id, 'img', true) ?? '';
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${img}`, icon.addComponent(Sprite));
    return icon;
  }

  /** Up, down on the ground, and from there to the chest. */
  private fly(icon: Node, start: Vec3, id: number): void {
    const { x, y } = this.$ui._flyDest.position;
    const [top, height] = [start.x + randomInt(-80, 80), start.y + randomInt(20, 80)];
    const seconds = Math.hypot(x - start.x, y - start.y) / SPEED;
    // The spin starts 0.3 seconds late and ends with the path, at 0.5 + seconds. Over a distance
    // of 1200, seconds is 1 and turning 1.2, which makes 540 degrees.
    const turning = 0.2 + seconds;
    this.$ui._flying.addChild(icon);
    // A pooled icon still has the place, angle and scale of its last flight.
    icon.position = start;
    icon.angle = 0;
    icon.setScale(0.4, 0.4, 1);
    tween(icon)
      .delay(0.3)
      .to(turning, { angle: TURN * turning })
      .start();
    tween(icon)
      .to(0.2, { x: top, y: height, scale: 0.7 })
      .to(0.1, { y: height - 20, scale: 0.4 })
      .to(0.1, { y: height - 10 })
      .to(0.1, { y: height - 20 })
      .to(seconds, { x, y, scale: 0.2 }, 'backIn')
      .call(() => this.putIcon(icon, id))
      .start();
  }

  private putIcon(icon: Node, id: number): void {
    const pool = this.pools.get(id) ?? new NodePool();
    this.pools.set(id, pool);
    pool.put(icon);
  }
}
