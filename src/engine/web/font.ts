import fontSheet from '@fontsource-variable/noto-sans-sc/index.css?url';
import { inTime } from '../assets/download';
import { inTurn, Need } from '../assets/turns';
import { engine } from '../core/engine';
import type { Frame } from '../render/frame';

/** Until a lost part of the font is asked for again. */
const RETRY_MS = 5000;
/** How long other files wait for one. */
const PATIENCE_MS = 30_000;

/** The font arrives in parts, each when the first text needs it; texts are then measured and drawn again. */
export function followFont(frame: Frame): void {
  const arrived: FontFace[] = [];
  const arrive = (part: FontFace): void => {
    if (arrived.push(part) === 1) engine.nextFrame(() => frame.relayTexts(lettersOf(arrived.splice(0))));
  };
  const lost = new Set<string>();
  const lose = ({ unicodeRange }: FontFace): void => {
    if (lost.size === 0) setTimeout(retry, RETRY_MS);
    lost.add(unicodeRange);
  };
  const retry = (): void => {
    askAgain(lost);
    lost.clear();
    follow();
  };
  // Browsers may forget a part that nobody holds, together with whoever waits for it.
  let followed = new Set<FontFace>();
  const follow = (): void => {
    const parts = new Set(document.fonts);
    for (const part of parts) {
      if (followed.has(part)) continue;
      // Older Safaris have no event for it.
      part.loaded.then(arrive, () => lose(part));
    }
    followed = parts;
  };
  addSheet(fontSheet, () => {
    frame.relayTexts();
    follow();
  });
}

function addSheet(href: string, loaded: () => void): void {
  const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', href });
  link.onload = loaded;
  link.onerror = () => {
    link.remove();
    setTimeout(addSheet, RETRY_MS, href, loaded);
  };
  document.head.append(link);
}

/** Browsers ask once for each part of a font: those that got lost have to be named anew. */
function askAgain(lost: ReadonlySet<string>): void {
  for (const sheet of document.styleSheets) {
    for (const [i, rule] of [...sheet.cssRules].entries()) {
      if (!(rule instanceof CSSFontFaceRule) || !lost.has(rule.style.getPropertyValue('unicode-range'))) continue;
      sheet.deleteRule(i);
      sheet.insertRule(rule.cssText, i);
    }
  }
  for (const part of document.fonts) if (lost.has(part.unicodeRange)) part.load().catch(() => {});
}

/** Finds any letter of those parts of a font. */
function lettersOf(parts: readonly FontFace[]): RegExp {
  const ranges = parts.map(({ unicodeRange }) => unicodeRange.replace(/U\+/gi, '').split(/[,\s]+/));
  return new RegExp(
    `[${ranges
      .flat()
      .map((range) => range.replace(/[^-]+/g, '\\u{$&}'))
      .join('')}]`,
    'u',
  );
}

/** Fetches the parts of the font that no text has asked for yet: they would make one screen after the other flicker. */
export async function loadWholeFont(): Promise<void> {
  try {
    // The commonest letters stand last in the sheet.
    for (const part of [...document.fonts].reverse()) {
      if (part.status === 'unloaded') await inTurn(Need.later(), () => inTime(part.load(), PATIENCE_MS, part.family));
    }
  } catch {
    // The line is lost: the next login goes on with the rest.
  }
}
