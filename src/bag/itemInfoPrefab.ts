import { ENERGY, GOLD } from '@/core/currency';
import { logger } from '@/core/Logger';
import type { PrefabParent } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ItemAmount } from './ItemAmount';
import { ItemType, UseType } from './itemKinds';
import { realUses } from './realUses';

/** An item in general, or with its key an owned record; the bag passes the whole record. */
export interface ItemInfoRequest {
  id: number;
  idAlias?: string;
  /** A free chip can be taken apart or recast from there. */
  isInBag?: boolean;
}

const GENERAL = 'public/prefabs/itemInfo/itemInfoOtherPrefab';
const BAG = 'mainScene/prefabs/bagPrefab/';
const EQUIP = 'mainScene/prefabs/CardDetails/cardEquip/';

/**
 * Explains an item, whatever it is, in the pop-up made for its kind.
 *
 *     itemInfoPrefab.show({ id: 1021 });
 *     if (itemInfoPrefab.checkCountShow(costs)) return;   // too few: the player sees where to get more
 */
export class itemInfoPrefab {
  static show(request: ItemInfoRequest, layer: PrefabParent = 'Canvas'): void {
    logger.log('itemInfoPrefab', 'itemInfoPrefab itemInfo:', request);
    const [path, data] = popupFor(request);
    openScreen<DizaView<object>>(path, layer, data);
  }

  /** Whether the player lacks one of the costs; the first such item is then explained, unless `show` is false. */
  static checkCountShow(costs: readonly ItemAmount[], show = true): boolean {
    const short = costs.find(({ id, num }) => Invoke.Bag.getPropertyCount(id) < num);
    if (short && show) itemInfoPrefab.show({ id: short.id, idAlias: '' });
    return short !== undefined;
  }
}

/** The pop-up that explains the item, and what it is given. */
export function popupFor(request: ItemInfoRequest): [path: string, data: object] {
  const { id, idAlias, isInBag } = request;
  if (id === GOLD || id === ENERGY) return [GENERAL, { id, idAlias: '' }];
  const row = Invoke.Config.getRow('item', { key: 'id', value: id });
  const itemType = row?.getValFromColName('itemType');
  const useType = row?.getValFromColName('useType') ?? 0;
  if (itemType === ItemType.relic) return [GENERAL, request];
  if (itemType === ItemType.driver) return [`${BAG}itemPilot`, request];
  if (idAlias) {
    if (useType in realUses) return [`${BAG}itemReal`, { ...request, useType }];
    if (itemType === ItemType.equip) return [`${EQUIP}equip_details`, { equipdata: request, type: 4 }];
    if (itemType === ItemType.chip) {
      return ['public/prefabs/cardChipDetailsPrefab', { chipData: { idAlias, id }, userType: isInBag ? 1 : 5 }];
    }
    return [GENERAL, request];
  }
  if (useType === UseType.choicePiece) return [`${BAG}itemFragmentUsePreview`, request];
  if (useType === UseType.use) return [`${BAG}itemUserPreview`, request];
  if (itemType === ItemType.equip) return [`${EQUIP}equipPreview`, { id }];
  if (itemType === ItemType.chip) return ['public/prefabs/chipPreview', { id }];
  if (itemType === ItemType.robot) return ['mainScene/prefabs/pibro/pibroInfoPreview', { id }];
  return [GENERAL, request];
}
