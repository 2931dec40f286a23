import { type Color, component, hex, RichText, toHex } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $KVRichText: KVRichText;
  }
}

const BOLD = '<b defbold=1>';
const COLOR_END = ' defcolor=1>';

/** The marked tags around a text, which tell them from the text's own. */
const COLOR = /<color=#.+ defcolor=1>/s;

const withoutLast = (text: string, tag: string): string => {
  const at = text.lastIndexOf(tag);
  return at < 0 ? text : text.slice(0, at) + text.slice(at + tag.length);
};
const withoutBold = (text: string): string => withoutLast(text.replace(BOLD, ''), '</b>');

/**
 * A rich text with a colour and weight of its own where the tags give none. Its text reads as it was set.
 *
 *     node.$KVRichText.string = 'Deals <color=#ff4040>50%</color> more damage';
 */
@component('KVRichText')
export class KVRichText extends RichText {
  static readonly settings = [...RichText.settings, 'c', 'B'];

  private readonly _KVDefaultColor = hex('#2a2926');
  private _isKVDefaultBold = true;

  /** The colour. */
  get c(): Color {
    return { ...this._KVDefaultColor };
  }
  set c(color: Color) {
    this.restyle(() => Object.assign(this._KVDefaultColor, color, { a: 255 }));
  }

  /** Whether it is bold. */
  get B(): boolean {
    return this._isKVDefaultBold;
  }
  set B(bold: boolean) {
    this.restyle(() => {
      this._isKVDefaultBold = bold;
    });
  }

  get string(): string {
    let text = super.string;
    if (text.includes(COLOR_END)) text = withoutLast(text.replace(COLOR, ''), '</color>');
    return text.includes(BOLD) ? withoutBold(text) : text;
  }
  set string(text: string) {
    let shown = `${text ?? ''}`;
    if (!shown.includes(COLOR_END)) shown = `<color=${toHex(this._KVDefaultColor)}${COLOR_END}${shown}</color>`;
    if (this._isKVDefaultBold !== shown.includes(BOLD))
      shown = this._isKVDefaultBold ? `${BOLD}${shown}</b>` : withoutBold(shown);
    super.string = shown;
  }
  /** What stands around the text is made anew. */
  private restyle(change: () => void): void {
    const { string } = this;
    change();
    this.string = string;
  }
}
