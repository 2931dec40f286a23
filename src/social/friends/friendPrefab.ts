import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { friendHelpMgr } from '../friendHelp/friendHelpMgr';
import type { friendHelpPrefab } from '../friendHelp/friendHelpPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import type { FriendInfo, FriendRecord } from './friendData';
import { askFriends, FriendTab } from './friendItem';
import { canAsk, friendSetting, giftsAtOnce, sortFriends, store } from './friendLists';
import { friendNet } from './friendNet';

const HELP = 'mainScene/prefabs/friendHelpPrefab/friendHelpPrefab';

/** The title and the list of each tab. */
const TABS = {
  [FriendTab.friends]: ['1_friend_2', 'friendList'],
  [FriendTab.requests]: ['1_friend_7', 'requestFriendList'],
  [FriendTab.recommended]: ['1_friend_6', 'recommendList'],
  [FriendTab.blocked]: ['1_friend_5', 'blockList'],
  [FriendTab.help]: ['9_friendhelp_1', undefined],
} as const;

/** The player's friends: gifts, requests, other players to ask, those who are blocked, and what friends lend. */
@component('friendPrefab')
export class friendPrefab extends FullScreen {
  private tab = FriendTab.friends;
  private shown: FriendRecord[] = [];

  setData({ toggleType }: { toggleType: FriendTab }): void {
    this.tab = toggleType;
    if (this.isStarted) this.choose(toggleType);
  }

  start(): void {
    const { _txt_tip2, _toggle1, _toggle2, _toggle5 } = this.$ui;
    Invoke.Event.on(EventKeyEnum.switch_friend, this.updateUI, this);
    _txt_tip2.$Label.string = `${Invoke.userData.getUserInfo().userId}`;
    _toggle1.$Reminder.refreshReminder([Red.friendGive, Red.friendSendGift]);
    _toggle2.$Reminder.refreshReminder([Red.FriendReq, Red.FriendServer]);
    _toggle5.$Reminder.refreshReminder(Red.FriendHelpDaily);
    _toggle5.active = friendHelpMgr.isUnclockFriendHelp();
    this.choose(this.tab === FriendTab.help && !_toggle5.active ? FriendTab.friends : this.tab);
    friendNet.friendList(() => this.isValid && this.updateUI());
  }

  private choose(tab: FriendTab): void {
    this.tab = tab;
    this.$ui[`_toggle${tab + 1}`].$Toggle.isChecked = true;
    if (tab === FriendTab.recommended) this.refreshRecommended();
    if (tab === FriendTab.help) this.openHelp();
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  updateUI(): void {
    const { $ui, tab } = this;
    const [title, list] = TABS[tab];
    const info = Invoke.friendData.getFriendInfo();
    this.shown = list ? sortFriends(info[list] ?? [], info) : [];
    $ui._txt_title.$i18nLabel.init(title);
    $ui._scrollview.active = Boolean(list);
    $ui._scrollview.$ScrollViewE.setScrollviewDatas(this.shown, tab);
    $ui._img_noBag.active = this.isKnown(info) && this.shown.length === 0;
    $ui._help.active = tab === FriendTab.help;
    const counts = [info.friendList?.length ?? 0, friendSetting('friend_max_limit')];
    $ui._txt_friNum_lb.$i18nLabel.init('1_friend_100010', counts);
    this.showControls();
  }

  /** The server has an empty list of recommended players until it is asked for some. */
  private isKnown(info: FriendInfo): boolean {
    const [, list] = TABS[this.tab];
    if (list === 'recommendList') return Invoke.friendData.getFriendRefreshTime() > 0;
    return Boolean(list && info[list]);
  }

  /** Those that belong to the tab. */
  private showControls(): void {
    const { $ui, tab, shown } = this;
    $ui._txt_friNum_lb.active = $ui._btn_onKeySS.active = tab === FriendTab.friends;
    $ui._btn_onKeyAgree.active = $ui._btn_onKeyRefuse.active = tab === FriendTab.requests && shown.length > 0;
    $ui._btn_onKeyRefresh.active = $ui._serchKuang1.active = tab === FriendTab.recommended;
  }

  // ---- Tabs

  _onToggle1TouchEnd(): void {
    this.choose(FriendTab.friends);
  }

  _onToggle2TouchEnd(): void {
    this.choose(FriendTab.requests);
  }

  _onToggle3TouchEnd(): void {
    this.choose(FriendTab.recommended);
  }

  _onToggle4TouchEnd(): void {
    this.choose(FriendTab.blocked);
  }

  _onToggle5TouchEnd(): void {
    this.choose(FriendTab.help);
  }

  private openHelp(): void {
    const panel = this.$ui._help.getComponentInChildren<friendHelpPrefab>('friendHelpPrefab');
    if (panel) panel.refreshByEnter();
    else Invoke.Loader.loadPrefabSingle(HELP, this.$ui._help, 'friendHelpPrefab');
  }

  // ---- Recommended players

  private get secondsLeft(): number {
    const passed = Invoke.userData.getServerTime() - Invoke.friendData.getFriendRefreshTime();
    return Math.max(0, friendSetting('refresh_recommend') - Math.floor(passed / 1000));
  }

  /** Others come after some time; until then the same stay. */
  private refreshRecommended(): void {
    if (this.secondsLeft === 0) {
      askUntilKnown(this, (answered) =>
        friendNet.friendRecommend(() => {
          Invoke.friendData.setFriendRefreshTime(Invoke.userData.getServerTime());
          if (answered()) this.updateUI();
        }),
      );
    }
    this.schedule(this.showRefresh, 1);
    this.showRefresh();
  }

  private showRefresh(): void {
    const left = this.secondsLeft;
    if (left > 0) this.$ui._txt_onKey.$i18nLabel.init('6_friend_10003', [left]);
    else this.$ui._txt_onKey.$i18nLabel.init('1_friend_100016');
  }

  _onBtn_onKeyRefreshTouchEnd(): void {
    this.refreshRecommended();
  }

  _onBtn_serch2TouchEnd(): void {
    const text = this.$ui._editbox.$EditBox.string.trim();
    const userId = Number(text);
    if (!text || !Number.isInteger(userId)) TooltipText.i18nShow('1_friend_100018');
    else if (userId === Invoke.userData.getUserInfo().userId) TooltipText.i18nShow('1_friend_100024');
    else this.search(userId);
  }

  private search(userId: number): void {
    const { blockList = [] } = Invoke.friendData.getFriendInfo();
    if (blockList.some((player) => player.userId === userId)) TooltipText.i18nShow('1_friend_100026');
    const found = () => {
      if (!Invoke.friendData.getFriendInfo().recommendList?.length) TooltipText.i18nShow('1_friend_100022');
    };
    connectorHelper.freely(() => friendNet.friendSearch(userId, found));
  }

  _onBtnAskAllTouchEnd(): void {
    const info = Invoke.friendData.getFriendInfo();
    const userIds = this.shown.filter((player) => canAsk(player, info)).map(({ userId }) => userId);
    if (userIds.length > 0) askFriends(userIds);
  }

  // ---- All at once

  _onBtn_onKeyAgreeTouchEnd(): void {
    this.answerAll(friendNet.friendAccept);
  }

  _onBtn_onKeyRefuseTouchEnd(): void {
    this.answerAll(friendNet.friendRefuseFriend);
  }

  private answerAll(answer: typeof friendNet.friendAccept): void {
    const userIds = this.shown.map(({ userId }) => userId);
    if (userIds.length > 0) answer(userIds, () => store({}, 'requestFriendList'));
  }

  /** Claims all gifts and sends one to everybody, as far as the day allows. */
  _onBtn_onKeySSTouchEnd(): void {
    const info = Invoke.friendData.getFriendInfo();
    const { claims, sends } = giftsAtOnce(this.shown, info);
    const waits = this.shown.some(({ userId }) => info.friendGive?.some(({ fromUserId }) => fromUserId === userId));
    if (waits && claims.length === 0) TooltipText.i18nShow('1_friend_100032');
    const show = (getItemList: ItemAmount[]) => {
      if (getItemList.length > 0) getItems.show({ getItemList });
      store({}, 'friendList');
    };
    const send = (claimed: ItemAmount[]) => {
      if (sends.length === 0) show(claimed);
      // What was claimed is there, even if nothing can be sent.
      else
        friendNet.friendGive(
          sends,
          ({ rewards }) => show([...claimed, ...rewards]),
          () => show(claimed),
        );
    };
    if (claims.length > 0) friendNet.friendReceiveGive(claims, ({ rewards }) => send(rewards));
    else send([]);
  }
}
