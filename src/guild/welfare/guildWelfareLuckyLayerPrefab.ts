import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { GiftType, type GuildGiftEntry } from '../core/GuildGifts';
import { guildHelper } from '../core/guildHelper';
import { claimGift, showClaimed } from './claimGift';
import { type GiftCell, type GiftPack, WelfareTab } from './guildWelfareItemPrefab';

/** The lucky gifts that the player can send, or all gifts that can be claimed. */
@component('guildWelfareLuckyLayerPrefab')
export class guildWelfareLuckyLayerPrefab extends DizaView<WelfareTab> {
  private cells: readonly GiftCell[] = [];

  protected show(tab: WelfareTab): void {
    const { guildData } = Invoke;
    this.cells = tab === WelfareTab.lucky ? guildData.getGuildGiftByType(GiftType.lucky) : guildData.getGuildAllGift();
    this.$ui._noTIps.active = tab === WelfareTab.claim && this.cells.length === 0;
    this.$ui._gifts.$ScrollViewE.setScrollviewDatas(this.cells, { tab });
    this.schedule(this.checkEnd, 1);
  }

  /** Gifts that run out leave the list. The clock tells: timers stand still while the page sleeps. */
  private checkEnd(): void {
    const now = Invoke.userData.getServerTime();
    const isOver = this.cells.some((cell) => !('line' in cell) && cell.expireTime <= now);
    if (isOver) Invoke.Event.emit(EventKeyEnum.GUILD_WELFARE_COUNTDOWN);
  }

  choose(index: number): void {
    const cell = this.cells[index];
    if (!cell) return;
    if ('line' in cell) this.send(cell);
    else claimGift(cell, () => this.claimed(cell));
  }

  private send({ line }: GiftPack): void {
    const held = Invoke.guildData.getData()?.giftData?.luckyGiftNumMap?.[Invoke.userData.getUserInfo().userId!];
    if (!held?.[line.id]) TooltipText.i18nShow('7_guild40');
    else guildHelper.giveLuckyGift({ giftId: line.id, content: '' }, () => TooltipText.i18nShow('7_guild41'));
  }

  @isComponentValid()
  private claimed(gift: GuildGiftEntry): void {
    showClaimed(gift);
  }
}
