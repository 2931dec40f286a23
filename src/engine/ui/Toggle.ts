import { Component } from '../core/component';
import type { Node } from '../core/node';
import { component } from '../core/registry';
import { type NodeTouchEvent, TouchCapture } from '../input/event';
import { callNamed } from './handler';
import { ToggleGroup } from './ToggleGroup';

declare module '../core/node' {
  interface Node {
    readonly $Toggle: Toggle;
  }
}

/** Told on the toggle's node, with the toggle, when a touch has flipped it. */
export const TOGGLED = 'toggled';

/**
 * A check box or tab, which a tap flips.
 *
 *     <node name="_skip" width={40} height={40}>
 *       <Toggle checkMark={ref('mark')} />
 *       <node name="mark"><Sprite … /></node>
 *     </node>
 *
 * Touch listeners still see the state from before the tap. Below a `ToggleGroup`, checking one unchecks the others.
 */
@component('Toggle')
export class Toggle extends Component {
  static readonly once = true;
  static readonly settings = ['interactable', 'isChecked', 'checkMark', 'uncheckMark', 'onToggle'];

  /** A locked toggle doesn't flip, but its listeners are called. */
  interactable = true;
  /** The method to call with this toggle after a touch has flipped it, on a component here or above. */
  onToggle = '';
  private checked = false;
  private mark: Node | null = null;
  private emptyMark: Node | null = null;

  get isChecked(): boolean {
    return this.checked;
  }
  set isChecked(on: boolean) {
    if (on === this.checked) return;
    this.checked = on;
    this.show();
    if (on) for (const other of this.rivals()) other.isChecked = false;
  }

  /** Shown while checked. */
  get checkMark(): Node | null {
    return this.mark;
  }
  set checkMark(node: Node | null) {
    this.mark = node;
    this.show();
  }

  /** Shown while not checked. */
  get uncheckMark(): Node | null {
    return this.emptyMark;
  }
  set uncheckMark(node: Node | null) {
    this.emptyMark = node;
    this.show();
  }

  onEnable(): void {
    this.node.on(TouchCapture.End, this.tapped, this);
  }

  onDisable(): void {
    this.node.off(TouchCapture.End, this.tapped, this);
  }

  private tapped(event: NodeTouchEvent): void {
    const before = this.checked;
    event.afterwards(() => this.flip(before));
  }

  /** One tap is one flip, even if a listener has set the new state already. */
  private flip(before: boolean): void {
    if (!this.isValid || !this.interactable || this.node.$Button?.interactable === false) return;
    const group = this.group();
    if (before && group && !group.allowNone) return;
    this.isChecked = !before;
    this.node.emit(TOGGLED, this);
    callNamed(this.node, this.onToggle, this);
  }

  private show(): void {
    if (this.mark) this.mark.active = this.checked;
    if (this.emptyMark) this.emptyMark.active = !this.checked;
  }

  private group(): ToggleGroup | null {
    for (let node = this.node.parent; node; node = node.parent) {
      const group = node.getComponent(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  private rivals(): Toggle[] {
    const group = this.group();
    if (!group) return [];
    return group.node.getComponentsInChildren(Toggle).filter((other) => other !== this && other.group() === group);
  }
}
