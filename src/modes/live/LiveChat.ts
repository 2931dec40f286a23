import type { EventKeyEnum } from '@/core/EventKeyEnum';
import { asPlain } from '@/core/markup';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import type { Node, NodeData } from '@/engine';
import { asName, playerName } from '@/player/playerName';
import { Diza } from '@/ui/screens/Diza';
import { Bullets } from '@/ui/widgets/Bullets';

declare module '@/core/EventManager' {
  /** The push that has changed the match, with new lines of its chat; "all" draws everything anew. */
  interface EventArgs extends Record<LiveEvent, [push: string, lines?: readonly ChatLine[]]> {}
}

type LiveEvent = EventKeyEnum.pvpDuelInteract_update | EventKeyEnum.pvpEliteInteract_update;

/** 1 is what a player wrote; anything else an announcement: a name, its number and the side, separated by commas. */
export interface ChatLine {
  nickname: Written;
  type: number;
  content: Written;
  chatTime: number;
}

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

/** The base of the layers across which the chat of a live match flies, one line after the other. */
export abstract class LiveChat extends Diza {
  static readonly settings = ['pfbItem'];
  /** One line: a node with a rich text. */
  pfbItem: NodeData | null = null;
  /** What tells of the mode's pushes, and their names. */
  protected abstract readonly event: LiveEvent;
  protected abstract readonly pushes: { chat: string; status: string };
  /** Under which this device remembers the newest line. */
  protected abstract readonly mark: string;
  private chatList: ChatLine[] = [];
  /** When the newest line was written that flies or will. */
  private newest = 0;
  private readonly bullets = new Bullets(this);

  /** Seconds between two lines. */
  protected abstract seconds(): number;
  protected abstract isBetting(): boolean;

  start(): void {
    Invoke.Event.on(this.event, this.onEventUpdate, this);
    this.schedule(this.flyNext, this.seconds());
  }

  private onEventUpdate(push: string, list: readonly ChatLine[] = []): void {
    if (push === this.pushes.chat) this.accept(list);
    if (push !== this.pushes.status || this.isBetting()) return;
    this.chatList = this.chatList.filter(({ type }) => type !== ON_BETS);
  }

  /** After a reconnect the server may send some again. */
  private accept(list: readonly ChatLine[]): void {
    const newest = Math.max(this.newest, StorageEx.getInt(this.key, 0));
    this.chatList.push(...list.filter(({ chatTime }) => chatTime > newest));
    this.newest = Math.max(newest, ...list.map(({ chatTime }) => chatTime));
  }

  private get key(): string {
    return `user_${Invoke.userData.getUserInfo().userId}_${this.mark}`;
  }

  private flyNext(): void {
    const line = this.chatList.shift();
    if (!line) return;
    this.bullets.fly(this.pfbItem!, (bullet) => fill(bullet, line));
    StorageEx.set(this.key, line.chatTime);
  }
}

function fill(bullet: Node, { nickname, type, content }: ChatLine): void {
  if (type === TYPED) {
    bullet.$RichText.string = `<outline color=#000000 width=2>${asPlain(`${playerName(nickname)}: ${content}`)}</outline>`;
    return;
  }
  // The name may hold commas of its own.
  const fields = content.split(',');
  const [id, side] = fields.splice(-2);
  const color = side === SECOND_SIDE ? '#EF6666' : '#6DC1F1';
  const named = `<color=${color}>${asPlain(fields.join(','))}</color>`;
  const key = Invoke.Config.getRowAttr('pveEliteBulletChat', 'id', Number(id), 'des') ?? '';
  bullet.$i18nLabel.init(key, [asName(nickname), named]);
}
