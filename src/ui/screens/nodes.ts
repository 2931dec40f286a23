import type { Node } from '@/engine';

/**
 * The bound nodes of a row that are told apart by their number.
 *
 *     nodes(this.$ui, '_star', 5).forEach((star, i) => (star.active = i < level));
 */
export const nodes = ($ui: Record<string, Node>, name: string, count: number, first = 0): Node[] =>
  Array.from({ length: count }, (_, i) => $ui[`${name}${first + i}`]);
