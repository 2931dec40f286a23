import type { Node } from '@/engine';
import type { Arena } from './Arena';

/** Shows how far the player is within the dan level; behind it what a defeat takes first. */
export function showProgress($ui: Record<string, Node>, arena: Arena): void {
  const { main, safe, gained, need } = arena.getProgress();
  $ui._progressBar.$ProgressBar.progress = Math.min(1, main);
  $ui._progressBar1.$ProgressBar.progress = Math.min(1, safe);
  $ui._labProgress.$Label.string = need ? `${gained}/${need}` : String(gained);
}
