import { component, type Node, type NodeTouchEvent, Skeleton, TouchType, type Vec3 } from '@/engine';

/** A figure that the player drags onto one of the targets; dropped elsewhere it goes back. */
@component('DragBar')
export class DragBar extends Skeleton {
  /** Without any it stays where it is dropped. */
  targetOfDragList: readonly Node[] = [];
  private startPosition: Vec3 | null = null;

  start(): void {
    this.startPosition = this.node.position;
  }

  onEnable(): void {
    super.onEnable();
    this.node.on(TouchType.Move, this.follow, this);
    this.node.on(TouchType.End, this.drop, this);
    this.node.on(TouchType.Cancel, this.drop, this);
  }

  onDisable(): void {
    super.onDisable();
    this.node.targetOff(this);
  }

  private follow({ touch }: NodeTouchEvent): void {
    const { x, y } = this.node.parent!.toLocal(touch.location);
    this.node.setPosition(x, y);
  }

  private drop({ touch, simulated }: NodeTouchEvent): void {
    if (simulated || this.targetOfDragList.length === 0 || !this.startPosition) return;
    const isHit = this.targetOfDragList.some((target) => target.isValid && target.transform?.contains(touch.location));
    if (!isHit) this.node.position = this.startPosition;
  }
}
