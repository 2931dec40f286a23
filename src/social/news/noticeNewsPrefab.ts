/*
 * Shows queued broadcasts in a band, one at a time, and copies them into the chat. The queue lives
 * in Constants: showNext looks at its head, pass runs the broadcast as often as passesOf says, and
 * finish takes it off and asks for the next. News that arrives, a switch of the main page and the
 * end of a broadcast lead to showNext. It does nothing while a broadcast is running or the node
 * cannot be seen, so the news stays queued.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { Constants, type WanderingNews } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr, type TextParams } from '@/core/i18nMgr';
import { plainText } from '@/core/markup';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { JumpManager } from '@/player/JumpManager';
import { asName } from '@/player/playerName';
import { ChatMessageType, chatData, SYSTEM_CELL } from '@/social/chat/chatData';
import { Diza } from '@/ui/screens/Diza';

interface WanderingText {
  trigger: number;
  text: string;
  /** 1: above the middle. */
  position: number;
  /** 1: scrolls. */
  move: number;
  speed: number;
  /** In seconds; 0 for a single pass. */
  lastTime: number;
  superlinktext: string;
  /** A way of table `jump`. */
  superlink: number;
  /** Starts with 1 for the players' own channel. */
  sendToChannel: number[];
}

declare module '@/core/tables' {
  interface Tables {
    wanderingText: WanderingText;
  }
}

interface NewsArgs {
  nickname?: Written;
  itemArr?: ItemAmount[];
  summonIndex?: string;
  star?: number;
  quality?: number;
}

const ABOVE = 261;
const DELAY = 0.3;
/**
 * Seconds that a broadcast without movement stays when its row gives no time.
 */
const STANDING = 3;
const GRADES: Record<number, string> = { 5: 'S', 6: 'SS' };

const inWords = (key: string): string => `<LAN>${key}</LAN>`;

/** What fills the text of a broadcast. */
function paramsOf({ trigger, args }: WanderingNews): TextParams {
  const { nickname, itemArr, summonIndex = '', star = 0, quality = 0 } = args as NewsArgs;
  const id = itemArr?.[0]?.id ?? 0;
  const name = asName(nickname);
  switch (Number(trigger)) {
    case 1:
      return [name, inWords(summonIndex), inWords(Invoke.Card.GetNameById(id))];
    case 2:
      return [name, star, inWords(Invoke.Card.GetNameById(id))];
    case 3:
    case 4:
    case 5:
      return [name, inWords(Invoke.Bag.GetNameById(id))];
    case 6:
      return [name, GRADES[quality] ?? 'A'];
    default:
      return [];
  }
}

/** How long a pass takes and how many there are; what stands still has one. */
export function passesOf({ move, speed, lastTime }: Pick<WanderingText, 'move' | 'speed' | 'lastTime'>) {
  if (move !== 1) return { seconds: lastTime > 0 ? lastTime : STANDING, count: 1 };
  // Whole passes count, but at least one: at speed 200 a pass takes 6 seconds, so a lastTime of 20
  // gives 3 passes and one of 4 gives 1.
  const seconds = Math.floor(1200 / speed);
  return { seconds, count: Math.max(1, Math.floor(lastTime / seconds)) };
}

/** Tells what other players have achieved, one broadcast after another. Put it into a screen; it runs by itself. */
@component('noticeNewsPrefab')
export class noticeNewsPrefab extends Diza {
  /**
   * Set from showNext until finish, and so also the sign that a broadcast is running.
   */
  private row: WanderingText | null = null;
  private isLinkUsed = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.NOTICE_NEWS, this.showNext, this);
    // Its page may have been uncovered.
    Invoke.Event.on(EventKeyEnum.switch_main, this.showNext, this);
    this.hide();
    // News may have been queued before this node started to listen.
    this.showNext();
  }

  private hide(): void {
    this.$ui._band.active = false;
  }

  /** Covered screens are transparent, and the city is switched off then. */
  private isSeen(): boolean {
    // One transparent ancestor is enough to hide the node, so the chain is walked upwards,
    // starting with the node itself.
    for (let step: Node | null = this.node; step; step = step.parent) if (step.fade?.opacity === 0) return false;
    return this.node.activeInHierarchy;
  }

  private showNext(): void {
    if (this.row || !this.isSeen()) return;
    for (let news = Constants.getNextNews(); news; news = Constants.getNextNews()) {
      const row = Invoke.Config.getRow('wanderingText', { key: 'trigger', value: news.trigger, isAllowRowNull: true });
      if (row) {
        this.row = row.getInfo();
        this.node.setPosition(0, this.row.position === 1 ? ABOVE : 0);
        this.pass(news, this.row, passesOf(this.row).count);
        return;
      }
      // An unknown one must not hold up the others.
      Constants.removeNextNews();
    }
  }

  private pass(news: WanderingNews, row: WanderingText, left: number): void {
    const { _band, _layer, _text, _link } = this.$ui;
    // A moving layer goes from half the band's width on the right to beyond the left end: a band
    // of 600 and a text of 200 give 300 to -500.
    const edge = _band.width / 2;
    const { seconds } = passesOf(row);
    this.isLinkUsed = false;
    _band.active = true;
    // Nearly transparent during DELAY; the text's width is read only after it.
    _band.opacity = 1;
    _text.$i18nLabel.init(row.text, paramsOf(news));
    _link.active = Boolean(row.superlinktext);
    _layer.x = edge;
    const end = (): void => {
      this.hide();
      if (left > 1) this.pass(news, row, left - 1);
      else this.finish();
    };
    this.scheduleOnce(() => {
      _band.opacity = 255;
      this.copyToChat(news, row);
      if (row.move !== 1) {
        // Half the text's width to the left of the middle centres it.
        _layer.x = -_text.width / 2;
        this.scheduleOnce(end, seconds);
      } else {
        tween(_layer)
          .to(seconds, { x: -edge - _text.width })
          .call(end)
          .start();
      }
    }, DELAY);
  }

  /**
   * The order matters: showNext returns at once while row is set, and would show the same
   * broadcast again if it were still queued.
   */
  private finish(): void {
    this.row = null;
    Constants.removeNextNews();
    this.showNext();
  }

  private copyToChat(news: WanderingNews, { text, sendToChannel }: WanderingText): void {
    const message = {
      id: 0,
      type: sendToChannel[0] === 1 ? ChatMessageType.ownServer : ChatMessageType.system,
      senderInfo: { nickname: news.nickname ?? '' },
      cellType: SYSTEM_CELL,
      height: 120,
      // In the language that the player has when he reads it.
      get content(): Written {
        // The ampersand is restored last; done first, an escaped ampersand followed by lt; would
        // end up as a bracket.
        return plainText(i18nMgr._getLabel(text, paramsOf(news), true))
          .replaceAll('&lt;', '<')
          .replaceAll('&amp;', '&');
      },
      createTime: Invoke.userData.getServerTime(),
    };
    chatData.addSortChatInfo(message);
    Invoke.Event.emit(EventKeyEnum.MAINPAGECHATNEWS, message);
  }

  _onLinkTouchEnd(): void {
    // One jump per pass, since pass clears the flag; between broadcasts there is no row to follow.
    if (this.isLinkUsed || !this.row) return;
    this.isLinkUsed = true;
    JumpManager.jump(this.row.superlink);
  }
}
