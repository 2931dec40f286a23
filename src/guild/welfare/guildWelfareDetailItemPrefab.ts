import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import type { GuildGiftRecordEntry } from '../core/GuildGifts';
import { Position } from '../core/GuildRecord';
import { positionName } from '../core/guildSettings';

const [OWN, OTHER, LEADER] = [hex('#B9DF1B'), hex('#FFFFFF'), hex('#FFA800')];

/** What a member got from a gift. */
@component('guildWelfareDetailItemPrefab')
export class guildWelfareDetailItemPrefab extends DizaView<GuildGiftRecordEntry> {
  protected show({ receiverId, itemId, itemNum = 0, ...receiver }: GuildGiftRecordEntry): void {
    const { _infoBG, _headPrefab, _memberName, _profession, _itemIcon, _itemNum } = this.$ui;
    _infoBG.active = this.index % 2 === 0;
    _headPrefab.$headPrefab.setData({ flag: receiver.receiverFlag, headFrame: receiver.receiverHeadFrame });
    _memberName.$Label.string = playerName(receiver.receiverNickname);
    _memberName.$Label.color = receiverId === Invoke.userData.getUserInfo().userId ? OWN : OTHER;
    // Whoever has left since counts as a plain member.
    const position = Invoke.guildData.getData()?.userMap[receiverId]?.position ?? Position.member;
    _profession.$i18nLabel.init(positionName(position));
    _profession.$Label.color = position === Position.member ? OTHER : LEADER;
    if (itemId) showItemPicture(_itemIcon.$Sprite, itemId, true);
    _itemNum.$Label.string = `${itemNum}`;
  }
}
