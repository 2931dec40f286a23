import { orderBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, hex } from '@/engine';
import { asName } from '@/player/playerName';
import { Popup } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import '@/player/headPrefab';
import { GiftType, type GuildGiftEntry } from '../core/GuildGifts';
import { positionName } from '../core/guildSettings';
import './guildWelfareDetailItemPrefab';

const ART = 'mainScene/img/guildPrefab/';

const SCHEMES = {
  things: [hex('#A23AF4'), 'detail2'],
  diamonds: [hex('#FF9000'), 'detail3'],
  lucky: [hex('#3AA7F4'), 'detail1'],
} as const;

/** Large sums have pictures of their own. */
const HEAPS: Record<number, string> = { 3280: 'giftDiamonds2', 6480: 'giftDiamonds3' };

export function lookOf(type: GiftType, { id, num }: ItemAmount): [icon: string, scheme: keyof typeof SCHEMES] {
  const isDiamond = id === DIAMOND;
  const icon = isDiamond ? (HEAPS[num] ?? 'giftDiamonds1') : 'giftGold';
  if (type === GiftType.lucky) return [icon, 'lucky'];
  return [icon, isDiamond ? 'diamonds' : 'things'];
}

/** The gift that the player last chose: who sent it, and who got how much. */
@component('guildWelfareDetailPrefab')
export class guildWelfareDetailPrefab extends Popup {
  start(): void {
    const uuid = Invoke.guildData.getClickRewardsIndex();
    const gift = Invoke.guildData.getGuildAllGift().find((one) => one.uuid === uuid);
    // It may just have run out.
    if (gift) this.show(gift);
    else this.node.destroy();
  }

  private show(gift: GuildGiftEntry): void {
    const { giftId, uuid, type, flag, headFrame, nickname, position, content, expireTime } = gift;
    const row = Invoke.guildData.getGuildGiftById(giftId);
    if (!row) return;
    const claims = Invoke.guildData.getGuildAllGiftData(giftId, uuid);
    const { _giftName, _giftIcon, _giftBg, _headPrefab, _sendName, _leftNum, _content, _leftTime, _claims } = this.$ui;
    const [icon, scheme] = lookOf(type, row.gift_item[0]);
    const [tint, background] = SCHEMES[scheme];
    _giftName.$i18nLabel.init(row.gift_name);
    _giftName.$Label.color = tint;
    Invoke.Loader.loadSpriteFrame(ART + icon, _giftIcon.$Sprite);
    Invoke.Loader.loadSpriteFrame(ART + background, _giftBg.$Sprite);
    _headPrefab.$headPrefab.setData({ flag, headFrame });
    _sendName.$i18nLabel.init('7_guild47', [asName(nickname), `<LAN>${positionName(position)}</LAN>`]);
    _leftNum.$i18nLabel.init('7_guild48', [`${row.gift_num - claims.length} / ${row.gift_num}`]);
    _content.active = !!content;
    _content.$i18nLabel.init('7_guild50', [asWritten(content)]);
    countdown(_leftTime, expireTime);
    const best = orderBy(claims, [({ itemNum = 0 }) => itemNum], ['desc']);
    _claims.$ScrollViewE.initScrollview(best, 'guildWelfareDetailItemPrefab');
  }
}
