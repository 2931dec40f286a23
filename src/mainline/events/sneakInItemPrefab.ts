import { component } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $sneakInItemPrefab: sneakInItemPrefab;
  }
}

/** A cell of the field that the player sneaks across. */
@component('sneakInItemPrefab')
export class sneakInItemPrefab extends Diza {
  /** The player may tap it. */
  _isClick = false;
  _lightTw: Tween | null = null;
  _centerTw: Tween | null = null;

  /** Nobody stands here, and no edge is marked. */
  refreshUI(): void {
    for (const show of [this.showUp, this.showBottom, this.showLeft, this.showRight]) show.call(this, false);
    this.showCenter(false);
  }

  showLigntSp(isLit: boolean): void {
    const { _light, _gray } = this.$ui;
    _light.active = isLit;
    if (!isLit) return;
    _gray.active = false;
    this._lightTw?.stop();
    this._lightTw = tween(_light).to(1, { opacity: 180 }).to(0.7, { opacity: 255 }).forever().start();
  }

  _showLigntSp(): void {
    const { _light, _gray } = this.$ui;
    _light.active = !_light.active;
    if (!_light.active) _gray.active = true;
  }

  getLigntSp(): boolean {
    return this.$ui._light.active;
  }

  showCenter(isOn = true): void {
    const { _sp, _position } = this.$ui;
    _sp.active = _position.active = isOn;
    this._centerTw?.stop();
    // From where it rests, however high it was.
    _sp.y = _position.y;
    this._centerTw = isOn ? tween(_sp).by(1.4, { y: 15 }).by(1.1, { y: -15 }).forever().start() : null;
  }

  showSide(isOn = true): void {
    this._isClick = this.$ui._sp1.active = isOn;
  }

  getClick(): boolean {
    return this._isClick;
  }

  showUp(isOn = true): void {
    this.$ui._top.active = isOn;
  }

  showBottom(isOn = true): void {
    this.$ui._bottom.active = isOn;
  }

  showLeft(isOn = true): void {
    this.$ui._left.active = isOn;
  }

  showRight(isOn = true): void {
    this.$ui._right.active = isOn;
  }
}
