import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent, view } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import type { GuildGiftRow } from '../core/GuildGifts';
import { type GiftCell, type GiftPack, giftRowOf, WelfareTab } from './guildWelfareItemPrefab';
import { guildWelfareLuckyLayerPrefab } from './guildWelfareLuckyLayerPrefab';
import { guildWelfareRecordPrefab } from './guildWelfareRecordPrefab';

/** Where members buy gifts for their guild, send lucky ones, and claim those of the others. */
@component('guildWelfarePrefab')
export class guildWelfarePrefab extends Popup {
  private tab = WelfareTab.buy;
  private selected = 0;
  private packs: GiftPack[] = [];

  start(): void {
    const { _tip, _lucky, _receive } = this.$ui;
    _lucky.$Reminder.refreshReminder(Red.GuildSendLuchetGifts);
    _receive.$Reminder.refreshReminder(Red.GuildGifts);
    _tip.active = false;
    Invoke.Event.on(Event.GUILD_WELFARE, this.showTip, this);
    Invoke.Event.on(Event.GUILD_WELFARE_CLICK, this.choose, this);
    for (const event of [Event.recharge_succ, Event.GUILD_UPDATE_FLAG, Event.GUILD_WELFARE_COUNTDOWN])
      Invoke.Event.on(event, this.updateUI, this);
    this.switchTo(WelfareTab.buy);
  }

  private get layer(): guildWelfareLuckyLayerPrefab {
    return this.$ui._luckyLayer.getComponent(guildWelfareLuckyLayerPrefab)!;
  }

  private switchTo(tab: WelfareTab): void {
    this.tab = tab;
    const { _headLayer, _luckyLayer, _buy, _lucky, _receive } = this.$ui;
    _headLayer.active = tab === WelfareTab.buy;
    _luckyLayer.active = tab !== WelfareTab.buy;
    for (const [i, node] of [_buy, _lucky, _receive].entries()) node.$Toggle.isChecked = i + 1 === tab;
    this.updateUI();
    this.layer.$ui._gifts.$ScrollViewE.refreshScrollview();
  }

  protected updateUI(): void {
    this.$ui._records.getComponent(guildWelfareRecordPrefab)!.setData();
    if (this.tab !== WelfareTab.buy) {
      this.layer.setData(this.tab);
      return;
    }
    const rows = Invoke.Config.getRowInfos('guildGift').filter(({ payid }) => payid);
    this.packs = rows.map((line, i) => ({ line, select: i === this.selected }));
    this.$ui._packs.$ScrollViewE.setScrollviewDatas(this.packs, { tab: this.tab, selected: this.selected });
    this.initDonate();
  }

  /** A jump may open the dialog again over itself: each hears of its own cells. */
  private choose(index: number, cell: Node): void {
    if (!cell.isInside(this.node)) return;
    if (this.tab !== WelfareTab.buy) this.layer.choose(index);
    else if (index !== this.selected) {
      this.selected = index;
      this.updateUI();
    }
  }

  // ---- Buying

  private get pack(): GuildGiftRow | undefined {
    return this.packs[this.selected]?.line;
  }

  /** How many more of the pack the player, and the whole guild, can buy. */
  private get left(): [own: number, guild: number] {
    const { id = 0, person_limit_num = 0, guild_limit_num = 0 } = this.pack ?? {};
    const { guildData } = Invoke;
    return [
      Math.max(0, person_limit_num - guildData.getGuildGiftSendCount(id)),
      Math.max(0, guild_limit_num - guildData.getGuildGiftsSendCount(id)),
    ];
  }

  private initDonate(): void {
    const { pack } = this;
    if (!pack) return;
    const { _rewards, _personalbuyNum, _guildbuyNum, _money } = this.$ui;
    _rewards.$ScrollViewE.setScrollviewDatas(explained(pack.sender_reward));
    const [own, guild] = this.left;
    _personalbuyNum.$i18nLabel.init(own ? '7_guild28' : '7_guild29', [own]);
    _guildbuyNum.$i18nLabel.init(guild ? '7_guild30' : '7_guild31', [guild]);
    const price = Invoke.Config.getRowAttr('pay', 'id', pack.payid, 'price') ?? 0;
    _money.$i18nLabel.init('7_guild32', [price / 100]);
  }

  /** What the buyer writes goes with the gift; `recharge_succ` tells that it was paid. */
  _onGiveTouchEnd(): void {
    const [own, guild] = this.left;
    if (!own) TooltipText.i18nShow('7_guild43');
    else if (!guild) TooltipText.i18nShow('7_guild44');
    else {
      const { $EditBox } = this.$ui._editbox;
      const content = $EditBox.string || $EditBox.placeholder;
      netPayHelper.pay(this.pack!.payid, undefined, { content });
    }
  }

  // ---- What a gift holds, while it is held

  private showTip(event?: NodeTouchEvent, gift?: GiftCell): void {
    const { _tip } = this.$ui;
    const row = gift && giftRowOf(gift);
    _tip.active = Boolean(row);
    if (!row) return;
    const [item] = row.gift_item;
    const { x, y } = _tip.parent!.toLocal(event!.currentTarget!.worldPosition);
    const right = (view.width - _tip.width) / 2;
    _tip.setPosition(Math.min(x, right), y + _tip.height * 0.9);
    writeIn(_tip, 'name', '7_guild38', [`<LAN>${Invoke.Bag.GetNameById(item.id)}</LAN>`, item.num]);
    writeIn(_tip, 'descrip', '7_guild39', [row.gift_num]);
  }

  // ---- Tabs

  _onBuyTouchEnd(): void {
    this.switchTo(WelfareTab.buy);
  }

  _onLuckyTouchEnd(): void {
    this.switchTo(WelfareTab.lucky);
  }

  _onReceiveTouchEnd(): void {
    this.switchTo(WelfareTab.claim);
  }
}

const writeIn = (node: Node, child: string, text: string, params: (string | number)[]): void =>
  node.getChildByName(child)!.$i18nLabel.init(text, params);
