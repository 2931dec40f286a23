import { EventKeyEnum } from '@/core/EventKeyEnum';
import { asPlain } from '@/core/markup';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, type NodeData } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { Bullets, eliteConfig } from '@/ui/widgets/Bullets';
import { markKey } from './eliteMarks';
import { pvpEliteHelper } from './pvpEliteHelper';
import { BETTING } from './pvpEliteInteractBet';
import type { EliteChat } from './records';

declare module '@/core/tables' {
  interface Tables {
    /** Lines that the server fills in. */
    pveEliteBulletChat: { id: number; des: string };
  }
}

const TYPED = 1;
/** Of lines that make sense only as long as bets are taken. */
const ON_BETS = 0;
const SECOND_SIDE = '2';

/** The chat of the live room flies across it. */
@component('pvpEliteChat')
export class pvpEliteChat extends Diza {
  static readonly settings = ['pfbItem'];
  /** One line: a node with a rich text. */
  pfbItem: NodeData | null = null;
  private chatList: EliteChat[] = [];
  private readonly bullets = new Bullets(this);

  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    this.schedule(this.scheduleChat, eliteConfig('pveElite_time')[0] ?? 1);
  }

  private onEventUpdate(push: string, list: EliteChat[] = []): void {
    if (push === 'on_pve_elite_chat_change') this.accept(list);
    const match = pvpEliteHelper.getGussInfo();
    if (push === 'on_pve_elite_status_change' && match && match.status !== BETTING) {
      this.chatList = this.chatList.filter(({ type }) => type !== ON_BETS);
    }
  }

  /** After a reconnect the server may send some again. */
  private accept(list: readonly EliteChat[]): void {
    const newest = StorageEx.getInt(markKey('pvpelite_chatMaxTime'), 0);
    const fresh = list.filter(({ chatTime }) => chatTime > newest);
    if (fresh.length === 0) return;
    this.chatList.push(...fresh);
    StorageEx.set(markKey('pvpelite_chatMaxTime'), Math.max(...fresh.map(({ chatTime }) => chatTime)));
  }

  private scheduleChat(): void {
    const chat = this.chatList.shift();
    if (!chat) return;
    const { nickname, type, content } = chat;
    this.bullets.fly(this.pfbItem!, (bullet) => {
      if (type === TYPED) {
        const text = asPlain(`${nickname}: ${content}`);
        bullet.$RichText.string = `<outline color=#000000 width=2>${text}</outline>`;
        return;
      }
      // What stands in front may hold commas of its own.
      const fields = content.split(',');
      const [id, side] = fields.splice(-2);
      const color = side === SECOND_SIDE ? '#EF6666' : '#6DC1F1';
      const marked = `<color=${color}>${asPlain(fields.join(','))}</color>`;
      const key = Invoke.Config.getRowAttr('pveEliteBulletChat', 'id', Number(id), 'des') ?? '';
      bullet.$i18nLabel.init(key, [asWritten(nickname), marked]);
    });
  }
}
