import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isCovered } from '@/core/loader/occlusion';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { ChatChannel, type ChatMessage, chatData } from './chatData';
import { chatHelper } from './chatHelper';
import './chatItem';
import './chatPchatListItem';
import { canSpeak, chatSetting, sendChat } from './chatSend';
import { addPartners, CHAT, type PrivateChatPartner, privatePartners, removePartner } from './privateChat';

const TABS: Record<string, ChatChannel> = {
  _toggle1: ChatChannel.ownServer,
  _toggle2: ChatChannel.crossServer,
  _toggle3: ChatChannel.guild,
  _toggle4: ChatChannel.system,
  _toggle5: ChatChannel.private,
  _toggle6: ChatChannel.camp,
  _toggle7: ChatChannel.battlefield,
};
/** Only those who take part in a star-map war have them. */
const WAR_TABS = ['_toggle6', '_toggle7'];
const LINE = 110;

const isPartnerBlocked = (): boolean =>
  chatData.getBlackUserIdList().includes(chatData.getChatPrivateSingleData()?.userId ?? 0);

const tabOf = (channel: number): string => Object.keys(TABS).find((name) => TABS[name] === channel) ?? '_toggle1';

/** The chat: one tab for each channel, and the player's private partners beside their talks. */
@component('chatPrefab')
export class chatPrefab extends Popup {
  private first: number = ChatChannel.ownServer;
  private partners: PrivateChatPartner[] = [];
  private lines: readonly ChatMessage[] = [];

  /** What others tell the chat, by `CHATTYPEDATA_UPDATE`. */
  private readonly actions: Record<string, (data: never) => void> = {
    getChatTypeData: (lines: ChatMessage[]) => this.showLines(lines),
    addSortChatInfo: (lines: ChatMessage[]) => this.onNewLine(lines),
    updatePrivateChat: (index: number) => this.choosePartner(this.partners[index]),
    delPrivateChat: (index: number) => this.dropPartner(index),
    privateChatJump: (partner: PrivateChatPartner) => this.setPrivateChatJumpData(partner),
    friendAddBlack: () => this.onBlocked(),
    pchatScrollViewRedPoint: () => this.onPrivateNews(),
  };

  /** Opens on the talk with somebody. */
  setPrivateChatJumpData(partner: PrivateChatPartner): void {
    chatData.setChatPrivateSingleData(partner);
    this.setDefaultClientType(ChatChannel.private);
  }

  /** Opens on a channel. */
  setDefaultClientType(channel: number): void {
    this.first = channel;
    if (this.isStarted) this.openDefaultClientType();
  }

  start(): void {
    this.closeFormer();
    const { _messages, _edit, _toggle5, _tabs } = this.$ui;
    _messages.$ScrollViewE.initScrollview([], 'chatItem', (index) => this.lines[index]?.height ?? LINE);
    _edit.$EditBox.maxLength = chatSetting('text_length');
    _toggle5.$Reminder.refreshReminder(Red.CHATSINGLECHATREDPOINT);
    Invoke.Event.on(EventKeyEnum.CHATTYPEDATA_UPDATE, this.onUpdate, this);
    useTabs(_tabs, tabOf(this.first), (name) => this.switchTo(TABS[name]));
    this.slideIn();
  }

  /** There is one chosen channel: what is typed in a chat beneath another page would go to that of this one. */
  private closeFormer(): void {
    const first = Invoke.Loader.findPrefabNode(CHAT);
    if (first !== this.node) first?.destroy();
  }

  /** What is typed stays. */
  protected updateUI(): void {
    this.switchTo(chatData.getChatType());
  }

  private slideIn(): void {
    const { _panel } = this.$ui;
    // Its place depends on the window.
    for (const node of [this.node, _panel]) node.$Widget?.arrange();
    const { x } = _panel;
    _panel.x = x - _panel.width;
    tween(_panel).to(0.2, { x }).start();
  }

  private onUpdate(action: string, data?: unknown): void {
    this.actions[action]?.(data as never);
  }

  private openDefaultClientType(): void {
    this.$ui[tabOf(this.first)].$Toggle.isChecked = true;
    this.switchTo(this.first);
  }

  private switchTo(channel: number): void {
    chatData.setChatType(channel);
    // A war may begin or end meanwhile; the tab that the player looks at stays.
    for (const name of WAR_TABS) this.$ui[name].active = TABS[name] === channel || canSpeak(TABS[name]);
    const isPrivate = channel === ChatChannel.private;
    this.$ui._side.active = isPrivate;
    this.$ui._speak.active = canSpeak(channel);
    if (isPrivate) this.openPrivate();
    else if (channel === ChatChannel.guild && !Invoke.userData.getUserInfo().guildId) {
      TooltipText.i18nShow('1_chat_100007');
      this.showLines([]);
    } else chatData.getChatByTypeInfo(channel);
  }

  // ---- The lines

  private showLines(lines: readonly ChatMessage[]): void {
    const { _messages, _labEmpty } = this.$ui;
    const staysThere = this.isReadingBack(lines);
    this.lines = lines;
    _labEmpty.active = lines.length === 0;
    _messages.$ScrollViewE.setScrollviewDatas(lines);
    if (lines.length > 0 && !staysThere) _messages.$ScrollViewE.scrollToIndex(lines.length - 1);
  }

  /** Scrolled up in a talk that goes on; who says something himself wants to see it. */
  private isReadingBack(lines: readonly ChatMessage[]): boolean {
    const { scrollOffset, maxScrollOffset } = this.$ui._messages.$ScrollView;
    const isSameTalk = lines.includes(this.lines.at(-1)!);
    const isOwn = lines.at(-1)?.senderInfo?.userId === Invoke.userData.getUserInfo().userId;
    return isSameTalk && !isOwn && scrollOffset.y < maxScrollOffset.y - LINE / 2;
  }

  private onNewLine(lines: readonly ChatMessage[]): void {
    if (chatData.getChatType() === ChatChannel.private) this.showTalk();
    else this.showLines(lines);
  }

  /** Asking for the talk also notes that it has been seen: beneath another page nobody sees it. */
  private showTalk(): void {
    if (isCovered(this.node)) return;
    chatData.getChatByTypeInfo(ChatChannel.private, chatData.getChatPrivateSingleData()?.userId);
  }

  onOpacityByFullScreen(): void {
    if (chatData.getChatType() === ChatChannel.private) this.showTalk();
  }

  // ---- Private partners

  private openPrivate(): void {
    this.choosePartner((!isPartnerBlocked() && chatData.getChatPrivateSingleData()) || privatePartners()[0]);
    scrollToDot(this.$ui._partners, this.partners, ({ userId }) => chatData.countUnseen(userId) > 0);
    if (chatData.getPrivateChatList().length > 0) return;
    chatHelper.getPrivateList(() => {
      addPartners(chatData.getPrivateChatList());
      if (!this.isValid || chatData.getChatType() !== ChatChannel.private) return;
      if (chatData.getChatPrivateSingleData()) this.showPartners();
      else this.choosePartner(privatePartners()[0]);
    });
  }

  private showPartners(): void {
    this.partners = privatePartners();
    this.$ui._partners.$ScrollViewE.setScrollviewDatas(this.partners);
  }

  /** Maybe somebody new has written. */
  private onPrivateNews(): void {
    ReminderProxy.changeValue(Red.CHATSINGLECHATREDPOINT);
    this.showPartners();
  }

  /** Who is blocked is no longer talked to, nor heard. */
  private onBlocked(): void {
    const isPrivate = chatData.getChatType() === ChatChannel.private;
    if (!isPartnerBlocked()) this.showPartners();
    else if (isPrivate) this.choosePartner(privatePartners()[0]);
    else chatData.setChatPrivateSingleData(null);
    if (!isPrivate) chatData.getChatByTypeInfo(chatData.getChatType());
  }

  private choosePartner(partner: PrivateChatPartner | undefined): void {
    chatData.setChatPrivateSingleData(partner ?? null);
    this.showPartners();
    if (partner) this.showTalk();
    else this.showLines([]);
  }

  private dropPartner(index: number): void {
    const partner = this.partners[index];
    if (!partner) return;
    removePartner(partner.userId);
    if (chatData.getChatPrivateSingleData()?.userId === partner.userId) this.choosePartner(privatePartners()[0]);
    else this.showPartners();
  }

  // ---- Buttons

  _onBtnSendTouchEnd(): void {
    const { $EditBox } = this.$ui._edit;
    const typed = $EditBox.string;
    const giveBack = () => {
      if (this.isValid) $EditBox.string ||= typed;
    };
    if (sendChat(typed, giveBack)) $EditBox.string = '';
  }
}
