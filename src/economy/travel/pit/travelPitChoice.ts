import { getItems } from '@/bag/getItems';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import { travelData } from '../travelData';
import { travelNet } from '../travelNet';

const CHOICES = 3;

/** Lets the player choose one of three rewards; a choice that is put off waits in the pit. */
@component('travelPitChoice')
export class travelPitChoice extends Popup {
  start(): void {
    if (travelData.getTreasures().length > 0) this.fill();
    else travelNet.getPitRewardList(() => this.fill());
  }

  @isComponentValid()
  private fill(): void {
    for (const [i, toggle] of nodes(this.$ui, '_toggle', CHOICES, 1).entries()) {
      const [reward] =
        Invoke.Config.getRowAttr('kingdom_travel_pit', 'id', travelData.getTreasures()[i] ?? 0, 'reward') ?? [];
      const icon = toggle.getChildByName('itemIconPrefab')!;
      if (reward) icon.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    }
  }

  _onBtnOkTouchEnd(): void {
    const chosen = nodes(this.$ui, '_toggle', CHOICES, 1).findIndex(({ $Toggle }) => $Toggle.isChecked);
    travelNet.getPitReward({ index: Math.max(0, chosen) }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.node.destroy();
    });
  }
}
