import type { Node } from '@/engine';

/** Shows how far it is to the next level. Without anything that is needed there is none. */
export function showLevelBar(
  bar: Node,
  label: Node,
  gained: number,
  needed: number | null | undefined,
  slash = '/',
): void {
  bar.$ProgressBar.progress = needed ? gained / needed : 1;
  label.$Label.string = needed ? `${gained}${slash}${needed}` : 'MAX';
}
