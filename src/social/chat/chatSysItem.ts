import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ChatMessage } from './chatData';
import { wordsOf } from './shares';

declare module '@/engine/core/node' {
  interface Node {
    readonly $chatSysItem: chatSysItem;
  }
}

export const chatTime = (ms: number): string => Invoke.userData.getServerMomentBy(ms).format('YYYY-MM-DD HH:mm:ss');

/** A line of the system. */
@component('chatSysItem')
export class chatSysItem extends DizaView<ChatMessage> {
  protected show(message: ChatMessage): void {
    this.$ui._sysText.$i18nLabel.string = wordsOf(message);
    this.$ui._sysTime.$Label.string = chatTime(message.createTime ?? 0);
  }
}
