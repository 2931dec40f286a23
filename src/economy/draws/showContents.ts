import { uniqBy } from 'es-toolkit';
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';

/** Fills a list of icons with what a pool may give, the best first. */
export function showContents(list: Node, pool: number): void {
  const group = Invoke.Config.getRowAttr('summon', 'id', pool, 'summon_drop', true, true);
  const rewards = uniqBy(group ? Invoke.Bag.getRewardsByDropGroupId(group) : [], ({ id }) => id);
  const quality = (id: number) => Invoke.Bag.GetColorById(id) ?? 0;
  const sorted = rewards.toSorted((a, b) => quality(b.id) - quality(a.id));
  list.$ScrollViewE.initScrollview(explained(sorted), 'itemIconPrefab');
}
