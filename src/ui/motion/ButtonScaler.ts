import { Component, component, TouchType } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

/** Shrinks its node while it is pressed; every button of the kit has one. */
@component('ButtonScaler')
export class ButtonScaler extends Component {
  static readonly once = true;
  static readonly settings = ['pressedScale', 'transDuration'];

  pressedScale = 0.95;
  transDuration = 0.1;
  private rest = { x: 1, y: 1, z: 1 };

  onLoad(): void {
    this.rest = this.node.scale;
  }

  start(): void {
    const { Start, End, Cancel } = TouchType;
    this.node.on(Start, this.press, this);
    for (const type of [End, Cancel]) this.node.on(type, this.release, this);
  }

  setData({ scale }: { scale?: number; type?: string; stop?: boolean } = {}): void {
    if (scale) this.pressedScale = scale;
  }

  private press(): void {
    this.scaleTo(this.pressedScale);
  }

  private release(): void {
    this.scaleTo(1);
  }

  /** In parts of the size at rest, so that small and mirrored nodes shrink too. */
  private scaleTo(part: number): void {
    const { x, y, z } = this.rest;
    stopTweens(this.node);
    tween(this.node)
      .to(this.transDuration, { scale: { x: x * part, y: y * part, z: z * part } })
      .start();
  }
}
