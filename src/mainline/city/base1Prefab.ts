/*
 * Draws the city overlay and keeps it in step with the player record, the app's events and the
 * clock. `start` wires buttons, events and red dots once; updateUI then redraws the player's
 * figures and the buttons, while a pushed change redraws only the parts whose keys it contains.
 * The same overlay serves over the main line, where `showType` and a component on the parent node
 * decide what is hidden. Chat messages fill a ring of five line nodes, which are placed a moment
 * later, once their heights are known.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import type { AppEvents } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import '@/player/Reminder';
import '../core/MainLineManager';
import { redGiftHelper } from '@/activities/general/redGift/redGiftHelper';
import { AppConst } from '@/core/AppConst';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { isFirstPayOpen } from '@/economy/gifts/firstPay/firstPayHelper';
import { specialGiftHelper } from '@/economy/gifts/special/specialGiftHelper';
import { midasPrefabHelper } from '@/economy/midas/midasPrefabHelper';
import { component, type Emitter, type Node, NodeEvent, TouchType } from '@/engine';
import { tween } from '@/engine/tween';
import { MAIN_LINE } from '@/guidance/navigation/areas';
import type { pvpPointsRaceUserInfo } from '@/modes/card/pvpPointsRaceUserInfo';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { ReminderProfessionType as Red, ReminderShowType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import type { UserInfo } from '@/player/userInfo';
import { type ChatMessage, ChatMessageType, chatData, noteChat, PRIVATE_CHANNEL } from '@/social/chat/chatData';
import { chatLine, lastMessages } from '@/social/chat/chatLine';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { getCityCombat } from '@/units/data/playerCombat';
import { chapterRewardHelper } from '../screens/chapterRewardHelper';
import { showActivityEntry } from './activityEntries';
import { cityEntries } from './cityEntries';
import { CITY_REDS } from './cityReds';
import { countdown, isDailyRechargeOpen } from './cityRules';

/** Where the overlay stands: in the city or over the main line. */
export type ShowType = '' | 'mainLine';

/** Ids of `system_open`. */
enum Feature {
  mainLine = 2,
  redGift = 10,
  welfare = 11,
  dailyRecharge = 13,
  firstPay = 21,
  gamePreview = 1089,
  heroWay = 1108,
  ownServerChat = 1301,
}

const isOpen = (feature: Feature): boolean => UnlockManager.getInstance().isUnlockByCfgId(feature);

const NEWS = 'mainScene/prefabs/chatPrefab/noticeNewsPrefab';
/**
 * The nodes `_richChatMsg0` to `_richChatMsg4` must exist in the prefab for this; a higher number
 * needs more of them.
 */
const CHAT_LINES = 5;
const CHAT_HEIGHT = { '': 120, mainLine: 65 };

/** The gift buttons by the entrance that the gifts name, with their countdowns. */
const GIFTS = [
  { entrance: 1, button: '_btn_tehuilibao', time: '_specialTime' },
  { entrance: 3, button: '_btn_tehuilibao3', time: '_specialTime3' },
] as const;

/**
 * Their order is the order of appearance in playIntro.
 */
const PANELS = ['_panelPlayer', '_panelTop', '_panelMissions', '_btnLiaotian', '_panelDock'];

/** These fly back into the button that opened them. */
const DIALOGS = {
  firstPay: '_btn_chaozhisouchong',
  dailyRechargePrefab: '_btn_mrcz',
  'specialGift,1': '_btn_tehuilibao',
  'specialGift,3': '_btn_tehuilibao3',
};

/**
 * The main city: who the player is, and the way to everything else. It follows the player record and the app's events;
 * its buttons stand in `cityEntries`.
 */
@component('base1Prefab')
export class base1Prefab extends Diza {
  showType: ShowType = '';
  /** The line that the next chat message fills. */
  chatNodeId = 0;

  /** What a change of the player record redraws. */
  private readonly followers: readonly (readonly [keys: readonly (keyof UserInfo)[], redraw: () => void])[] = [
    [
      ['nickname', 'level', 'levelExp', 'vip', 'flag', 'headFrame', 'title', 'titleMap', 'bCreateRole'],
      () => this.updateUser(),
    ],
    [['exSkillData', 'commonCountData'], () => this.updatePlayerTotalCombat()],
    [['fristRechargeData'], () => this.updatefirstPayBtn()],
    [['dailyRechargeMap', 'dailyDealData'], () => this.checkBtnMrcz()],
    [['giftMap'], () => this.updateSpeciaGiftBtn()],
    [['activityData', 'guildId'], () => this.updateRedGiftBtn()],
    [['mainPage'], () => this.updateMainPage()],
    // What was said in a guild stays with its members.
    [['guildId', 'nickname'], () => this.showLastMessages()],
  ];

  start(): void {
    const { $ui } = this;
    for (const [dialog, button] of Object.entries(DIALOGS)) Diza.addOpenDlgBtn(dialog, $ui[button]);
    for (const { node, open } of cityEntries) $ui[node].on(TouchType.End, open, this);
    // Hidden until updateShowType knows what is unlocked, which it first does within updateUI.
    // Without a login they stay hidden.
    for (const button of [$ui._btnReversi, $ui._btnBase, $ui._btnGamePreview]) button.active = false;
    this.listen();
    Invoke.Loader.loadPrefab(NEWS, $ui._root);
    this.fitScreenDigging($ui._root);
    this.addBtnsRedType();
    this.wxSpecialNodeDir();
    // One round takes 4.4 seconds, up to 4 and down to -2, and repeats without end.
    tween($ui._imgMainPage).to(2.2, { y: 4 }, 'sineInOut').to(2.2, { y: -2 }, 'sineInOut').forever().start();
    // Before the login there is no record to draw. In that case the login_succ event calls
    // updateUI later.
    if (Invoke.Net.isLogin()) {
      this.updateUI();
      this.showLastMessages();
      if (!this.isInAdventure()) this.offerGifts();
    }
    $ui._labCurTime.active = AppConst.isIntlVersion();
    if (!$ui._labCurTime.active) return;
    // The schedule fires for the first time after a second, so the first value is written at once.
    this.scheduleTime();
    this.schedule(this.scheduleTime, 1);
  }

  private offerGifts(): void {
    Invoke.Event.emit(Event.open_firstPay);
    Invoke.Event.emit(Event.open_Special);
  }

  private listen(): void {
    // Hands over this component as the context, so that methods can be passed below without
    // binding them.
    const on: AppEvents['on'] = (event, react) => (Invoke.Event as Emitter).on(event, react, this);
    on(Event.MAINPAGECHATNEWS, this.onChatMsgRecordEvent);
    // The event carries other changes too, among them the one that onChatMsgRecordEvent emits
    // itself. Without the comparison, each private message would redraw the whole chat.
    on(Event.CHATTYPEDATA_UPDATE, (change) => change === 'friendAddBlack' && this.showLastMessages());
    on(Event.CHANGE_USERINFO, this.updateUser);
    on(Event.change_userData, this.onUserChange);
    on(Event.login_succ, this.updateUI);
    on(Event.UPDATEPLAYERTOTALCOMBAT, this.updatePlayerTotalCombat);
    on(Event.change_bag_heroList, this.updatePlayerTotalCombat);
    on(Event.unlock_cfgids, this.updateUI);
    on(Event.basePrefab_playAnim, this.playIntro);
    on(Event.firstPay_update, this.updatefirstPayBtn);
    on(Event.notify_updateThreadProgress, this.updateThread);
    on(Event.REDGIFT, this.updateRedGiftBtn);
    on(Event.MAINPAGECHATSHOW, this.updateMsgRecordShow);
    // The whole font comes after the login, and lines wrap otherwise.
    this.$ui._contentChat.on(NodeEvent.SizeChanged, this.updateMsgRecordShow, this);
  }

  /** The screen that holds the overlay says where it stands. */
  setShowType(showType: ShowType): void {
    this.showType = showType;
    // May be called before `start`. The value is then only stored, and the first updateUI draws
    // it.
    if (this.isStarted) this.updateShowType();
  }

  /**
   * Runs on unlocks as well as after the login, because the visibility of many buttons hangs on
   * isOpen. The chat isn't redrawn here; that is left to showLastMessages.
   */
  @isComponentValid()
  updateUI(): void {
    this.updateUser();
    this.updateInfo();
    this.updatePlayerTotalCombat();
    this.updateMainPage();
    this.updateShowType();
    this.updatefirstPayBtn();
    this.checkBtnMrcz();
    this.updateSpeciaGiftBtn();
    this.updateRedGiftBtn();
    this._updateWonderfulActivitBtn();
    this.updateThread();
  }

  /**
   * Asks whether a key is present, not whether its value is truthy, so `{ guildId: 0 }` counts as
   * a change. A follower runs once however many of its keys match: `{ nickname, level, vip }`
   * calls updateUser a single time, and showLastMessages too because of the nickname.
   */
  private onUserChange(delta: Partial<UserInfo>): void {
    for (const [keys, redraw] of this.followers) if (keys.some((key) => key in delta)) redraw();
  }

  // ---- The player

  @isComponentValid()
  updateUser(): void {
    const { _nickName, _level, _ProgressBar, _vipLevel, _headPrefab } = this.$ui;
    const { bCreateRole, nickname, flag, headFrame, userId, title } = Invoke.userData.getUserInfo();
    // The label also takes text keys, as the second branch shows, so a name that a player chose
    // goes through asWritten first. Until the role is created, the key of a default name stands
    // there.
    _nickName.$i18nLabel.string = bCreateRole ? asWritten(nickname) : 'init_player_name';
    _level.$Label.string = `Lv.${Invoke.userData.getLevel()}`;
    _ProgressBar.$ProgressBar.progress = Invoke.userData.getCurLevelProgress();
    _vipLevel.$Label.string = String(Invoke.userData.getVip().vip);
    const own = { showTitle: true, selfTitleCheckTime: true };
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, title, ...own });
    // The level may be what has changed, so the dot that depends on it is evaluated again.
    ReminderProxy.changeValue(Red.UpLevel);
  }

  updateInfo(): void {
    const { _itemNumGold, _itemNumDiamond } = this.$ui;
    _itemNumGold.$itemNum.setData({ id: GOLD, cbClick: midasPrefabHelper.openExchange });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
  }

  @isComponentValid()
  updatePlayerTotalCombat(): void {
    this.$ui._txt_combat.$Label.string = String(getCityCombat());
  }

  /** The unit that the player has chosen for the main page. */
  private updateMainPage(): void {
    const { mainPage } = Invoke.userData.getUserInfo();
    const { _imgMainPage } = this.$ui;
    // Without a chosen unit the image is only hidden; the sprite keeps its former picture unseen.
    _imgMainPage.active = Boolean(mainPage);
    if (mainPage) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${mainPage}`, _imgMainPage.$Sprite);
  }

  _onHeadTouchEnd(): void {
    // A press on the head does nothing while a full-screen view is open.
    if (Invoke.Loader.isExistFullScreenUI()) return;
    openScreen<pvpPointsRaceUserInfo>('mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo', 'Canvas', {
      userId: Invoke.userData.getUserInfo().userId!,
      defaultMode: BATTLE_MODE.ATTACK,
      defaultScene: BATTLE_SCENE.MAIN,
    });
  }

  // ---- The buttons

  addBtnsRedType(): void {
    for (const { node, reds } of cityEntries) if (reds) this.$ui[node].$Reminder.refreshReminder(reds);
    this.$ui._btnReversi.$Reminder.refreshReminder(CITY_REDS.mainline);
    this.$ui._btnLiaotian.$Reminder.refreshReminder(Red.CHATSINGLECHATREDPOINT);
    this.$ui._btnBase.$Reminder.showType = ReminderShowType.RedPoint;
    this.$ui._btnBase.$Reminder.refreshReminder(CITY_REDS.base);
  }

  /**
   * The two switches exclude each other: the city offers `_btnReversi`, the main line `_btnBase`,
   * and neither appears before the main line is unlocked. The chat button shrinks from 120 to 65
   * over the main line.
   */
  updateShowType(): void {
    const { _scenery, _btnReversi, _btnBase, _btnGamePreview, _btnLiaotian } = this.$ui;
    const isCity = this.showType === '';
    _scenery.active = isCity;
    _btnReversi.active = isCity && isOpen(Feature.mainLine);
    _btnBase.active = !isCity && isOpen(Feature.mainLine);
    _btnGamePreview.active = isCity && isOpen(Feature.gamePreview);
    _btnLiaotian.height = CHAT_HEIGHT[this.showType];
  }

  /** The chapter's map, with the adventure behind it. */
  _onBtnReversiTouchEnd(): void {
    Invoke.Event.emit(Event.switch_main, 'base_to_main');
    // The path can be empty. Then the event above is all that happens.
    const path = MAIN_LINE.screen!();
    if (path) openWanted(path, 'TopFullScreen');
  }

  /**
   * Only announces the switch. The show type of this overlay changes when its holder calls
   * setShowType.
   */
  _onBtnBaseTouchEnd(): void {
    Invoke.Event.emit(Event.switch_main, 'main_to_base');
  }

  @isComponentValid()
  updatefirstPayBtn(): void {
    const { _btn_chaozhisouchong, _centerList } = this.$ui;
    _btn_chaozhisouchong.active = isOpen(Feature.firstPay) && isFirstPayOpen();
    // Switched on together with the button but not off again here, so the list stays active when
    // the offer goes.
    if (_btn_chaozhisouchong.active) _centerList.active = true;
  }

  checkBtnMrcz(): void {
    this.$ui._btn_mrcz.active = isOpen(Feature.dailyRecharge) && isDailyRechargeOpen();
  }

  /**
   * Ticks once right away, so that buttons and countdowns are correct without waiting a second.
   * Whether the timer runs then depends on the buttons just drawn, which is why every change of
   * the gift map has to come through here.
   */
  updateSpeciaGiftBtn(): void {
    this.tickGifts();
    const isAnyShown = GIFTS.some(({ button }) => this.$ui[button].active);
    if (isAnyShown) this.schedule(this.tickGifts, 1);
    else this.unschedule(this.tickGifts);
  }

  /** A button goes with its last gift. */
  private tickGifts(): void {
    const now = Invoke.userData.getServerTime();
    for (const { entrance, button, time } of GIFTS) {
      // Read again on each tick, so a gift that drops out of the list takes its button along
      // without a push from the server.
      const ends = specialGiftHelper.getGiftMapListByEntrance(entrance).map((gift) => gift.time);
      // Only entrance 1 gives way over the adventure; entrance 3 stays visible in both places.
      this.$ui[button].active = ends.length > 0 && !(entrance === 1 && this.isInAdventure());
      // Counts down to the gift that ends first: with 9,000,000 and 5,000,000 milliseconds left,
      // the label shows the 5,000,000. The check for an empty list is needed because Math.min
      // without arguments gives Infinity.
      if (ends.length > 0) this.$ui[time].$Label.string = countdown(Math.min(...ends) - now);
    }
  }

  /** Counts the envelopes of the first activity that has any. */
  @isComponentValid()
  updateRedGiftBtn(): void {
    const { _btn_redGift, _redCount } = this.$ui;
    const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.redGift);
    // No activity and a locked feature both end in 0, and 0 hides the button below.
    const count = activity && isOpen(Feature.redGift) ? redGiftHelper.getGrabCount(activity.activityId) : 0;
    _btn_redGift.active = count > 0;
    _redCount.$Label.string = String(count);
  }

  _updateWonderfulActivitBtn(): void {
    // This button isn't part of the activityEntries table, but follows the same rule of
    // visibility. It has no further red dots besides those of its activities.
    showActivityEntry(this.$ui._btnActivity, ActivityHelper.getActivityListByTag(ActivityTag.welfare), Feature.welfare);
  }

  /** How far the player is in the main line. */
  @isComponentValid()
  private updateThread(): void {
    // The hero's way is redrawn along with the stage, so both labels follow the same progress
    // event.
    this.showStage(this.$ui._labStage, Invoke.mainLineData.getMainLineInfo().threadId);
    this.updateHeroWay();
  }

  /**
   * An id of 0 or undefined, or one without a row, gives an empty key and so clears the label. A
   * row with chapter 3 and lev 5 fills the text with [3, 5].
   */
  private showStage(label: Node, id: number | undefined): void {
    const stage = id && Invoke.Config.getRowInfo('principal_chapter', 'id', id, true);
    label.$i18nLabel.init(stage ? '1_chapter_reward_5' : '', stage ? [stage.chapter, stage.lev] : []);
  }

  /** Over the adventure it shows which stage brings the next reward of the hero's way. */
  updateHeroWay(): void {
    const { _heroWay, _txtHeroWayTitle, _txtHeroWayChapter } = this.$ui;
    const { state, id } = chapterRewardHelper.getHeroWayInfo();
    // All three must hold. A state of 0 or below hides the panel, and the early return then leaves
    // its labels as they were.
    _heroWay.active = this.isInAdventure() && isOpen(Feature.heroWay) && state > 0;
    if (!_heroWay.active) return;
    // The keys run one ahead of the state: state 1 takes `1_way_2`, so `1_way_1` isn't used here.
    _txtHeroWayTitle.$i18nLabel.init(`1_way_${state + 1}`);
    this.showStage(_txtHeroWayChapter, id);
  }

  _onHeroWayTouchEnd(): void {
    chapterRewardHelper.showHeroWay();
  }

  /**
   * Independent of `showType`, which is set from outside: this looks at the parent node on every
   * call and gives false without a parent. A new parent therefore takes effect with the next
   * redraw, not by itself.
   */
  private isInAdventure(): boolean {
    return Boolean(this.node.parent?.getComponent('adventurePrefab'));
  }

  // ---- The chat

  @isComponentValid()
  onChatMsgRecordEvent(message: ChatMessage): void {
    // A message that isn't shown here ends at this point: it is neither noted nor does it touch
    // the red dot.
    if (!this.showMessage(message)) return;
    noteChat(message);
    if (message.type !== ChatMessageType.private) return;
    // No new dot while the private channel is the chosen one, since the message belongs to what
    // the player has selected. The event below goes out in either case.
    if (chatData.getChatType() !== PRIVATE_CHANNEL) ReminderProxy.changeValue(Red.CHATSINGLECHATREDPOINT);
    Invoke.Event.emit(Event.CHATTYPEDATA_UPDATE, 'pchatScrollViewRedPoint');
  }

  /**
   * Clears the lines and fills them again from the stored messages. `chatNodeId` needn't be reset,
   * because showMessage moves each filled line to the end, whichever node the ring has reached. If
   * there are no messages, the quiet label stays visible.
   */
  private showLastMessages(): void {
    for (const line of this.$ui._contentChat.children) line.active = false;
    this.$ui._labQuiet.active = true;
    for (const message of lastMessages(CHAT_LINES)) this.showMessage(message);
  }

  /** In the place of the oldest one; false for what isn't shown here. */
  private showMessage(message: ChatMessage): boolean {
    const words = chatLine(message);
    // Refused before a line is taken, so the ring doesn't advance and no older message is lost.
    if (!words || (message.type === ChatMessageType.ownServer && !isOpen(Feature.ownServerChat))) return false;
    const line = this.$ui[`_richChatMsg${this.chatNodeId}`];
    this.chatNodeId = (this.chatNodeId + 1) % CHAT_LINES;
    line.active = true;
    this.$ui._labQuiet.active = false;
    line.$i18nLabel.init('5_base_8', words);
    line.siblingIndex = CHAT_LINES;
    this.updateMsgRecordShow();
    return true;
  }

  /** Once the lines have their heights. */
  updateMsgRecordShow(): void {
    // Heights aren't final right after the text is set; measuring at once would place the chat by
    // its old size.
    this.scheduleOnce(this.placeChat, 0.1);
  }

  /** The newest line is always in sight, from its beginning. */
  private placeChat(): void {
    const { _contentChat } = this.$ui;
    const seen = _contentChat.parent!.height;
    // The last active child is the newest line, thanks to the reordering in showMessage. With no
    // active line the height counts as 0.
    const newest = _contentChat.children.findLast((line: Node) => line.active)?.height ?? 0;
    const fits = _contentChat.height <= seen;
    _contentChat.anchorY = fits ? 1 : 0;
    // Measured from the middle of the view. Take a view of 120: content of 100 hangs from the top
    // at 60. Content of 200 with a newest line of 40 stands on the lower edge at -60, and older
    // lines run out above. A newest line of 150 gives 60 - 150 = -90, which puts its beginning
    // exactly at the upper edge and lets its end run out below.
    _contentChat.y = fits ? seen / 2 : newest <= seen ? -seen / 2 : seen / 2 - newest;
    // Deferred, because hideCutLines measures in world coordinates and needs the position that was
    // just set.
    this.scheduleOnce(this.hideCutLines, 0);
  }

  /** Half a line can't be read. */
  private hideCutLines(): void {
    const { _contentChat } = this.$ui;
    const view = _contentChat.parent!.transform!.worldRect;
    for (const line of _contentChat.children) {
      const { y, height } = line.transform!.worldRect;
      // `y + height` is the upper edge, where older lines run out of the view; one unit of
      // overhang is tolerated. The last child is exempt, since placeChat already keeps its
      // beginning in sight.
      const isCut = y + height > view.y + view.height + 1 && line !== _contentChat.children.at(-1);
      // Opacity rather than `active`, so that a hidden line keeps its height and the placement
      // stays valid. Setting 255 brings back a line that was cut earlier and now fits.
      line.opacity = isCut ? 0 : 255;
    }
  }

  _onBtnLiaotianTouchEnd(): void {
    openWanted('mainScene/prefabs/chatPrefab/chatPrefab', 'Canvas');
  }

  // ---- Its looks

  /** The parts of the screen appear one after the other. */
  @isComponentValid()
  playIntro(): void {
    // Each panel starts 0.07 seconds after the one before: the fifth begins at 0.28 and is done at
    // 0.58.
    for (const [i, name] of PANELS.entries()) {
      const panel = this.$ui[name];
      // Set before the delay begins, otherwise the later panels would stand there in full until
      // their turn.
      panel.opacity = 0;
      panel.setScale(0.92, 0.92, 1);
      tween(panel)
        .delay(i * 0.07)
        .to(0.3, { opacity: 255, scale: 1 }, 'quadOut')
        .start();
    }
  }

  /** The mini game's host lays its own menu over the corner. */
  private wxSpecialNodeDir(): void {
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._panelTop);
  }

  private scheduleTime(): void {
    // Shows the server's time, not that of the device, in a form such as "03/09 08:05:00".
    this.$ui._labCurTime.$Label.string = Invoke.userData.getServerMoment().format('MM/DD HH:mm:ss');
  }
}
