import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { GiftType, type GuildGiftEntry } from '../core/GuildGifts';
import type { GuildGiftClaim } from '../core/GuildRecord';
import { guildHelper } from '../core/guildHelper';
import { guildSetting } from '../core/guildSettings';

const DETAILS = 'mainScene/prefabs/guildPrefab/guildWelfareDetailPrefab';

const claimsOf = (uuid: string): Record<string, GuildGiftClaim> =>
  Invoke.guildData.getData()?.giftData?.recordMap?.[uuid] ?? {};

function ownClaim({ uuid, giftId }: GuildGiftEntry): GuildGiftClaim | undefined {
  const claim = claimsOf(uuid)[Invoke.userData.getUserInfo().userId!];
  return claim?.giftId === giftId ? claim : undefined;
}

/** Others have claimed all of it. */
export function isAllGone({ uuid, giftId }: GuildGiftEntry): boolean {
  const most = Invoke.guildData.getGuildGiftById(giftId)?.gift_num ?? 0;
  const claimed = Object.keys(claimsOf(uuid)).length;
  return claimed > 0 && claimed >= most;
}

/** There is nothing left for the player. */
const isClosed = (gift: GuildGiftEntry): boolean => ownClaim(gift) !== undefined || isAllGone(gift);

/** Whether the player has had as many gifts of the kind today as members get. */
export function isShareUsed(type: GiftType): boolean {
  const { dailyReceiveHeartGiftCount: hearts = 0, dailyReceiveLuckyGiftCount: lucky = 0 } =
    Invoke.userData.getUserInfo().guildGiftRecordMap ?? {};
  if (type === GiftType.lucky) return lucky >= guildSetting('gift_type2_num_day')[0];
  return hearts >= guildSetting('gift_type1_num_day')[0];
}

/** Claims a gift, or shows who got what of one that is closed; `claimed` runs after a claim. */
export function claimGift(gift: GuildGiftEntry, claimed: () => void): void {
  const { uuid, type } = gift;
  const isLucky = type === GiftType.lucky;
  if (!isClosed(gift) && isShareUsed(type)) {
    TooltipText.i18nShow('7_guild45', [`<LAN>${isLucky ? '7_guild19' : '7_guild18'}</LAN>`]);
    return;
  }
  Invoke.guildData.setClickRewardsIndex(uuid);
  if (isClosed(gift)) openScreen(DETAILS, 'Canvas');
  else if (isLucky) guildHelper.receiveLuckyGift({ uuid }, claimed);
  else guildHelper.receiveHeartGift({ uuid }, claimed);
}

/** What the player got from the gift; after one that came from the heart also what the others got. */
export function showClaimed(gift: GuildGiftEntry): void {
  const claim = ownClaim(gift);
  if (!claim) return;
  const cbClick = gift.type === GiftType.heart ? () => openScreen(DETAILS, 'Canvas') : undefined;
  getItems.show({ getItemList: claim.rewardArr, cbClick });
}
