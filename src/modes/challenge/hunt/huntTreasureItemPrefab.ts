/*
 * Draws one treasure cell from configuration and bag data, and sends the player's choice to the
 * server. The same cell serves two lists: offers bring `commonData` and `isSelect: true`, owned
 * treasures bring neither an event nor a button. Once a choice is confirmed, an event tells
 * whoever shows the offers.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { huntNet } from './huntNet';
import { huntRules } from './huntRules';
import { huntTaskGetItemsPrefab } from './huntTaskGetItemsPrefab';

/** Which event of which map something belongs to. */
export interface HuntEventKey {
  mapId: number;
  eventIncId: number;
}

interface Treasure {
  treasureId: number;
  /** Where it can be chosen. */
  commonData?: HuntEventKey;
  isSelect: boolean;
}

/** A treasure: one of those that an event offers, or one that the player owns. */
@component('huntTreasureItemPrefab')
export class huntTreasureItemPrefab extends DizaView<Treasure> {
  protected show({ treasureId, isSelect }: Treasure): void {
    const { _forever, _icon, _name, _text, _btnSelect } = this.$ui;
    const lasts = Invoke.Config.getRowAttr('fb_hunt_treasure', 'item', treasureId, 'is_forever', true, true);
    _forever.active = Boolean(lasts);
    showItemPicture(_icon.$Sprite, treasureId);
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(treasureId));
    _text.$i18nLabel.init(Invoke.Config.getRowAttr('item', 'id', treasureId, 'text') ?? '');
    _btnSelect.active = isSelect;
  }

  _onBtnSelectTouchEnd(): void {
    const { treasureId, commonData } = this.data!;
    // Without `commonData` there is no event to choose from, so a tap does nothing.
    if (!commonData || huntRules.isInLimitTimeWithTip()) return;
    huntNet.selectTreasure(commonData.mapId, commonData.eventIncId, treasureId, () => {
      huntTaskGetItemsPrefab.show({ getItemList: [{ id: treasureId, num: 1 }] });
      // Sent from the reply, not from the tap: the popup with the offers destroys itself on this
      // event, and it stays open if no confirmation comes.
      Invoke.Event.emit(EventKeyEnum.HUNT_TREASURE_SELECT);
    });
  }
}
