import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asNow } from '@/player/asNow';
import { headPrefab } from '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type ChatMessage, ChatMessageType, SYSTEM_CELL } from './chatData';
import type { chatReportPrefab } from './chatReportPrefab';
import { chatTime } from './chatSysItem';
import { cellsOf, openShare, wordsOf } from './shares';

/** Reports go to whoever runs the game, if he takes any. */
const canReport = (): boolean => AppConst.CHAT_REPORT_URL_BASE !== '';

/** A line of the chat: what a player says, or the system. */
@component('chatItem')
export class chatItem extends DizaView<ChatMessage> {
  protected show(message: ChatMessage): void {
    const isSystem = message.cellType === SYSTEM_CELL || message.type === ChatMessageType.system;
    const { _talk, _chatSysItem } = this.$ui;
    _talk.active = !isSystem;
    _chatSysItem.active = isSystem;
    if (isSystem) _chatSysItem.$chatSysItem.setData(message);
    else this.showTalk(message);
  }

  private showTalk(message: ChatMessage): void {
    const { createTime = 0 } = message;
    const senderInfo = asNow(message.senderInfo ?? {});
    const { _headPrefab, _name, _time, _text, _btnReport } = this.$ui;
    _btnReport.active = canReport() && senderInfo.userId !== Invoke.userData.getUserInfo().userId;
    _headPrefab.getComponent(headPrefab)!.setData({ ...senderInfo, showLevel: true, isClickShowInfo: true });
    _name.$Label.string = playerName(senderInfo.nickname);
    _time.$Label.string = chatTime(createTime);
    _text.$i18nLabel.string = wordsOf(message);
    this.showShare(message);
  }

  /** What is shared may have a view of its own in the place of the text. */
  private showShare(message: ChatMessage): void {
    const cells = cellsOf(message);
    this.$ui._words.active = cells.every(([, info]) => !info);
    for (const [name, info] of cells) {
      const cell = this.$ui[name];
      cell.active = info !== null;
      cell.getComponent(DizaView)!.setData(info);
    }
  }

  _onTextTouchEnd(): void {
    if (this.data) openShare(this.data);
  }

  _onBtnReportTouchEnd(): void {
    const { userId, nickname } = this.data!.senderInfo!;
    if (!userId) return;
    const player = { userId, nickname: playerName(nickname) };
    openScreen<chatReportPrefab>('mainScene/prefabs/chatPrefab/chatReportPrefab', 'Canvas', player);
  }
}
