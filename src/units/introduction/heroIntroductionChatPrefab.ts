/*
 * Lets players' comments on a unit cross the screen from right to left in an endless round. show
 * starts two timers: loadPage adds a page of comments to chatList until one comes short, and fly
 * takes the next comment and sends it off. Both work on the same list and start over whenever show
 * runs again. Each bullet gets a height within a configured band, is measured, and then moves out
 * on the left, where it is destroyed.
 */
import { asPlain } from '@/core/markup';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { type HeroCommentEntry, heroStrategyHelper } from '../strategy/heroStrategyHelper';
import { PAGE } from './Board';

declare module '@/core/tables' {
  interface Tables {
    /** Settings of the elite trials. Comments fly across the screen as they do there. */
    pveEliteConfig: { id: string; value: readonly number[] };
  }
}

const PAGE_SECONDS = 10;
/** Two in a row are this far apart. */
const APART = 40;
const MARGIN = 5;

const between = ([least, most]: readonly [number, number]): number => least + Math.random() * (most - least);
const eliteSetting = (id: string): readonly [number, number] => {
  const [low = 0, high = 0] = Invoke.Config.getRowAttr('pveEliteConfig', 'id', id, 'value') ?? [];
  return [low, high];
};

/** Lets what players say about a unit fly by, one after the other, and then all over again. */
@component('heroIntroductionChatPrefab')
export class heroIntroductionChatPrefab extends DizaView<{ id: number }> {
  static readonly settings = ['pfbItem'];
  /** One of them: a node with a rich text. */
  pfbItem: NodeData | null = null;
  private chatList: HeroCommentEntry[] = [];
  private _itemIndex = 1;
  private _listIndex = 0;
  private lastShowY: number | null = null;

  protected show(): void {
    // A view that is given another unit must first drop the timers and comments of the last one,
    // or both would run on together.
    this.stop();
    const [seconds = 2] = Invoke.Config.getRowAttr('arena_level_config', 'name', 'sub_space', 'value') ?? [];
    // The first page is asked for at once, as the timer would bring it only after PAGE_SECONDS.
    this.loadPage();
    this.schedule(this.fly, seconds);
    this.schedule(this.loadPage, PAGE_SECONDS);
  }

  onDisable(): void {
    this.stop();
  }

  private stop(): void {
    this.unschedule(this.fly);
    this.unschedule(this.loadPage);
    // The new array is also a mark: a reply that still holds the old one sees the difference in
    // loadPage and is ignored.
    Object.assign(this, { chatList: [], _itemIndex: 1, _listIndex: 0 });
  }

  private readonly loadPage = (): void => {
    const { chatList } = this;
    heroStrategyHelper.commentList({ heroId: this.data!.id, page: this._itemIndex }, ({ code, result }) => {
      // Meanwhile it may have been given another unit.
      if (code !== 200 || !this.isValid || chatList !== this.chatList) return;
      const comments = result?.commentArr ?? [];
      chatList.push(...comments);
      // A page with fewer than PAGE comments is the last, so only the loading stops. The page
      // number moves on after a full page alone, so a failed request is repeated at the next tick.
      if (comments.length < PAGE) this.unschedule(this.loadPage);
      else this._itemIndex++;
    });
  };

  private readonly fly = (): void => {
    const comment = this.chatList[this._listIndex];
    if (!comment) return;
    // With three comments the index runs 0, 1, 2, 0. The length is read afresh each time, so pages
    // that arrive later join the round.
    this._listIndex = (this._listIndex + 1) % this.chatList.length;
    const bullet = instantiate(this.pfbItem!);
    const text = asPlain(`${comment.nickname}: ${comment.content}`);
    bullet.$RichText.string = `<outline color=#000000 width=2>${text}</outline>`;
    bullet.setPosition(this.node.width / 2 + MARGIN, this.nextHeight(between(this.band)));
    this.node.addChild(bullet);
    // Only then it knows how long its text is.
    this.scheduleOnce(() => this.move(bullet), 0.05);
  };

  private get band(): readonly [number, number] {
    const { height } = this.node;
    const [low, high] = eliteSetting('pveElite_showRegion');
    // The setting is in percent of the height, counted from the bottom, while y is 0 in the
    // middle: at height 400, 50 and 100 give a band from 0 to 200.
    return [-height / 2 + (height * low) / 100, -height / 2 + (height * high) / 100];
  }

  /** Keeps away from the last one. */
  nextHeight(wanted: number): number {
    const [low, high] = this.band;
    const isNear = this.lastShowY !== null && Math.abs(wanted - this.lastShowY) < APART;
    const height = isNear ? wanted + (wanted < (low + high) / 2 ? APART : -APART) : wanted;
    this.lastShowY = height;
    return height;
  }

  private move(bullet: Node): void {
    if (!bullet.isValid) return;
    const { width } = this.node;
    // The setting gives the seconds for the width of the view alone. With width 600, 6 seconds and
    // a bullet of 190, the speed is 100 and the way 600 + 190 + 10 = 800, so the bullet flies for
    // 8 seconds.
    const speed = width / between(eliteSetting('pveElite_speed'));
    const way = width + bullet.width + 2 * MARGIN;
    tween(bullet)
      .to(way / speed, { x: -width / 2 - bullet.width - MARGIN })
      .call(() => bullet.destroy())
      .start();
  }
}
