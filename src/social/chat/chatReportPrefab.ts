import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component, type Node } from '@/engine';
import { asName } from '@/player/playerName';
import { TextRow } from '@/ui/list/TextRow';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { PopupView } from '@/ui/screens/Popup';
import { type ChatMessage, type ChatMessageType, chatData } from './chatData';
import { wordsOf } from './shares';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.CHATTYPEREPORT_UPDATE]: [what: 'updateChatRepotSelect', index: number];
  }
}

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
  7: 'chat_reportCamp',
  8: 'chat_reportBattlefield',
};
const REASONS = [1, 2, 3, 4, 5, 6];
const [TICKED, OTHER] = ['#000000', '#7b7b7b'];
/** A row of one line of text, what surrounds the text, and what lies between two rows. */
const [ROW, FRAME, GAP] = [50, 24, 8];

/** What the rows share. */
interface Marks {
  ticked: ReadonlyMap<number, ChatReportEntry>;
  /** By the ids of the lines that have been laid out. */
  heights: Map<number, number>;
  cb(): void;
}

/** Marks what somebody has said for a report, and why. */
@component('chatReportPrefab')
export class chatReportPrefab extends PopupView<{ userId: number; nickname: Written }> {
  private readonly ticked = new Map<number, ChatReportEntry>();
  private readonly heights = new Map<number, number>();

  start(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.initScrollview([], 'chatReportListItem', (index) => {
      const { id = 0 } = $ScrollViewE.getScrollviewDatas<ChatMessage>()[index] ?? {};
      return (this.heights.get(id) ?? ROW) + GAP;
    });
    Invoke.Event.on(EventKeyEnum.CHATTYPEREPORT_UPDATE, inFront(this, this.onTick), this);
    super.start();
  }

  protected show({ userId, nickname }: { userId: number; nickname: Written }): void {
    this.$ui._labTitle.$i18nLabel.init('1_chat_100013', [asName(nickname)]);
    const { ticked, heights } = this;
    const { $ScrollViewE } = this.$ui._scrollview;
    const marks: Marks = { ticked, heights, cb: () => $ScrollViewE.refresh() };
    $ScrollViewE.setScrollviewDatas(chatData.getDataByChatUserId(userId), marks);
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
    const reasons = REASONS.filter((reason) => this.$ui[`_toggle${reason}`].$Toggle.isChecked);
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

/** A line that can be ticked, as high as its text. */
@component('chatReportListItem')
export class chatReportListItem extends TextRow<ChatMessage, Marks> {
  protected get text(): Node {
    return this.$ui._text;
  }

  protected show(line: ChatMessage): void {
    const { id = 0, type, senderInfo = {} } = line;
    const { ticked, heights } = this.other!;
    const { _toggle, _text } = this.$ui;
    _toggle.$Toggle.isChecked = ticked.has(id);
    const words = [ticked.has(id) ? TICKED : OTHER, asName(senderInfo.nickname), wordsOf(line)];
    _text.$i18nLabel.init(CHANNELS[type] ?? '1_chat_100027', words);
    this.node.height = heights.get(id) ?? ROW;
    if (!heights.has(id)) this.measureSoon();
  }

  protected heightWith(text: number): number {
    return Math.max(ROW, text + FRAME);
  }

  protected keep(height: number): void {
    this.other!.heights.set(this.data!.id ?? 0, height);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.CHATTYPEREPORT_UPDATE, 'updateChatRepotSelect', this.index);
  }
}
