import { exchangeRewards } from '@/bag/getItems';
import { ItemType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { KINDS } from '../relic/relicAttributes';

// Of a pilot or artifact that was there already the player gets what it takes to unlock one.
exchangeRewards(({ id, num }, isAhead) => {
  const { Config } = Invoke;
  const type = Config.getRowAttr('item', 'id', id, 'itemType', true);
  const kind = type === ItemType.relic ? KINDS.pilot : type === ItemType.artifact ? KINDS.artifact : null;
  if (!kind) return null;
  const store = Invoke[kind.store];
  if (!(isAhead ? store.getMap(true) : store.getLastMap())[kind.key + id]) return null;
  const cost = Config.getRowAttr(kind.main, 'id', id, 'unlock_cost', true, true) || [];
  return Array.from({ length: num }, () => cost).flat();
});
