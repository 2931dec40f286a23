import './BagManager';
import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { ItemType } from './itemKinds';

/** Where things are kept that stand there each for itself, as units do in the hangar. */
export const SINGLES = {
  [ItemType.unit]: 'heroMap',
  [ItemType.reinforce]: 'reinforceMap',
  [ItemType.relic]: 'pilotMap',
  [ItemType.artifact]: 'artifactMap',
  [ItemType.driver]: 'driverMap',
  [ItemType.robot]: 'pibroMap',
  [ItemType.collection]: 'collectMap',
} as const;

const isSingle = (type: number): type is keyof typeof SINGLES => type in SINGLES;

/** How many the player has of anything that he can get; with a key, of that very record. */
export function countOwned(id: number, idAlias?: string): number {
  const type = Invoke.Config.getRowAttr('item', 'id', id, 'itemType') ?? 0;
  if (!isSingle(type)) return Invoke.Bag.getItemCount(id, idAlias);
  noteUse(SINGLES[type]);
  const records = Object.values(Invoke.bagData.getBagData()[SINGLES[type]] ?? {});
  return records.filter((record) => ('reinforceId' in record ? record.reinforceId : record.id) === Number(id)).length;
}
