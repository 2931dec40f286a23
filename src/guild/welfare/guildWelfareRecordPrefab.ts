import { GOLD } from '@/core/currency';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { Diza } from '@/ui/screens/Diza';
import { positionName } from '../core/guildSettings';

/** Who got what from whom. */
@component('guildWelfareRecordPrefab')
export class guildWelfareRecordPrefab extends Diza {
  setData(): void {
    const records = Invoke.guildData.getGuildAllGiftRecord();
    this.$ui._recordScrollview.$ScrollViewE.setDefaultItemDatas(records, {
      cbUpdateUI: ({ $ui }, { rewardItem, receiveName, position, senderName }) => {
        const { id = 0, num = 0 } = rewardItem ?? {};
        const item = Invoke.Bag.GetNameById(id).split('.').at(-1);
        const sender = `<LAN>${positionName(position)}</LAN>`;
        const text = id === GOLD ? '7_guild33' : '7_guild51';
        const names = [asName(receiveName), sender, asName(senderName)];
        $ui._label.$i18nLabel.init(text, [...names, `<LAN>${item}</LAN>`, num]);
      },
    });
  }
}
