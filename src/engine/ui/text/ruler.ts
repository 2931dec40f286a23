/** Measures text; the page has a better one than the estimate that serves without a screen. */
export interface Ruler {
  /** The width of a text in one line at font size 1. */
  width(text: string, bold: boolean): number;
}

const WIDE =
  /[\u1100-\u115f\u2014\u2018-\u201d\u2026\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60\uffe0-\uffe6]/;

const estimate: Ruler = {
  width(text, bold) {
    let width = 0;
    for (const letter of text) {
      if (letter === ' ') width += 0.25;
      else width += letter.length > 1 || WIDE.test(letter) ? 1 : bold ? 0.58 : 0.55;
    }
    return width;
  },
};

let ruler = estimate;
const ANY = /^/;
const MOST_KEPT = 20_000;
const kept = [new Map<string, number>(), new Map<string, number>()];

export function provideRuler(own: Ruler): void {
  ruler = own;
  forgetWidths();
}

/** For when letters have arrived that the ruler did not know before. */
export function forgetWidths(letters = ANY): void {
  for (const widths of kept) for (const text of widths.keys()) if (letters.test(text)) widths.delete(text);
}

/** The width of a piece of text without line breaks. */
export function textWidth(text: string, size: number, bold = false): number {
  const widths = kept[bold ? 1 : 0];
  let width = widths.get(text);
  if (width === undefined) {
    if (widths.size >= MOST_KEPT) widths.clear();
    width = ruler.width(text, bold);
    widths.set(text, width);
  }
  return width * size;
}
