import type { TextKey } from '@/core/i18nMgr';
import type { Node } from '@/engine';
import { playerName } from '@/player/playerName';
import { nodes } from '@/ui/screens/nodes';
import { type RankEntry, wholeScore } from './rankList';

/** Names the first three players of a ranking; the kit has their places as `TopThree`. */
export function showTopThree(
  $ui: Record<string, Node>,
  rankList: readonly RankEntry[],
  worded = ({ integral }: RankEntry): TextKey => wholeScore(integral),
): void {
  for (const [i, place] of nodes($ui, '_place', 3, 1).entries()) {
    const [name, power, vacant] = ['name', 'power', 'level'].map((child) => place.getChildByName(child)!);
    const entry = rankList.find(({ rank }) => rank === i + 1);
    name.active = power.active = Boolean(entry);
    vacant.active = !entry;
    if (!entry) continue;
    name.$Label.string = playerName(entry.nickname);
    power.$i18nLabel.string = worded(entry);
  }
}
