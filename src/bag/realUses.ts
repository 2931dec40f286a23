import { openScreen } from '@/ui/screens/openScreen';
import { UseType } from './itemKinds';
import type { itemRealAddress } from './itemRealAddress';

/** What an item leads to that stands for something outside the bag, by its use; the feature that knows adds it. */
export const realUses: Record<number, (id: number) => void> = {
  [UseType.posted]: (id) => openScreen<itemRealAddress>('mainScene/prefabs/bagPrefab/itemRealAddress', 'Canvas', id),
};
