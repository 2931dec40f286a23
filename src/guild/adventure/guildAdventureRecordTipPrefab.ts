import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { placeOf } from './adventureRecords';
import type { AdventureMemberRecords } from './guildAdventureRecordItemPrefab';

/** Where and when a member has fought. */
@component('guildAdventureRecordTipPrefab')
export class guildAdventureRecordTipPrefab extends Diza {
  /** The button that is held. */
  button?: Node;

  setData({ data = [] }: AdventureMemberRecords, button: Node): void {
    this.button = button;
    this.$ui._scrollviewRecord.$ScrollViewE.setDefaultItemDatas(data, {
      cbUpdateUI: ({ node }, record) => {
        const time = Invoke.userData.getServerMomentBy(record.timeStamp).format('MM/DD HH:mm');
        node.getChildByName('desc')!.$i18nLabel.init('7_adventure10', [time, () => placeOf(record)]);
      },
    });
  }
}
