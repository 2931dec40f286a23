/** How full the piece of the bar is that runs through one chest; the pieces of all chests make one bar. */
export function chestBar(thresholds: readonly number[], index: number, value: number): number {
  const at = thresholds[index];
  const before = thresholds[index - 1];
  const next = thresholds[index + 1];
  // Each piece begins and ends halfway to the neighbours; the first begins, and the last ends, at its own chest.
  const from = before === undefined ? at : (before + at) / 2;
  const to = next === undefined ? at : (at + next) / 2;
  return to > from ? Math.min(1, Math.max(0, (value - from) / (to - from))) : 0;
}
