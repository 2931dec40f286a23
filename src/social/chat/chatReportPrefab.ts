import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { asWritten, type Written } from '@/core/written';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { type ChatMessage, type ChatMessageType, chatData } from './chatData';

/** A line that the report is about. */
export interface ChatReportEntry {
  chatId: number;
  chatType: ChatMessageType;
  chatStr: string;
}

/** How a line is written, by the channel that it was said on. */
const CHANNELS: Record<number, string> = {
  1: '1_chat_100027',
  2: '1_chat_100025',
  4: '1_chat_100024',
  5: '1_chat_100026',
};
const REASONS = [1, 2, 3, 4, 5, 6];
const [TICKED, OTHER] = ['#000000', '#7b7b7b'];

/** Marks what somebody has said for a report, and why. */
@component('chatReportPrefab')
export class chatReportPrefab extends PopupView<{ userId: number; nickname: Written }> {
  private readonly ticked = new Map<number, ChatReportEntry>();

  start(): void {
    Invoke.Event.on(EventKeyEnum.CHATTYPEREPORT_UPDATE, this.onTick, this);
    super.start();
  }

  protected show({ userId, nickname }: { userId: number; nickname: Written }): void {
    this.$ui._labTitle.$i18nLabel.init('1_chat_100013', [asWritten(nickname)]);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(chatData.getDataByChatUserId(userId), this.ticked);
  }

  private onTick(action: string, index: number): void {
    const line = this.$ui._scrollview.$ScrollViewE.getScrollviewDatas<ChatMessage>()[index];
    if (action !== 'updateChatRepotSelect' || !line?.id) return;
    const { id, type, content } = line;
    if (!this.ticked.delete(id)) this.ticked.set(id, { chatId: id, chatType: type, chatStr: content });
    this.updateUI();
  }

  _onBtnSureTouchEnd(): void {
    const address = AppConst.CHAT_REPORT_URL_BASE;
    const tell = (isSent: boolean) => TooltipText.i18nShow(isSent ? '6_chat_10002' : 'chat_reportFailed');
    if (address) Invoke.Http.postRequest(address, this.report, (status) => tell(status === 200));
    else tell(false);
  }

  private get report(): object {
    const reasons = REASONS.filter((reason) => this.$ui[`_toggle${reason}`]!.$Toggle.isChecked);
    const reporter = Invoke.userData.getUserInfo().userId;
    return {
      reporter,
      userId: this.data!.userId,
      gameId: Invoke.userData.getGameId(),
      reasons,
      lines: [...this.ticked.values()],
    };
  }
}

/** A line that can be ticked. */
@component('chatReportListItem')
export class chatReportListItem extends DizaView<ChatMessage, ReadonlyMap<number, ChatReportEntry>> {
  protected show({ id = 0, type, senderInfo = {}, content }: ChatMessage): void {
    const isTicked = this.other!.has(id);
    const { _toggle, _text } = this.$ui;
    _toggle.$Toggle.isChecked = isTicked;
    const words = [isTicked ? TICKED : OTHER, asWritten(senderInfo.nickname), asWritten(content)];
    _text.$i18nLabel.init(CHANNELS[type] ?? '1_chat_100027', words);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.CHATTYPEREPORT_UPDATE, 'updateChatRepotSelect', this.index);
  }
}
