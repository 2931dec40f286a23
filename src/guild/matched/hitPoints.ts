import { hex, type Node } from '@/engine';
import { nodes } from '@/ui/screens/nodes';
import type { GuildWar2Member } from './GuildMatchWar';

/** Every member has as many. */
export const HIT_POINTS = 3;

const [KEPT, LOST] = [hex('#ff5d5d'), hex('#3a4654')];

/** How many of the member's points are lost. */
export const lostPoints = ({ hp, totalHp = HIT_POINTS }: Pick<GuildWar2Member, 'hp' | 'totalHp'>): number =>
  totalHp - Math.max(0, hp);

/** Colours the pips of a member; the first ones are lost first. The kit has them as `HitPoints`. */
export function showHitPoints($ui: Record<string, Node>, member: Pick<GuildWar2Member, 'hp' | 'totalHp'>): void {
  for (const [i, pip] of nodes($ui, '_hp', HIT_POINTS).entries()) pip.color = i < lostPoints(member) ? LOST : KEPT;
}
