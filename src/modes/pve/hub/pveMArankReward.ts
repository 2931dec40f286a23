/*
 * Shows, by boss, who cleared each level first, and lets the player claim what that brings.
 * `openFirstClears` hands the popup a mode, its tabs and the chosen place; the mode holds the data
 * and is passed on to tabs and items. Answers and claims change that data and then emit
 * SHOW_MAFIESTREWARD, upon which the popup reads the levels from the mode again. Choosing a tab
 * replaces the popup's own data instead.
 */
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { PlayerHead } from '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.SHOW_MAFIESTREWARD]: [mode: FirstClears];
  }
}

/** Who was the first of the server to clear a level. */
export interface FirstClearer extends PlayerHead {
  /** The level. */
  id: number;
  userId: number;
  nickname: Written;
  time: number;
}

/** A level with what its first clear has brought to everybody. */
export interface FirstClear {
  id: number;
  /**
   * Orders the levels that are otherwise in the same state.
   */
  lv: number;
  /** Text key and parameters. */
  title: readonly [key: string, params: (string | number)[]];
  /** For the first clearer, and for all others. */
  first_reward?: ItemAmount;
  first_server_reward?: ItemAmount;
  /**
   * Once true, the received mark takes the place of the claim button and the level sinks to the
   * end of the list.
   */
  bReceive: boolean;
  /**
   * Missing while nobody has cleared the level, but also before the answer is in; `isFirstKnown`
   * tells the two apart.
   */
  userInfo?: FirstClearer;
}

/** What a mode tells of its first clears. */
export interface FirstClears {
  /** Asks who they were. */
  getFirstData(done: () => void): void;
  /** There has been an answer. */
  isFirstKnown(): boolean;
  /** The levels of a boss. */
  getFirstDatas(type: number): FirstClear[];
  getFirstReward(levelId: number, done: (rewards: ItemAmount[]) => void): void;
}

/** A boss of the mode: its tab. */
export interface FirstClearTab {
  bossName: string;
  type: number;
}

interface Shown {
  mode: FirstClears;
  tabs: readonly FirstClearTab[];
  /** The place of the tab. */
  selected: number;
}

/**
 * Either reward is enough for a level to be listed.
 */
const hasReward = ({ first_reward, first_server_reward }: FirstClear): boolean =>
  Boolean(first_reward ?? first_server_reward);

/** There is something to claim. */
export const isWaiting = (level: FirstClear): boolean =>
  level.userInfo !== undefined && !level.bReceive && hasReward(level);

export function openFirstClears(mode: FirstClears, tabs: readonly FirstClearTab[], type?: number): void {
  // With tabs of types 1, 2 and 3, type 3 selects place 2. A type that is missing or unknown gives
  // -1, which is raised to the first tab.
  const selected = Math.max(
    0,
    tabs.findIndex((tab) => tab.type === type),
  );
  openScreen<pveMArankReward>('mainScene/prefabs/pveMAwarPrefab/pveMArankReward', 'Canvas', { mode, tabs, selected });
}

/** Who has cleared the levels first, which brings something to all players of the server. */
@component('pveMArankReward')
export class pveMArankReward extends PopupView<Shown> {
  start(): void {
    // Subscribed before the question is asked, so that even an immediate answer is heard.
    Invoke.Event.on(Event.SHOW_MAFIESTREWARD, this.updateUI, this);
    super.start();
    const { mode } = this.data!;
    // The answer lands in the mode and leaves the popup's data as it was, so the event is needed
    // to redraw. It is emitted only if `answered()` agrees.
    askUntilKnown(this, (answered) =>
      mode.getFirstData(() => answered() && Invoke.Event.emit(Event.SHOW_MAFIESTREWARD, mode)),
    );
  }

  protected show(shown: Shown): void {
    const { mode, tabs, selected } = shown;
    const { _tabs, _levels } = this.$ui;
    const choose = (place: number): void => {
      // Replaces the whole record with a copy that differs in the place, which the tabs compare
      // with their own index.
      this.setData({ ...shown, selected: place });
      _levels.$ScrollViewE.refreshScrollview();
    };
    _tabs.$ScrollViewE.setScrollviewDatas(tabs, { mode, selected, choose });
    const levels = mode.getFirstDatas(tabs[selected]?.type ?? 0);
    // Gives 0 to cleared levels not yet claimed, 1 to those nobody has cleared, and 2 or more to
    // claimed ones. A claimable level 30 thus stands before an uncleared level 10.
    const rank = ({ bReceive, userInfo }: FirstClear): number => (bReceive ? 2 : 0) + (userInfo ? 0 : 1);
    // `filter` makes a new array, so sorting leaves the order of the mode's own list alone.
    const sorted = levels.filter(hasReward).sort((a, b) => rank(a) - rank(b) || a.lv - b.lv);
    _levels.$ScrollViewE.setScrollviewDatas(sorted, mode);
  }
}

/**
 * A tab for one boss. What it shares with the popup comes in `other`: the mode, the selected place
 * and the function that changes it.
 */
@component('pveMArankRewardTab')
export class pveMArankRewardTab extends DizaView<FirstClearTab, Shown & { choose(place: number): void }> {
  protected show({ bossName, type }: FirstClearTab): void {
    const { _labName, _select, _redNode } = this.$ui;
    _labName.$i18nLabel.init(bossName);
    _select.active = this.index === this.other?.selected;
    // Asks the mode about this tab's own boss, so tabs that aren't selected show their dot too.
    _redNode.active = Boolean(this.other?.mode.getFirstDatas(type).some(isWaiting));
  }

  _onBgTouchEnd(): void {
    this.other?.choose(this.index);
  }
}

/** A level, who has cleared it first, and the reward to claim. */
@component('pveMArankRewardItem')
export class pveMArankRewardItem extends DizaView<FirstClear, FirstClears> {
  protected show({ title, userInfo, bReceive, first_reward, first_server_reward }: FirstClear): void {
    const { _labTitle, _labWait, _reachUserInfo, _labNotFinished, _btnReceive, _btnReceived, _itemIconPrefab } =
      this.$ui;
    // Before the answer, a missing clearer proves nothing, so neither the waiting text nor the
    // unfinished one is shown.
    const isKnown = Boolean(this.other?.isFirstKnown());
    _labTitle.$i18nLabel.init(...title);
    _labWait.active = !userInfo && isKnown;
    _reachUserInfo.active = userInfo !== undefined;
    if (userInfo) this.showClearer(userInfo);
    _btnReceived.active = bReceive;
    // One clear by anybody on the server opens the claim for every player.
    _btnReceive.active = !bReceive && userInfo !== undefined;
    _labNotFinished.active = !bReceive && !userInfo && isKnown;
    // While nobody has cleared the level the player could still be the first, so the first
    // clearer's reward is shown. Afterwards only that clearer goes on seeing it, and all others
    // see the server's reward.
    const isOwn = !userInfo || userInfo.userId === Invoke.userData.getUserInfo().userId;
    const reward = first_reward && first_server_reward && (isOwn ? first_reward : first_server_reward);
    _itemIconPrefab.active = reward !== undefined;
    if (reward) _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
  }

  private showClearer(user: FirstClearer): void {
    const { _headPrefab, _nickName, _labTime } = this.$ui;
    _headPrefab.$headPrefab.setData({ ...user, isClickShowInfo: true });
    _nickName.$Label.string = playerName(user.nickname);
    _labTime.$i18nLabel.init('4_MA22', [Invoke.userData.getServerMomentBy(user.time).format('YYYY/MM/DD')]);
  }

  _onBtnReceiveTouchEnd(): void {
    const { userInfo } = this.data ?? {};
    // The clearer's `id` is the level, not the player, and serves here as the level to claim.
    // Without a clearer there is nothing to ask for.
    if (userInfo) this.other?.getFirstReward(userInfo.id, (rewards) => this.receive(rewards));
  }

  private receive(getItemList: ItemAmount[]): void {
    getItems.show({ getItemList });
    // The redraw takes the levels from the mode again, so the mode must have marked the claim
    // before it calls back, or the button would remain.
    Invoke.Event.emit(Event.SHOW_MAFIESTREWARD, this.other!);
  }
}
