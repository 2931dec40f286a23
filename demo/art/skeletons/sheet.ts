/*
 * Packs separately drawn SVG pieces into one picture and works out where each lies in it and how
 * it hangs on its bone. Each piece is measured from its markup, the pieces are laid in rows, and
 * their pixel regions are recorded together with sizes and offsets in units. Measuring reads text
 * and not geometry, so it depends on how the drawing helpers write their shapes.
 */
import type { AttachmentFile, SkeletonFile } from '@/engine/skeleton/data';
import { n, picture } from '../draw/svg';

/** A drawing about its joint, y down. */
export interface Piece {
  /**
   * Key of the region and the attachment; a second piece of the same name would replace the first.
   */
  name: string;
  svg: string;
}

type Box = [left: number, top: number, right: number, bottom: number];

/** The field that a drawing of plates, lines and ellipses covers. */
export function bounds(svg: string): Box {
  // Inside out, so the first point sets all four sides. A piece needs at least one shape that is
  // matched below.
  const box: Box = [
    Number.POSITIVE_INFINITY,
    Number.POSITIVE_INFINITY,
    Number.NEGATIVE_INFINITY,
    Number.NEGATIVE_INFINITY,
  ];
  const include = (x: number, y: number, rx = 0, ry = rx) => {
    box[0] = Math.min(box[0], x - rx);
    box[1] = Math.min(box[1], y - ry);
    box[2] = Math.max(box[2], x + rx);
    box[3] = Math.max(box[3], y + ry);
  };
  for (let start = svg.indexOf(' d="M'); start >= 0; start = svg.indexOf(' d="M', start)) {
    const end = svg.indexOf('"', start + 5);
    // "0 0L10 5Z" gives "0 0", "10 5" and an empty rest that is skipped. Paths must use absolute
    // M, L and Z.
    for (const point of svg.slice(start + 5, end).split(/Z?[ML]|Z/)) {
      const gap = point.indexOf(' ');
      if (gap > 0) include(Number(point.slice(0, gap)), Number.parseFloat(point.slice(gap)));
    }
    start = end;
  }
  for (const [, cx, cy, r] of svg.matchAll(/<circle cx="([^"]+)" cy="([^"]+)" r="([^"]+)"/g)) include(+cx, +cy, +r);
  for (const [, cx, cy, rx, ry] of svg.matchAll(/<ellipse cx="([^"]+)" cy="([^"]+)" rx="([^"]+)" ry="([^"]+)"/g))
    include(+cx, +cy, +rx, +ry);
  return box;
}

/** All pieces in one picture, `scale` pixels for each of their units, and where a skeleton finds them there. */
export function sheet(
  pieces: readonly Piece[],
  defs: string,
  scale: number,
): { picture: string; regions: SkeletonFile['regions']; attachments: Record<string, AttachmentFile> } {
  const regions: SkeletonFile['regions'] = {};
  const attachments: Record<string, AttachmentFile> = {};
  // In units, on each side, for strokes, which `bounds` does not measure.
  const margin = 2;
  const boxes = pieces.map((piece) => ({ ...piece, box: bounds(piece.svg) }));
  // Rows of falling height waste little.
  boxes.sort((a, b) => b.box[3] - b.box[1] - (a.box[3] - a.box[1]));
  const width = 1024;
  let [x, y, row, right] = [0, 0, 0, 0];
  let body = '';
  for (const { name, svg, box } of boxes) {
    const [left, top] = [box[0] - margin, box[1] - margin];
    const wide = Math.ceil((box[2] + margin - left) * scale);
    const high = Math.ceil((box[3] + margin - top) * scale);
    if (x + wide > width) {
      x = 0;
      y += row;
      row = 0;
    }
    row = Math.max(row, high);
    regions[name] = [x, y, wide, high];
    // The centre of the region seen from the joint, with y turned upwards. A box from (-30, -10)
    // to (50, 20) at scale 1 gives x 10 and y -5.
    attachments[name] = {
      x: n(left + wide / scale / 2),
      y: n(-(top + high / scale / 2)),
      width: n(wide / scale),
      height: n(high / scale),
    };
    body += `<g transform="translate(${n(x - left * scale)} ${n(y - top * scale)}) scale(${scale})">${svg}</g>`;
    x += wide;
    right = Math.max(right, x);
  }
  return { picture: picture(right, y + row, body, defs), regions, attachments };
}
