import { BattleRecordMgr, FIRST_SIDE } from '@/battle/BattleRecordMgr';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { DizaView } from '@/ui/DizaView';
import { headPrefab } from '@/ui/headPrefab';
import { openScreen } from '@/ui/openScreen';
import { type ChatMessage, ChatMessageType, SYSTEM_CELL } from './chatData';
import { ChatShareType } from './chatHelper';
import { chatTime } from './chatSysItem';
import { readShare, type Share } from './privateChat';

const wordsOf = ({ type, info }: Share): TextParams =>
  (type === ChatShareType.BATTLE_VIDEO ? [info.nickL, info.nickR] : [info.name]).map(asWritten);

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

  private showTalk({ content, senderInfo = {}, createTime = 0 }: ChatMessage): void {
    const { _headPrefab, _name, _time, _text, _btnReport } = this.$ui;
    _btnReport.active = senderInfo.userId !== Invoke.userData.getUserInfo().userId;
    _headPrefab.getComponent(headPrefab)!.setData({ ...senderInfo, showLevel: true, isClickShowInfo: true });
    _name.$Label.string = senderInfo.nickname ?? '';
    _time.$Label.string = chatTime(createTime);
    const share = readShare(content, senderInfo.userId);
    if (share) _text.$i18nLabel.init(`chat_share${share.type}`, wordsOf(share));
    else _text.$i18nLabel.string = asWritten(content);
  }

  /** Battles that were shared can be watched. */
  _onTextTouchEnd(): void {
    const { content = '', senderInfo } = this.data ?? {};
    const share = readShare(content, senderInfo?.userId);
    if (share?.type === ChatShareType.BATTLE_VIDEO && share.info.uuid) {
      BattleRecordMgr.playBattleVideo(share.info.uuid, false, false, FIRST_SIDE);
    }
  }

  _onBtnReportTouchEnd(): void {
    const { userId, nickname } = this.data!.senderInfo!;
    openScreen('mainScene/prefabs/chatPrefab/chatReportPrefab', 'Canvas', { userId, nickname });
  }
}
