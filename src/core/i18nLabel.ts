import { type Color, Component, component, Label, type Node, RichText, toHex } from '@/engine';
import { accessors } from '@/engine/core/registry';
import { i18nMgr, type Localized, type TextKey, type TextParams } from './i18nMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $i18nLabel: i18nLabel;
  }
}

export type { TextParams };

/**
 * Shows the text of a key on the node's label or rich text, and follows the player's language.
 *
 *     node.$i18nLabel.init('3_common8', [5, 10]);
 *     node.$i18nLabel.string = hero.name;   // plain texts pass through
 */
@component('i18nLabel')
export class i18nLabel extends Component implements Localized {
  static readonly once = true;
  static readonly settings = ['string', 'params', 'richColor'];

  private key: TextKey = '';
  private args: TextParams = [];
  private tint: Color | null = null;
  private shownIn = '';

  onLoad(): void {
    i18nMgr._addOrDelLabel(this, true);
    // The language may have changed between the making of the node and its first showing.
    if (this.shownIn && this.shownIn !== i18nMgr.getLanguage()) this._resetValue();
  }

  onDestroy(): void {
    i18nMgr._addOrDelLabel(this, false);
  }

  init(key: TextKey, params: TextParams = []): void {
    this.key = key;
    this.args = params;
    this._resetValue();
  }

  /** The key, not the text that is shown for it. */
  get string(): string {
    return String(this.key ?? '');
  }
  set string(key: TextKey) {
    this.init(key);
  }

  get params(): TextParams {
    return this.args;
  }
  set params(params: TextParams) {
    this.init(this.key, params);
  }

  /** The colour of a rich text where its tags give none. */
  get richColor(): Color | null {
    return this.tint;
  }
  set richColor(color: Color | null) {
    this.tint = color;
    if (color) this._resetValue();
  }

  _resetValue(): void {
    const rich = this.node.getComponent(RichText);
    const text = i18nMgr._getLabel(this.key, this.args, rich !== null);
    this.shownIn = i18nMgr.getLanguage();
    if (rich) rich.string = this.tint ? `<color=${toHex(this.tint)}>${text}</color>` : text;
    else if (this.node.$Label) this.node.$Label.string = text;
  }
}

// Nearly every text is set by key: a node with a text gets its localized label when that is first asked for.
Object.defineProperty(accessors, '$i18nLabel', {
  get(this: Node) {
    const present = this.getComponent(i18nLabel);
    if (present) return present;
    return this.getComponent(Label) || this.getComponent(RichText) ? this.addComponent(i18nLabel) : null;
  },
});
