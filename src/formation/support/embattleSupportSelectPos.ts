import { cloneNode, component, type Node, type NodeTouchEvent, type SpriteFrame, type Vec2 } from '@/engine';
import { DizaView } from '@/ui/DizaView';
import { reinforceBaseHelper } from '@/units/reinforce/reinforceBaseHelper';
import { showRobot } from '@/units/reinforce/showRobot';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { SUPPORT_REDS } from '../supportSlots';

/** How far a finger may stray before it takes the robot along. */
const STRAY = 5;

/** A support slot of the current queue, with its robot or null. Robots change places by dragging. */
@component('embattleSupportSelectPos')
export class embattleSupportSelectPos extends DizaView<number, { cbExchange(): void }> {
  /** What follows the finger, and where it was taken up. */
  private dragged: { copy: Node; from: number } | null = null;

  private emptyLook!: SpriteFrame | null;

  onLoad(): void {
    this.emptyLook = this.$ui._unlock.$Sprite.spriteFrame;
  }

  isUnlock(): boolean {
    return reinforceBaseHelper.isUnlockByEmpty(this.index + 1);
  }

  /** Empty slots are shown too. */
  updateUI(): void {
    if (this.isStarted) this.show(this.data ?? 0);
  }

  protected show(robotId: number): void {
    const { _nodeRed, _unlock, _lock } = this.$ui;
    _nodeRed.$Reminder.refreshReminder(SUPPORT_REDS[this.index]!);
    _unlock.active = this.isUnlock();
    _lock.active = !_unlock.active;
    if (_unlock.active) this.showOpen(robotId);
    else this.showLocked();
  }

  private showOpen(robotId: number): void {
    const { _pos, _head, _imgAdd, _unlock } = this.$ui;
    _pos.$Label.string = String(this.index + 1);
    _head.active = robotId > 0;
    _imgAdd.active = !_head.active;
    if (_head.active) showRobot(_head, _unlock, robotId);
    else _unlock.$Sprite.spriteFrame = this.emptyLook;
  }

  private showLocked(): void {
    const slot = this.index + 1;
    this.$ui._posLock.$Label.string = String(slot);
    this.$ui._labLock.$i18nLabel.init('reinforce_6', [reinforceBaseHelper.getStepUnlockEmpty(slot) ?? '']);
  }

  // ---- Dragging

  _onLayerTouchStart(): void {
    this.drop();
  }

  _onLayerTouchMove(_layer: Node, { touch }: NodeTouchEvent): void {
    if (!this.dragged && this.data && touch.distance > STRAY) this.takeUp();
    if (!this.dragged) return;
    const { copy, from } = this.dragged;
    const { parent } = copy;
    copy.y = from + parent!.toLocal(touch.location).y - parent!.toLocal(touch.start).y;
  }

  /** The copy lies over the list, whose rows cut off what leaves them. */
  private takeUp(): void {
    const { _head } = this.$ui;
    const copy = cloneNode(_head);
    this.list.addChild(copy);
    copy.worldPosition = _head.worldPosition;
    this.dragged = { copy, from: copy.y };
  }

  private get list(): Node {
    return this.node.parent!.parent!.parent!.parent!;
  }

  _onLayerTouchEnd(_layer: Node, { touch }: NodeTouchEvent): void {
    this.dropAt(touch.location);
  }

  _onLayerTouchCancel(_layer: Node, { touch, simulated }: NodeTouchEvent): void {
    if (!simulated) this.dropAt(touch.location);
  }

  private dropAt(point: Vec2): void {
    if (!this.dragged) return;
    this.drop();
    const slots = this.datas.map((_, i) => this.list.$ScrollViewE.getNodeItemByIndex(i));
    const index = slots.findIndex(
      (slot) => (slot?.getComponent(embattleSupportSelectPos)?.checkContainIndex(point) ?? -1) >= 0,
    );
    if (index < 0) return;
    const queueId = CurEmbattleMgr.getCurEmbattleQueueId();
    const exchanged = this.datas.with(this.index, this.datas[index]!).with(index, this.datas[this.index]!);
    CurEmbattleMgr.setCurBattleData_reinforceIdList(queueId, exchanged);
    this.other?.cbExchange();
  }

  private drop(): void {
    this.dragged?.copy.destroy();
    this.dragged = null;
  }

  /** Its index when it is open and has the point in it, otherwise -1. */
  checkContainIndex(point: Vec2): number {
    return this.isUnlock() && this.node.transform!.contains(point) ? this.index : -1;
  }
}
