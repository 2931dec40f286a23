import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { chatData } from './chatData';
import { chatHelper } from './chatHelper';
import type { PrivateChatPartner } from './privateChat';

/** Somebody with whom the player chats in private. */
@component('chatPchatListItem')
export class chatPchatListItem extends DizaView<PrivateChatPartner> {
  protected show({ userId, headIcon, headFrame, name }: PrivateChatPartner): void {
    const { _headPrefab, _name, _selected, _red } = this.$ui;
    _headPrefab.$headPrefab.setData({ flag: headIcon, headFrame });
    _name.$Label.string = playerName(name);
    _selected.active = chatData.getChatPrivateSingleData()?.userId === userId;
    _red.$Reminder.refreshReminder(Red.CHATSINGLECHATPEOREDPOINT, userId);
  }

  _onBgTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'updatePrivateChat', this.index);
  }

  _onBtnCloseTouchEnd(): void {
    chatHelper.removeChatUser(this.data!.userId);
    Invoke.Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'delPrivateChat', this.index);
  }
}
