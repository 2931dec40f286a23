/*
 * Asks the server for an event's offers and lists them as cells that can be chosen. The choice
 * itself is made in the cell, which reports back through `HUNT_TREASURE_SELECT`.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { PopupView } from '@/ui/screens/Popup';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import type { HuntEventKey } from './huntTreasureItemPrefab';

/** The treasures that an event of the hunt offers; the player takes one. */
@component('huntTreasurePrefab')
export class huntTreasurePrefab extends PopupView<HuntEventKey> {
  start(): void {
    // Registered before the base class starts, so the listener is there before a cell can be
    // tapped.
    Invoke.Event.on(EventKeyEnum.HUNT_TREASURE_SELECT, () => this.node.destroy(), this);
    super.start();
  }

  protected show({ mapId, eventIncId }: HuntEventKey): void {
    // A finished event has nothing left to choose, so the popup closes without asking the server.
    if (huntData.getEventInfo(mapId, eventIncId)?.bFinished) {
      this.node.destroy();
      return;
    }
    askUntilKnown(this, (answered) =>
      huntNet.enterTreasure(mapId, eventIncId, () => answered() && this.showOffers({ mapId, eventIncId })),
    );
  }

  private showOffers(commonData: HuntEventKey): void {
    const { mapId, eventIncId } = commonData;
    // Read after the reply; a missing map or event gives an empty list.
    const offered = huntData.getMap(mapId)?.selectTreasureMap?.[eventIncId] ?? [];
    const cells = offered.map((treasureId) => ({ treasureId, commonData, isSelect: true }));
    this.$ui._list.$ScrollViewE.setScrollviewDatas(cells);
  }
}
