import { Component } from '../core/component';
import { fault } from '../core/fault';
import { component } from '../core/registry';

declare module '../core/node' {
  interface Node {
    readonly $WebView: WebView;
  }
}

/** How this platform shows the page of a view, over the view's node; the returned call takes it away. */
export type WebPages = (view: WebView) => () => void;

let showPage: WebPages = () => () => {};

export function provideWebPages(own: WebPages): void {
  showPage = own;
}

/**
 * A page of the web in the place of its node.
 *
 *     node.$WebView.url = 'https://…';
 */
@component('WebView')
export class WebView extends Component {
  static readonly settings = ['url'];

  private address = '';
  private end: (() => void) | null = null;

  /** The page's address; '' for none. */
  get url(): string {
    return this.address;
  }
  set url(address: string) {
    if (address === this.address) return;
    this.address = address;
    if (this.isRunning) this.show();
  }

  onEnable(): void {
    this.show();
  }

  onDisable(): void {
    this.hide();
  }

  private show(): void {
    this.hide();
    if (!this.address) return;
    // Addresses come from servers; one of another kind could run as a part of the game.
    if (/^https?:\/\//i.test(this.address)) this.end = showPage(this);
    else fault(`the web view "${this.node.name}"`, new Error(`"${this.address}" is no web address.`));
  }

  private hide(): void {
    this.end?.();
    this.end = null;
  }
}
