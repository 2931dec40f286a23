import type { Node } from '@/engine';
import { playerName } from '@/player/playerName';
import { nodes } from '@/ui/screens/nodes';
import { type RankEntry, wholeScore } from './rankList';

/** Names the first three players of a ranking; the kit has their places as `TopThree`. */
export function showTopThree(
  $ui: Record<string, Node>,
  rankList: readonly RankEntry[],
  worded = ({ integral }: RankEntry): string => wholeScore(integral),
): void {
  const places = nodes($ui, '_place', 3, 1);
  for (const entry of rankList) {
    const { rank, nickname } = entry;
    const place = places[rank - 1];
    if (!place) continue;
    const [name, power, level] = ['name', 'power', 'level'].map((child) => place.getChildByName(child)!);
    name.$Label.string = playerName(nickname);
    power.$Label.string = worded(entry);
    name.active = power.active = true;
    level.active = false;
  }
}
