import { clamp } from 'es-toolkit';
import { AppConst } from '@/core/AppConst';
import { Component, component, engine, type Node, view } from '@/engine';
import { MENU_BUTTON } from '@/net/bridges/WxHost';

type Side = 'left' | 'right';

/** How far the notch reaches into the window; very wide ones are thought to have one. */
export const notchInset = (): number =>
  Math.max(view.notch, view.height / view.width < 0.49 ? 40 + (10 * view.width) / 1280 : 0);

/** How far the host of a mini game lays its menu over a title bar; a bar has to be as wide as its screens are made for. */
const menuInset = (): number => (AppConst.isWxGame() ? clamp(view.width - 2 * notchInset() - 1280, 0, MENU_BUTTON) : 0);

/** What the nodes around one keep free at a side. */
function marginAround(node: Node, side: Side): number {
  let margin = 0;
  for (let at = node.parent; at; at = at.parent) margin += at.$Widget?.[side] ?? 0;
  return margin;
}

/**
 * Moves what stands at the sides of the window out of the notch, by the margins of the `Widget` beside it:
 *
 *     <node name="tools"><Widget right={16} /> {part(ClearOfNotch)} …</node>
 */
@component('ClearOfNotch')
export class ClearOfNotch extends Component {
  static readonly once = true;

  isTitleBar = false;
  /** What it has added to the margins. */
  private readonly added: Record<Side, number> = { left: 0, right: 0 };

  /** Panels that slide in start from their place. */
  onLoad(): void {
    this.fit();
  }

  /** By now the screen may have fitted what lies around. */
  start(): void {
    this.follow();
  }

  onEnable(): void {
    if (this.isStarted) this.follow();
  }

  onDisable(): void {
    engine.events.removeAll(this);
  }

  private follow(): void {
    this.fit();
    engine.events.on('resized', this.fit, this);
  }

  private fit(): void {
    const { $Widget } = this.node;
    for (const side of ['left', 'right'] as const) {
      const margin = $Widget[side];
      if (margin === null) continue;
      const menu = this.isTitleBar && side === 'right' ? menuInset() : 0;
      const inset = Math.max(0, notchInset() - marginAround(this.node, side)) + menu;
      $Widget[side] = margin + inset - this.added[side];
      this.added[side] = inset;
    }
  }
}
