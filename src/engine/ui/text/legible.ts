import { type Color, rgba } from '../../core/values';

/** A colour that was made for paper as it can be read on dark ground: as light as it was dark, in the same hue. */
export function legible(color: Color): Color {
  const { r, g, b, a } = color;
  const lift = 255 - Math.max(r, g, b) - Math.min(r, g, b);
  return lift > 0 ? rgba(r + lift, g + lift, b + lift, a) : color;
}
