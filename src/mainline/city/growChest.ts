import type { Node } from '@/engine';
import { hangupHelper } from './hangupHelper';

/** The chest of the station's rewards is the larger, the more `thresholds` the time since the last collection has passed. */
export function growChest({ $Skeleton }: Node, thresholds: readonly number[]): void {
  const elapsed = hangupHelper.getCappedElapsed();
  const animation = `wait${thresholds.filter((time) => time <= elapsed).length + 1}`;
  if ($Skeleton.animation === animation) return;
  $Skeleton.loop = true;
  $Skeleton.animation = animation;
}
