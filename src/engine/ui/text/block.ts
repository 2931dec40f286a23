import type { SpriteFrame } from '../../assets/SpriteFrame';
import type { Color } from '../../core/values';
import { textWidth } from './ruler';

export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

export interface Outline {
  readonly color: Color;
  readonly width: number;
}

export interface Shadow {
  readonly color: Color;
  readonly x: number;
  readonly y: number;
  readonly blur: number;
}

export interface TextStyle {
  readonly size: number;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  /** Without a colour the text takes the one of its component. */
  readonly color?: Color;
  readonly outline?: Outline;
}

/** A picture within a text. */
export interface InlineImage {
  readonly frame: SpriteFrame | null;
  readonly width: number;
  readonly height: number;
  readonly align: VerticalAlign;
  /** Moves it up. */
  readonly offset: number;
}

/** What a click on a part of a text does. */
export interface TextLink {
  readonly handler: string;
  readonly param: string;
}

/** A stretch of text in one style, or one picture. */
export interface Span {
  readonly text: string;
  readonly style: TextStyle;
  readonly image?: InlineImage;
  readonly link?: TextLink;
}

/** Part of a line: `x` from the block's left edge. */
export interface Piece {
  span: Span;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  readonly pieces: Piece[];
  width: number;
  /** From the block's top edge. */
  top: number;
  height: number;
}

/** A text that has been divided into lines; ready to be drawn. */
export interface TextBlock {
  readonly lines: readonly Line[];
  readonly width: number;
  readonly height: number;
  /** A word was too long for a line, and goes on in the next. */
  readonly isCut: boolean;
}

// A line never begins with closing marks nor ends with opening ones.
const CLOSING = '，。！？、；：）》」』】〕…—”’,.!?;:)\\]}%';
const OPENING = '（《「『【〔“‘';
const CJK = '\\u2e80-\\u9fff\\uac00-\\ud7a3\\uf900-\\ufaff\\uff00-\\uffef';
const TOKENS = new RegExp(
  `\\n|[ \\t]+|[${OPENING}]*[${CJK}][${CLOSING}]*|[^\\s${CJK}${OPENING}]+[${CLOSING}]*|[^\\s]`,
  'gu',
);

const BEGINS_CLOSING = new RegExp(`^[${CLOSING}]`);

const CHINESE = new RegExp(`[${CJK}]`, 'u');

/** The font draws curly quotes as wide as a Chinese character, which tears other texts apart. */
const withNarrowQuotes = (text: string): string =>
  CHINESE.test(text) ? text : text.replace(/[‘’]/g, "'").replace(/[“”]/g, '"');

export interface BlockShape {
  readonly lineHeight: number;
  readonly align: HorizontalAlign;
  /** The block's width; without one it is as wide as its widest line. */
  readonly width?: number;
  /** Breaks lines at the width, between words and between Chinese characters. */
  readonly wrap?: boolean;
}

/** Divides spans into lines. Blanks count; only those at a break hang over the edge. */
export function layOut(spans: readonly Span[], { lineHeight, align, width: fixed, wrap }: BlockShape): TextBlock {
  const room = (wrap && fixed) || Number.POSITIVE_INFINITY;
  const lines: Line[] = [];
  let isCut = false;
  let line: Line;
  const begin = () => {
    line = { pieces: [], width: 0, top: 0, height: lineHeight };
    lines.push(line);
  };
  const put = (span: Span, text: string, width: number) => {
    const last = line.pieces.at(-1);
    if (last?.span === span && !span.image) {
      last.text += text;
      last.width += width;
    } else {
      line.pieces.push({ span, text, x: line.width, width });
    }
    line.width += width;
  };
  /** A closing mark in a style of its own takes the word before it along to the next line. */
  const beginWithWord = () => {
    const last = line.pieces.at(-1)!;
    const word = last.text.match(TOKENS)?.at(-1) ?? '';
    const isWholeLine = line.pieces.length === 1 && last.text === word;
    if (word.trim() === '' || isWholeLine) {
      begin();
      return;
    }
    const width = textWidth(word, last.span.style.size, last.span.style.bold);
    last.text = last.text.slice(0, -word.length);
    last.width -= width;
    line.width -= width;
    if (!last.text) line.pieces.pop();
    begin();
    put(last.span, word, width);
  };
  const fits = (width: number) => line.width === 0 || line.width + width <= room + 0.01;

  begin();
  for (const span of spans) {
    if (span.image) {
      if (!fits(span.image.width)) begin();
      put(span, '', span.image.width);
      line!.height = Math.max(line!.height, span.image.height);
      continue;
    }
    const { size, bold } = span.style;
    const words = withNarrowQuotes(span.text);
    if (room === Number.POSITIVE_INFINITY) {
      words.split('\n').forEach((text, index) => {
        if (index > 0) begin();
        if (text) put(span, text, textWidth(text, size, bold));
      });
      continue;
    }
    for (const token of words.match(TOKENS) ?? []) {
      if (token === '\n') {
        begin();
        continue;
      }
      const width = textWidth(token, size, bold);
      if (!fits(width)) {
        if (token.trim() === '') {
          put(span, token, Math.max(0, room - line!.width));
          continue;
        }
        if (BEGINS_CLOSING.test(token)) beginWithWord();
        else begin();
      }
      if (width <= room) {
        put(span, token, width);
        continue;
      }
      isCut = true;
      for (const letter of token) {
        const own = textWidth(letter, size, bold);
        if (!fits(own)) begin();
        put(span, letter, own);
      }
    }
  }
  return { ...stack(lines, align, fixed), isCut };
}

function stack(lines: Line[], align: HorizontalAlign, fixed?: number): Omit<TextBlock, 'isCut'> {
  let widest = 0;
  let height = 0;
  for (const line of lines) {
    line.top = height;
    height += line.height;
    widest = Math.max(widest, line.width);
  }
  const width = fixed ?? widest;
  const share = align === 'left' ? 0 : align === 'center' ? 0.5 : 1;
  if (share > 0) {
    for (const line of lines) for (const piece of line.pieces) piece.x += (width - line.width) * share;
  }
  return { lines, width, height };
}
