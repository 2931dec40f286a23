import type { SpriteFrame } from '../../assets/SpriteFrame';
import { hex } from '../../core/values';
import type { InlineImage, Span, TextLink, TextStyle, VerticalAlign } from './block';

const TAG = /<(\/?)([a-z]+)((?:=|\s)(?:"[^"]*"|'[^']*'|[^"'>])*?)?\s*\/?>/gi;
const ATTRIBUTE = /(^|[\s])?([\w-]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };

type Attributes = Record<string, string>;

interface Open {
  readonly tag: string;
  readonly style: TextStyle;
  readonly link?: TextLink;
}

/** `<color=#fff a=1>` has the attributes `value` and `a`. */
function attributes(text = ''): Attributes {
  const found: Attributes = {};
  for (const [, , name, double, single, bare] of text.matchAll(ATTRIBUTE)) {
    found[name.toLowerCase() || 'value'] = double ?? single ?? bare;
  }
  return found;
}

const plain = (text: string): string => text.replace(/&(\w+);/g, (whole, name: string) => ENTITIES[name] ?? whole);

const restyle: Record<string, (style: TextStyle, given: Attributes) => TextStyle> = {
  b: (style) => ({ ...style, bold: true }),
  i: (style) => ({ ...style, italic: true }),
  u: (style) => ({ ...style, underline: true }),
  color: (style, { value }) => ({ ...style, color: hex(value ?? '') }),
  size: (style, { value }) => ({ ...style, size: Number(value) || style.size }),
  outline: (style, { color = '#000000', width }) => ({
    ...style,
    outline: { color: hex(color), width: Number(width) || 1 },
  }),
  on: (style) => style,
};

function image(given: Attributes, frames: ReadonlyMap<string, SpriteFrame>): InlineImage {
  const frame = frames.get(given.src ?? '') ?? null;
  return {
    frame,
    width: Number(given.width) || frame?.width || 0,
    height: Number(given.height) || frame?.height || 0,
    align: given.align === 'top' || given.align === 'center' ? (given.align as VerticalAlign) : 'bottom',
    offset: Number(given.offset) || 0,
  };
}

const linkOf = (given: Attributes): TextLink | undefined =>
  given.click ? { handler: given.click, param: plain(given.param ?? '') } : undefined;

/**
 * Reads the tags `b`, `i`, `u`, `color=`, `size=`, `outline color= width=`, `on click= param=`, `br` and `img`, which has
 * `src width height align offset` and may be clicked too. Unknown attributes are ignored, unknown tags are text.
 */
export function readMarkup(text: string, base: TextStyle, frames: ReadonlyMap<string, SpriteFrame>): Span[] {
  const spans: Span[] = [];
  const open: Open[] = [{ tag: '', style: base }];
  let from = 0;
  const say = (words: string) => {
    if (!words) return;
    const { style, link } = open.at(-1)!;
    spans.push({ text: plain(words), style, link });
  };
  for (const match of text.matchAll(TAG)) {
    const [whole, closing, name, rest] = match;
    const tag = name.toLowerCase();
    if (!(tag in restyle) && tag !== 'br' && tag !== 'img') continue;
    say(text.slice(from, match.index));
    from = match.index + whole.length;
    const current = open.at(-1)!;
    if (closing) {
      const at = open.findLastIndex((one) => one.tag === tag);
      if (at > 0) open.splice(at, 1);
    } else if (tag === 'br') {
      say('\n');
    } else {
      const given = attributes(rest);
      const link = linkOf(given) ?? current.link;
      if (tag === 'img') spans.push({ text: '', style: current.style, link, image: image(given, frames) });
      else open.push({ tag, style: restyle[tag](current.style, given), link });
    }
  }
  say(text.slice(from));
  return spans;
}
