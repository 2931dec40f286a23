import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { playerName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { GiftType, type GuildGiftEntry, type GuildGiftRow } from '../core/GuildGifts';
import { isAllGone, isShareUsed } from './claimGift';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.GUILD_WELFARE_CLICK]: [index: number, cell: Node];
    /** Nothing once the finger has left the gift. */
    [EventKeyEnum.GUILD_WELFARE]: [event?: NodeTouchEvent, gift?: GiftCell];
  }
}

export enum WelfareTab {
  buy = 1,
  lucky,
  claim,
}

/** A pack to buy, or one to send. */
export interface GiftPack {
  line: GuildGiftRow;
  select?: boolean;
}

export type GiftCell = GiftPack | GuildGiftEntry;

/** What all cells of a list share. */
export interface GiftCells {
  tab: WelfareTab;
  selected?: number;
}

export const giftRowOf = (cell: GiftCell): GuildGiftRow | null =>
  'line' in cell ? cell.line : Invoke.guildData.getGuildGiftById(cell.giftId);

function stateOfGift(gift: GuildGiftEntry): string {
  if (gift.isGetRewards) return 'welfare_claimed';
  if (isAllGone(gift)) return 'welfare_gone';
  return isShareUsed(gift.type) ? 'welfare_enough' : 'welfare_claim';
}

/** A gift of members, or a pack of them. A tap chooses it, and holding it tells what it holds. */
@component('guildWelfareItemPrefab')
export class guildWelfareItemPrefab extends DizaView<GiftCell, GiftCells> {
  protected show(cell: GiftCell): void {
    const row = giftRowOf(cell);
    if (!row) return;
    this.node.name = `${this.index}`;
    const { _itemIconPrefab, _labName, _labSender, _labState } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...row.gift_item[0] });
    _labName.$i18nLabel.init(row.gift_name);
    _labSender.$Label.string = 'line' in cell ? '' : playerName(cell.nickname);
    const [state, params] = this.stateOf(cell, row);
    _labState.$i18nLabel.init(state, params);
    this.showSelect(this.other?.selected === this.index);
  }

  private stateOf(cell: GiftCell, { id, type }: GuildGiftRow): [text: string, params?: number[]] {
    if (!('line' in cell)) return [stateOfGift(cell)];
    if (this.other?.tab === WelfareTab.buy) return [type === GiftType.lucky ? '7_guild19' : '7_guild18'];
    const { userId } = Invoke.userData.getUserInfo();
    const held = Invoke.guildData.getData()?.giftData?.luckyGiftNumMap?.[userId!]?.[id] ?? 0;
    return ['welfare_held', [held]];
  }

  showSelect(on: boolean): void {
    this.$ui._selected.active = on;
  }

  _onTouchEnd(): void {
    this.tell();
    Invoke.Event.emit(EventKeyEnum.GUILD_WELFARE_CLICK, this.index, this.node);
  }

  _onTouchLong(_node: Node, event: NodeTouchEvent): void {
    Invoke.Event.emit(EventKeyEnum.GUILD_WELFARE, event, this.data!);
  }

  _onTouchCancel(): void {
    this.tell();
  }

  /** The finger has left the gift. */
  private tell(): void {
    Invoke.Event.emit(EventKeyEnum.GUILD_WELFARE);
  }
}
