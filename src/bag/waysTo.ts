import { Invoke } from '@/core/services';
import { leadsSomewhere } from '@/player/jumpRules';
import type { ItemId } from './BagManager';

/** The jumps to where an item can be got. */
export const waysTo = (id: ItemId): number[] =>
  (Invoke.Config.getRowAttr('item', 'id', id, 'obtain') || []).filter(leadsSomewhere);
