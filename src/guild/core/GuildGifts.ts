import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { GuildMatchWar } from '../matched/GuildMatchWar';
import type { GiftPlayer, GuildGiftClaim, GuildGiftInstance, GuildRecord, Position } from './GuildRecord';

declare module '@/core/tables' {
  interface Tables {
    guildGift: GuildGiftRow;
  }
}

export interface GuildGiftRow {
  id: number;
  type: GiftType;
  gift_name: string;
  gift_item: readonly ItemAmount[];
  /** How many members can claim one gift. */
  gift_num: number;
  sender_reward: readonly ItemAmount[];
  /** How many packs one player, and all members together, can buy a day. */
  person_limit_num: number;
  guild_limit_num: number;
  payid: number;
}

export enum GiftType {
  lucky = 1,
  heart,
}

/** A gift that can still be claimed, or was. */
export interface GuildGiftEntry extends GiftPlayer, Omit<GuildGiftInstance, 'senderInfo'> {
  type: GiftType;
  uuid: string;
  /** The player has claimed it. */
  isGetRewards: boolean;
}

/** Who got what of whom. */
export interface GuildGiftRecordEntry {
  receiverId: number;
  receiverNickname: Written;
  receiverFlag?: string | number;
  receiverHeadFrame?: string | number;
  position: Position;
  sendId: number;
  sendNickname: Written;
  sendFlag?: string | number;
  sendHeadFrame?: string | number;
  itemId?: number;
  itemNum?: number;
  giftId: number;
  uuid: string;
}

/** What the guild store says of the gifts that members send to each other. */
export abstract class GuildGifts extends GuildMatchWar {
  private giftRecords: GuildGiftRecordEntry[] = [];
  private clickedGift?: string;

  abstract getData(): GuildRecord | null;

  /** The unclaimed ones first, in each half hearts before luck and the oldest first. */
  getGuildAllGift(): GuildGiftEntry[] {
    const { luckyGiftMap = {}, heartGiftMap = {} } = this.gifts;
    const entries = [...this.live(luckyGiftMap, GiftType.lucky), ...this.live(heartGiftMap, GiftType.heart)];
    return entries.sort(
      (a, b) => Number(a.isGetRewards) - Number(b.isGetRewards) || b.type - a.type || a.createTime - b.createTime,
    );
  }

  /** Every claim of every gift. */
  getGuildAllGiftRecord(): {
    rewardItem?: ItemAmount;
    receiveName: Written;
    position: Position;
    senderName: Written;
  }[] {
    const claims = Object.entries(this.gifts.recordMap ?? {}).flatMap(([uuid, byReceiver]) =>
      Object.values(byReceiver).map((claim) => ({ uuid, claim })),
    );
    this.giftRecords = claims.map(({ uuid, claim }) => recordOf(uuid, claim));
    return claims.map(({ claim: { rewardArr, receiverInfo, senderInfo, position } }) => ({
      rewardItem: rewardArr[0],
      receiveName: receiverInfo.nickname,
      position,
      senderName: senderInfo.nickname,
    }));
  }

  /** The claims of one gift. */
  getGuildAllGiftData(giftId: number, uuid: string): GuildGiftRecordEntry[] {
    this.getGuildAllGiftRecord();
    return this.giftRecords.filter((record) => record.giftId === giftId && record.uuid === uuid);
  }

  getGuildGiftById(id: number): GuildGiftRow | null {
    return Invoke.Config.getRowInfo('guildGift', 'id', id);
  }

  getGuildGiftByType(type: GiftType): { line: GuildGiftRow }[] {
    const rows = Invoke.Config.get('guildGift')?.getRowsFromColName('type', type) ?? [];
    return rows.map((row) => ({ line: row.getInfo() }));
  }

  /** How many of that pack the player has bought. */
  getGuildGiftSendCount(id: number): number {
    return this.gifts.buyNumMap?.[Invoke.userData.getUserInfo().userId!]?.[id] ?? 0;
  }

  /** How many of that pack all members have bought. */
  getGuildGiftsSendCount(id: number): number {
    return Object.values(this.gifts.buyNumMap ?? {}).reduce((sum, bought) => sum + (bought[id] ?? 0), 0);
  }

  /** The gift that the player last opened. */
  setClickRewardsIndex(uuid: string): void {
    this.clickedGift = uuid;
  }

  getClickRewardsIndex(): string | undefined {
    return this.clickedGift;
  }

  protected get gifts(): NonNullable<GuildRecord['giftData']> {
    return this.getData()?.giftData ?? {};
  }

  private live(gifts: Record<string, GuildGiftInstance>, type: GiftType): GuildGiftEntry[] {
    const now = Invoke.userData.getServerTime();
    const userId = Invoke.userData.getUserInfo().userId!;
    return Object.entries(gifts)
      .filter(([, { expireTime }]) => expireTime > now)
      .map(([uuid, { senderInfo, ...gift }]) => {
        const isGetRewards = this.gifts.recordMap?.[uuid]?.[userId]?.giftId === gift.giftId;
        return { ...gift, ...senderInfo, type, uuid, isGetRewards };
      });
  }
}

function recordOf(uuid: string, claim: GuildGiftClaim): GuildGiftRecordEntry {
  const { giftId, position, rewardArr, receiverInfo, senderInfo } = claim;
  return {
    receiverId: receiverInfo.userId,
    receiverNickname: receiverInfo.nickname,
    receiverFlag: receiverInfo.flag,
    receiverHeadFrame: receiverInfo.headFrame,
    position,
    sendId: senderInfo.userId,
    sendNickname: senderInfo.nickname,
    sendFlag: senderInfo.flag,
    sendHeadFrame: senderInfo.headFrame,
    itemId: rewardArr[0]?.id,
    itemNum: rewardArr[0]?.num,
    giftId,
    uuid,
  };
}
