import type { Bytes } from './codec';

/*
 * Optional scrambling of a whole package: eight halved masks, the eight masks, then the payload XORed with them.
 * It hides traffic from a casual look, no more: the masks travel along.
 */

const MASKS = 8;
const HEAD_BYTES = 2 * MASKS;

export function encodeOrX(bytes: Uint8Array): Bytes {
  const unit = new Uint8Array(HEAD_BYTES + bytes.length);
  for (let i = 0; i < MASKS; i++) {
    const mask = Math.floor(Math.random() * 255) + 1;
    unit[i] = mask >> 1;
    unit[MASKS + i] = mask;
  }
  for (let i = 0; i < bytes.length; i++) unit[HEAD_BYTES + i] = bytes[i] ^ unit[MASKS + (i % MASKS)];
  return unit;
}

/** A unit that isn't scrambled comes back as it is, so every incoming unit may pass through here. */
export function decodeOrX(unit: Bytes): Bytes {
  if (unit.length <= HEAD_BYTES) return unit;
  for (let i = 0; i < MASKS; i++) if (unit[i] !== unit[MASKS + i] >> 1) return unit;
  const bytes = unit.slice(HEAD_BYTES);
  for (let i = 0; i < bytes.length; i++) bytes[i] ^= unit[MASKS + (i % MASKS)];
  return bytes;
}
