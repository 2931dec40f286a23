/*
 * Chance falls the same way in every run, or a test would fail on a lucky day: `DICE=7 npm test` throws others.
 */

let state = Number(process.env.DICE ?? 1);

Math.random = () => {
  state = (state + 0x6d2b79f5) | 0;
  let bits = Math.imul(state ^ (state >>> 15), 1 | state);
  bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
  return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
};
