import { musicType } from '@/core/SoundsType';
import { cloneNode, type Node, type NodeTouchEvent, type SpriteFrame, type Vec2 } from '@/engine';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ScrollViewE } from '@/ui/list/ScrollViewE';
import { DizaView } from '@/ui/screens/DizaView';
import { UIHelper } from '@/ui/UIHelper';
import { reinforceBaseHelper } from './reinforceBaseHelper';
import { showRobot } from './showRobot';

/** How far a finger may stray before it takes the robot along. */
const STRAY = 5;

/**
 * The base of the slots in which robots support a team: each shows its robot, or null, and robots change places by
 * dragging. The kit has it as `RobotSlot`.
 */
export abstract class RobotSlot<Info> extends DizaView<number, Info> {
  /** What follows the finger, and where it was taken up. */
  private dragged: { copy: Node; from: number } | null = null;
  private emptyLook!: SpriteFrame | null;

  /** The red dot of the slot, and what it is counted by. */
  protected abstract readonly red: [type: ReminderProfessionType, param?: unknown];
  /** The robots of all slots after a drag. */
  protected abstract exchange(robots: (number | null)[]): void;
  /** A tap on the slot while it is open. */
  protected choose?(): void;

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
    _nodeRed.$Reminder.refreshReminder(...this.red);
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

  _onLayerTouchStart(layer: Node, { touch }: NodeTouchEvent): void {
    this.drop();
    // A list that followed the finger would bring another slot under it.
    if (this.data) touch.claim(layer);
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
    let { parent } = this.node;
    while (!parent!.getComponent(ScrollViewE)) parent = parent!.parent;
    return parent!;
  }

  _onLayerTouchEnd(_layer: Node, { touch }: NodeTouchEvent): void {
    if (this.dragged) this.dropAt(touch.location);
    else if (this.choose && this.isUnlock()) {
      // A claimed touch is a tap for nobody else, who could make its sound.
      UIHelper.playAudioById(musicType.btn_other);
      this.choose();
    }
  }

  _onLayerTouchCancel(_layer: Node, { touch, simulated }: NodeTouchEvent): void {
    if (this.dragged && !simulated) this.dropAt(touch.location);
  }

  private dropAt(point: Vec2): void {
    this.drop();
    const slots = this.datas.map((_, i) => this.list.$ScrollViewE.getNodeItemByIndex(i));
    const index = slots.findIndex((slot) => {
      return slot?.getComponent(RobotSlot)?.isUnlock() && slot.transform!.contains(point);
    });
    if (index < 0) return;
    this.exchange(this.datas.with(this.index, this.datas[index]).with(index, this.datas[this.index]));
  }

  private drop(): void {
    this.dragged?.copy.destroy();
    this.dragged = null;
  }
}
