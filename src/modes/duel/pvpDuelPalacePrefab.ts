/*
 * A full screen that pages through the palace members, with a salvo on the player's own page and
 * admiration on the others. `initList` fetches the members and fits the pages to them, then
 * `refreshUI` draws what belongs to the page in view; the order matters, as `member` looks up
 * `_list` by page index. Turning a page only refreshes, whereas a palace push or a received reward
 * does both. The reward records are requested per member and kept until the next reward clears
 * them.
 */
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { Written } from '@/core/written';
import { component, instantiate, type NodeData, PAGES_CHANGED } from '@/engine';
import { asName, playerName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/ui/list/ScrollViewE';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { duelConfig } from './DuelTimes';
import { pvpDuelHelper } from './pvpDuelHelper';
import type { PalaceMember, PalaceReply } from './records';

const TIPS = 'mainScene/prefabs/pvpDuelPalace/pvpDuelPalaceTipsPrefab';
const PICTURES = '$bundleRes/public/heroPicture/';
/** Portraits of a captain's skin share one picture. */
const SKIN = 2;

/** What somebody has received for a member. */
interface RewardRecord extends ItemAmount {
  nickname: Written;
  recTime: number;
}

/**
 * Decides between salvo and admiration, and with it the button text, the rewards on show, the
 * request and the source of the portrait.
 */
const isOwn = ({ userId }: PalaceMember): boolean => userId === Invoke.userData.getUserInfo().userId;

/** The best of the server, a page each: they fire salvos, and the others admire them. */
@component('pvpDuelPalacePrefab')
export class pvpDuelPalacePrefab extends FullScreen {
  static readonly settings = ['pfbPage'];
  /** A page, with a `pvpDuelPalaceItemPrefab`. */
  pfbPage: NodeData | null = null;
  private _list: PalaceMember[] = [];
  /**
   * By the member's user id. An empty list counts as known too, so it is not requested again until
   * `showRewards` clears the map.
   */
  private readonly records = new Map<number, RewardRecord[]>();

  start(): void {
    const { _pageview } = this.$ui;
    this.initList();
    _pageview.on(PAGES_CHANGED, this.refreshUI, this);
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    this.refreshUI();
  }

  private initList(): void {
    this._list = pvpDuelHelper.getPalaceMembers();
    this.showPortraits();
  }

  /** Each week the palace has other members. */
  private showPortraits(): void {
    const { $PageView } = this.$ui._pageview;
    // `slice` copies the surplus pages, so removing them does not upset the loop: with 5 pages and
    // 3 members, those at index 3 and 4 go.
    for (const page of $PageView.pages.slice(this._list.length)) $PageView.removePage(page);
    for (const [i, member] of this._list.entries()) {
      // The page at this place is reused, and a new one is made only where members outnumber
      // pages. A new page has no parent yet, which is how it is picked out for adding.
      const page = $PageView.pages[i] ?? instantiate(this.pfbPage!);
      page.getComponent(pvpDuelPalaceItemPrefab)!.setData(member);
      if (!page.parent) $PageView.addPage(page);
    }
  }

  /**
   * Undefined when the palace is empty or the index lies past the list, so callers have to check
   * it.
   */
  private get member(): PalaceMember | undefined {
    return this._list[this.$ui._pageview.$PageView.pageIndex];
  }

  private onEventUpdate(push: string): void {
    // The event carries other kinds of push as well, and those leave the palace as it is.
    if (push !== 'on_arena_level_palace_change') return;
    this.initList();
    this.refreshUI();
  }

  private refreshUI(): void {
    const { member } = this;
    const { $ui } = this;
    $ui._nodeMember.active = member !== undefined;
    $ui._labNone.active = member === undefined;
    if (!member) return;
    const [count, own] = [pvpDuelHelper.getPalaceCount(member), isOwn(member)];
    $ui._labRank.$i18nLabel.init('7_pvpDuel_2', [member.rank]);
    $ui._labName.$Label.string = playerName(member.nickname);
    $ui._labCombat.$i18nLabel.init('7_pvpDuel_3', [member.combat ?? 0]);
    $ui._labPopularity.$Label.string = `${member.popularityCount ?? 0}`;
    $ui._labReverre.$i18nLabel.init(own ? '7_pvpDuel_26' : '7_pvpDuel_5');
    $ui._labCount.$i18nLabel.init('9_wavechallenge_14', [count]);
    // Dot and button go by the same count: above 0 the dot shows, at exactly 0 the button turns
    // grey.
    $ui._red.active = count > 0;
    GrayTool.grayNode($ui._reverre, count === 0, 1);
    const rewards = duelConfig<ItemAmount>(own ? 'salvo_reward_show' : 'admire_reward_show');
    $ui._scrollview.$ScrollViewE.setScrollviewDatas(explained(rewards));
    this.showPoint();
    this.getRewardRecord(member);
  }

  private showPoint(): void {
    const { pageIndex, pageCount } = this.$ui._pageview.$PageView;
    // The index counts from 0: the first of 3 pages reads "1 / 3" and has only the right arrow.
    this.$ui._labPage.$Label.string = `${pageIndex + 1} / ${pageCount}`;
    this.$ui._btnLeft.active = pageIndex > 0;
    this.$ui._btnRight.active = pageIndex < pageCount - 1;
  }

  _onBtnLeftTouchEnd(): void {
    const { $PageView } = this.$ui._pageview;
    $PageView.turnTo($PageView.pageIndex - 1);
  }

  _onBtnRightTouchEnd(): void {
    const { $PageView } = this.$ui._pageview;
    $PageView.turnTo($PageView.pageIndex + 1);
  }

  // ---- Who has received what

  private getRewardRecord(member: PalaceMember): void {
    const known = this.records.get(member.userId);
    // Runs even when nothing is known yet, handing over `undefined` in place of the former
    // member's lines. The member goes along because the lines name them.
    this.$ui._scrollviewRecord.$ScrollViewE.setScrollviewDatas(known, member);
    if (known) return;
    askUntilKnown(this, (answered) =>
      pvpDuelHelper.adminUserRewardRecord({ admireUserId: member.userId }, ({ rewardUserArr = [] }) => {
        // An entry of the reply may hold several rewards, and each gets a line: two people with 2
        // and 1 items make 3 lines.
        const records = rewardUserArr.flatMap(({ nickname, recTime, rewardArr }) =>
          rewardArr.map(({ id, num }) => ({ nickname, recTime, id, num })),
        );
        // Stored before the check below, so that a late answer still spares a request when the
        // player turns back to this member.
        this.records.set(member.userId, records);
        // Meanwhile the player may have turned to another.
        if (!answered() || this.member?.userId !== member.userId) return;
        this.$ui._scrollviewRecord.$ScrollViewE.setScrollviewDatas(records, member);
      }),
    );
  }

  // ---- Salvos and admiration

  _onReverreTouchEnd(): void {
    const { member } = this;
    if (!member) return;
    // Stops here before any request is sent, since the button's grey look alone is no check.
    if (pvpDuelHelper.getPalaceCount(member) === 0) {
      TooltipText.i18nShow('9_hunt_98');
      return;
    }
    const done = (reply: PalaceReply): void => this.showRewards(reply);
    if (isOwn(member)) pvpDuelHelper.requestSalvo(done);
    else pvpDuelHelper.requestAdmire({ admireUserId: member.userId }, done);
  }

  private showRewards(reply: PalaceReply): void {
    // The rewards appear even if this screen has been closed meanwhile; only the refresh after
    // them needs a valid node. The luck tip is passed as the click callback rather than opened at
    // once.
    getItems.show({ getItemList: reply.rewardArr, cbClick: () => this.showLuck(reply) });
    if (!this.isValid) return;
    // The kept lists lack the reward just given, so they go before `refreshUI` asks again.
    this.records.clear();
    this.initList();
    this.refreshUI();
  }

  private showLuck({ bLucky }: PalaceReply): void {
    if (bLucky && this.isValid) openScreen(TIPS, 'Canvas');
  }
}

/** A member's portrait; the player's own is always the present one. */
@component('pvpDuelPalaceItemPrefab')
export class pvpDuelPalaceItemPrefab extends DizaView<PalaceMember> {
  protected show(member: PalaceMember): void {
    const { Config, Loader, userData } = Invoke;
    // If the player's own info names no picture, the one in the member's record serves after all.
    const chosen = (isOwn(member) && userData.getUserInfo().mainPage) || member.mainPage;
    const type = chosen && Config.getRowAttr('avatarConfig', 'id', chosen, 'type', true);
    // For this type the row is looked up by type instead of id, which leads every such portrait to
    // the same `mainPage`. For other types `skin` is false and `chosen` itself names the picture.
    const skin = type === SKIN && Config.getRowAttr('avatarConfig', 'type', SKIN, 'mainPage', true);
    Loader.loadSpriteFrame(`${PICTURES}${skin || chosen}`, this.$ui._picture.$Sprite);
  }
}

/**
 * A line of the reward record; `other` is the member whose page the reward belongs to.
 */
@component('pvpDuelPalaceNoticetPrefab')
export class pvpDuelPalaceNoticetPrefab extends DizaView<RewardRecord, PalaceMember> {
  protected show({ nickname, recTime, id, num }: RewardRecord): void {
    const item = `<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`;
    const params = [asName(nickname), asName(this.other?.nickname), item, `*${num}`];
    this.$ui._labText.$i18nLabel.init('7_pvpDuel_27', params);
    // `recTime` is divided down to whole seconds first: 90500 goes in as 90.
    const [key, count] = TimeTool.passTime(Math.floor(recTime / 1000));
    this.$ui._labTime.$i18nLabel.init(key, [count]);
  }
}
