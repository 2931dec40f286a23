import { type Color, rgba } from '../../core/values';

/** The least brightness of blues and violets, which the eye sees darker. */
const LEAST = 140;

/** A colour that was made for paper as it can be read on dark ground: as light as it was dark, in the same hue. */
export function legible(color: Color): Color {
  const { r, g, b, a } = color;
  const lift = 255 - Math.max(r, g, b) - Math.min(r, g, b);
  const light = lift > 0 ? rgba(r + lift, g + lift, b + lift, a) : color;
  return light.b > Math.max(light.r, light.g) ? brightened(light) : light;
}

function brightened(color: Color): Color {
  const { r, g, b, a } = color;
  const seen = 0.299 * r + 0.587 * g + 0.114 * b;
  if (seen >= LEAST) return color;
  const whitened = (part: number): number => Math.round(part + ((255 - part) * (LEAST - seen)) / (255 - seen));
  return rgba(whitened(r), whitened(g), whitened(b), a);
}
