import '@/core/i18nLabel';
import { EventManager } from '@/core/EventManager';
import { CountDrawing } from '@/core/followCounts';
import { Component, component, engine, type Node, NodeEvent, timers, type Vec2, Widget } from '@/engine';
import { tween } from '@/engine/tween';
import { bindComponent } from './bindComponent';
import { notchInset } from './ClearOfNotch';
import './DizaE';

declare module '@/engine/core/node' {
  interface Node {
    /** On a screen that covers everything beneath it. */
    TopFullScreen?: boolean;
    /** On a cell of a recycled list. */
    isScrollViewECell?: boolean;
  }
}

interface OpenAnimation {
  cb?: () => void;
  /** The scale that it grows from. */
  scale?: number;
  duration?: number;
}

interface CloseAnimation {
  cb?: () => void;
  duration?: number;
  /** Where the dialog flies to, usually the button that opened it. */
  nodeDest?: Node | null;
  /** How far that button then swells for a moment. */
  destAnimScale?: number;
}

/**
 * The base of every screen, dialog and list item: `$ui` holds the nodes below it whose names begin with "_",
 * and methods named after them hear their touches.
 *
 *     @component('noticePrefab')
 *     class noticePrefab extends Diza {
 *       start() { this.$ui._lblTitle.$Label.string = 'News'; }
 *       _onBtnCloseTouchEnd() { this.node.destroy(); }
 *     }
 *
 * App events registered with the component as target end with its node. What it draws in `updateUI` follows the counts of
 * items that it shows.
 */
@component('Diza')
export class Diza extends Component {
  /** Buttons that open dialogs, by a key that both know. */
  static readonly openDlgBtnMap = new Map<string, Node[]>();

  /** Logs how long the binding takes. */
  debug = false;
  /** Keeps the whole component clear of the notch of very wide screens. */
  fitDigging = false;
  private waitId: number | null = null;
  private bound: Record<string, Node> | null = null;

  get is_start(): boolean {
    return this.isStarted;
  }

  /** The nodes by name; also ready on a component that was never active. */
  get $ui(): Record<string, Node> {
    this.bound ?? this.bindHammer();
    return this.bound!;
  }

  /** The wait entry that was opened while this screen loaded. */
  setWaitId(id: number | null): void {
    this.waitId = id;
  }

  getWaitId(): number | null {
    return this.waitId;
  }

  __preload(): void {
    this.node.addComponent('DizaE');
    this.node.on(NodeEvent.Destroyed, () => {
      for (const events of [EventManager.Event, engine.events]) events.removeAll(this);
    });
    this.bindHammer();
    this.followItems();
    if (this.fitDigging) this.fitScreenDigging(this.node);
  }

  /** Has `updateUI` run again whenever the player has more or fewer of what it shows. */
  private followItems(): void {
    const screen = this as { updateUI?: (...args: unknown[]) => void };
    const { updateUI } = screen;
    if (!updateUI) return;
    const drawing = new CountDrawing(this.node);
    const redraw = () => screen.updateUI!();
    screen.updateUI = (...args) => drawing.draw(() => updateUI.apply(this, args), redraw);
  }

  getOptions(): { debug: boolean } {
    return { debug: this.debug };
  }

  bindHammer(): void {
    if (!this.bound) this.bound = bindComponent(this, this.getOptions());
  }

  /** The distance that keeps clear of the notch; 0 on screens without one. */
  fitScreenDiggingValue(): number {
    return notchInset();
  }

  fitScreenDigging(node: Node): void {
    this.keepClear(node, { left: true, right: true });
  }

  fitScreenDiggingRight(node: Node): void {
    this.keepClear(node, { right: true });
  }

  fitScreenDiggingLeft(node: Node): void {
    this.keepClear(node, { left: true });
  }

  /** Also when the device is turned later; a window without a notch leaves the node as it was. */
  private keepClear(node: Node, { left, right }: { left?: true; right?: true }): void {
    const own = { left: node.$Widget?.left ?? 0, right: node.$Widget?.right ?? 0 };
    let isFitted = false;
    const fit = (): void => {
      const inset = notchInset();
      if (!node.isValid || (!inset && !isFitted)) return;
      isFitted = true;
      const widget = node.$Widget ?? node.addComponent(Widget);
      if (left) widget.left = inset || own.left;
      if (right) widget.right = inset || own.right;
      if (left && right) widget.top = widget.bottom = 0;
    };
    fit();
    engine.events.on('resized', fit, this);
  }

  static addOpenDlgBtn(key: string, node: Node): void {
    const buttons = Diza.openDlgBtnMap.get(key) ?? [];
    if (!node?.isValid || buttons.includes(node)) return;
    Diza.openDlgBtnMap.set(key, [...buttons, node]);
    node.once(NodeEvent.Destroyed, () => Diza.removeOpenDlgBtn(key, node));
  }

  private static removeOpenDlgBtn(key: string, node: Node): void {
    const others = Diza.openDlgBtnMap.get(key)!.filter((button) => button !== node);
    if (others.length > 0) Diza.openDlgBtnMap.set(key, others);
    else Diza.openDlgBtnMap.delete(key);
  }

  /** The last of the key's buttons that can be seen, else the last one. */
  static getOpenDlgBtn(key: string): Node | undefined {
    const buttons = Diza.openDlgBtnMap.get(key) ?? [];
    return buttons.findLast((button) => button.activeInHierarchy) ?? buttons.at(-1);
  }

  playOpenAnim(node: Node | null | undefined, { cb, scale = 0.2, duration = 0.2 }: OpenAnimation = {}): void {
    if (!node) {
      cb?.();
      return;
    }
    node.setScale(scale, scale, scale);
    tween(node).to(duration, { scale: 1 }, 'sineIn').start();
    if (cb) this.afterwards(duration, cb);
  }

  /** Shrinks and fades the dialog, then destroys its screen. */
  playCloseAnim(
    node: Node | null | undefined,
    { cb, duration = 0.3, nodeDest, destAnimScale = 0 }: CloseAnimation = {},
  ): void {
    if (!node) {
      cb?.();
      return;
    }
    const destination = nodeDest?.isValid ? nodeDest : null;
    tween(node).to(duration, { scale: 0.2 }, 'fade').start();
    if (destination && node.parent) {
      const { x, y }: Vec2 = node.parent.toLocal(destination.worldPosition);
      tween(node).to(duration, { x, y }, 'fade').start();
    }
    const fade = this.node.$UIOpacity ?? this.node.addComponent('UIOpacity');
    tween(fade).to(duration, { opacity: 0 }).start();
    if (destination && destAnimScale) {
      const scale = destination.scaleX;
      tween(destination)
        .delay(duration)
        .to(0.1, { scale: scale * destAnimScale })
        .to(0.4, { scale })
        .start();
    }
    this.afterwards(duration, () => {
      cb?.();
      this.node.destroy();
    });
  }

  /** Also when the screen has been hidden meanwhile, but not once it is gone. */
  private afterwards(seconds: number, callback: () => void): void {
    timers.schedule(
      null,
      () => {
        if (this.node.isValid) callback();
      },
      seconds,
      1,
    );
  }
}
