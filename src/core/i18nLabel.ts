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
 *     node.$i18nLabel.string = () => effects.map((key) => i18nMgr._getLabel(key)).join(', ');
 */
@component('i18nLabel')
export class i18nLabel extends Component implements Localized {
  static readonly once = true;
  static readonly settings = ['string', 'params', 'richColor'];

  private key: TextKey = '';
  private args: TextParams = [];
  private tint: Color | null = null;
  private shown = '';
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
    this.write();
  }

  /** The key, not the text that is shown for it. */
  get string(): string {
    return typeof this.key === 'function' ? this.key() : String(this.key ?? '');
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
    if (color) this.write();
  }

  /** The language has changed. A figure that was written in place of the text since stays. */
  _resetValue(): void {
    if (this.look?.string === this.shown) this.write();
  }

  private get look(): Label | RichText | null {
    return this.node.getComponent(RichText) ?? this.node.$Label;
  }

  private write(): void {
    const { look, tint } = this;
    const isRich = look instanceof RichText;
    const text = i18nMgr._getLabel(this.key, this.args, isRich);
    this.shown = isRich && tint ? `<color=${toHex(tint)}>${text}</color>` : text;
    this.shownIn = i18nMgr.getLanguage();
    if (look) look.string = this.shown;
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
