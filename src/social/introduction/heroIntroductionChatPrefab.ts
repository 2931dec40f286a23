/*
 * Pages of a unit's comments are fetched on one timer and sent across the screen one by one on
 * another, with `chatList` shared between the two. `show` resets all of that before it starts the
 * timers, and `onDisable` stops them and drops the list. The array also tells runs apart: `stop`
 * puts a new one in place, so a reply to a request of an earlier run no longer matches and is
 * ignored.
 */
import { asPlain } from '@/core/markup';
import { Invoke } from '@/core/services';
import { component, type NodeData } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { Bullets } from '@/ui/widgets/Bullets';
import { PAGE } from './Board';
import { type HeroCommentEntry, heroStrategyHelper } from './heroStrategyHelper';
import { withoutBreaks } from './writing';

const PAGE_SECONDS = 10;

/** Lets what players say about a unit fly by, one after the other, and then all over again. */
@component('heroIntroductionChatPrefab')
export class heroIntroductionChatPrefab extends DizaView<{ id: number }> {
  static readonly settings = ['pfbItem'];
  /** One of them: a node with a rich text. */
  pfbItem: NodeData | null = null;
  private chatList: HeroCommentEntry[] = [];
  private _itemIndex = 1;
  private _listIndex = 0;
  readonly bullets = new Bullets(this);

  protected show(): void {
    this.stop();
    // The value is the pause between two comments; without a row in the table it is 2 seconds.
    const [seconds = 2] = Invoke.Config.getRowAttr('arena_level_config', 'name', 'sub_space', 'value') ?? [];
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
    this.chatList = [];
    this._itemIndex = 1;
    this._listIndex = 0;
  }

  private readonly loadPage = (): void => {
    const { chatList } = this;
    heroStrategyHelper.commentList(
      { heroId: this.data!.id, page: this._itemIndex },
      ({ code, result }) => {
        // Meanwhile it may have been given another unit.
        if (code !== 200 || !this.isValid || chatList !== this.chatList) return;
        const comments = result?.commentArr ?? [];
        chatList.push(...comments);
        // A short page is the last, so the asking ends. A failed reply has returned before this
        // and left `_itemIndex` alone, so the next tick asks for the same page again.
        if (comments.length < PAGE) this.unschedule(this.loadPage);
        else this._itemIndex++;
      },
      true,
    );
  };

  private readonly fly = (): void => {
    const comment = this.chatList[this._listIndex];
    if (!comment) return;
    // Wraps at the present length, which grows with each page: after index 9 comes 0 if there are
    // 10 comments, but 10 if there are 13.
    this._listIndex = (this._listIndex + 1) % this.chatList.length;
    const text = asPlain(`${playerName(comment.nickname)}: ${withoutBreaks(comment.content)}`);
    this.bullets.fly(this.pfbItem!, ({ $RichText }) => {
      $RichText.string = `<outline color=#000000 width=2>${text}</outline>`;
    });
  };
}
