/*
 * Keeps a row of dot nodes in step with a page view. The page view's event and enabling this
 * component both lead to one method, which rebuilds the dots if the number of pages differs and
 * then sets their opacity by the current page.
 */
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Component } from '../core/component';
import { Node } from '../core/node';
import { component } from '../core/registry';
import { PAGES_CHANGED, type PageView } from './PageView';
import { Sprite } from './Sprite';
import { UITransform } from './UITransform';

declare module '../core/node' {
  interface Node {
    readonly $PageViewIndicator: PageViewIndicator;
  }
}

const OTHER_PAGE_OPACITY = 100;

/** A row of dots, one for each page of a page view; the current one stands out. */
@component('PageViewIndicator')
export class PageViewIndicator extends Component {
  static readonly once: boolean = true;
  static readonly settings: readonly string[] = ['pageView', 'spriteFrame', 'dotSize', 'spacing'];

  spriteFrame: SpriteFrame | null = null;
  dotSize = 12;
  /** Between two dots. */
  spacing = 12;
  protected dots: readonly Node[] = [];
  private watched: PageView | null = null;

  get pageView(): PageView | null {
    return this.watched;
  }
  set pageView(pageView: PageView | null) {
    // Without this the page view watched before would go on triggering counts here.
    this.watched?.node.off(PAGES_CHANGED, this.count, this);
    this.watched = pageView;
    pageView?.node.on(PAGES_CHANGED, this.count, this);
    // Until the component runs no dots are needed; `onEnable` catches up.
    if (this.isRunning) this.count();
  }

  onEnable(): void {
    this.count();
  }

  /** Marks the dot of the current page. */
  protected refresh(): void {
    const current = this.watched?.pageIndex;
    this.dots.forEach((dot, i) => {
      dot.opacity = i === current ? 255 : OTHER_PAGE_OPACITY;
    });
  }

  private count(): void {
    const pages = this.watched?.pageCount ?? 0;
    // A mere turn of the page keeps the dots, and with them the size, spacing and picture they
    // were made with.
    if (pages !== this.dots.length) {
      for (const dot of this.dots) dot.destroy();
      // Places are centred on 0: three pages give -1, 0 and 1, which at size 12 and spacing 12
      // become x -24, 0 and 24.
      this.dots = Array.from({ length: pages }, (_, i) => this.makeDot(i - (pages - 1) / 2));
    }
    this.refresh();
  }

  private makeDot(place: number): Node {
    const dot = new Node('dot');
    dot.addComponent(UITransform).setSize(this.dotSize, this.dotSize);
    dot.addComponent(Sprite).spriteFrame = this.spriteFrame;
    dot.x = place * (this.dotSize + this.spacing);
    this.node.addChild(dot);
    return dot;
  }
}
