import { type Node, rgba } from '@/engine';

/** Shows a share from 0 to 1 on the nodes of a `LoadingBar`. */
export function showLoading(ui: Record<string, Node>, progress: number): void {
  const share = Math.min(progress, 1);
  ui._progressLoad.$ProgressBar.progress = share;
  ui._slider.$Slider.progress = share;
  ui._progressLight.$Sprite.color = rgba(255, 255, 255, glowAt(share));
  // 0.29 times 100 is a little less than 29.
  ui._lblProcessLoad.$Label.string = `${Math.floor(share * 100 + 1e-6)}%`;
}

/** The light fades in and out near the ends of the bar. */
function glowAt(share: number): number {
  const strength = Math.min((share - 0.03) * 10, 1 - (share - 0.87) * 10, 1);
  return 255 * Math.max(0, strength);
}
