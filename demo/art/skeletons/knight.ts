import type { DrawnSkeleton } from '.';
import { unitSkeleton } from './unit';

/** Who marches to the expedition, and stands ready once it can begin. */
export function knightSkeleton(name: string): DrawnSkeleton {
  const { file, picture } = unitSkeleton(name, 2);
  const { idle, ...moves } = file.animations;
  return { file: { ...file, animations: { ...moves, idle: idle, run1: idle } }, picture };
}
