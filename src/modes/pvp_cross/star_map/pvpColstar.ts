/*
 * Runs the map screen of the star-map war. Listeners and buttons are set up first; then the map is
 * moved to the player's first team while the points are added one by one. Afterwards events drive
 * it: changed points refresh the arrows and the shop button, other screens can ask it to glide to
 * a point, and chat and reward news update their own corners. Taps are matched against the points
 * made so far, and the map moves through `MapDrag`.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type NodeData, Prefab, TouchType, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/Reminder';
import { type ChatMessage, chatData, noteChat } from '@/social/chat/chatData';
import { chatLine } from '@/social/chat/chatLine';
import '@/ui/map/MapDrag';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import './AttackArrows';
import { warDays } from './colstarTimes';
import { addPoints } from './PointView';
import './pvpColstarBattleHelper';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';
import { pvpColstarPointBig } from './pvpColstarPointBig';
import { starMapButtons } from './starMapButtons';

const GUIDE = 'mainScene/prefabs/pvpColstar/pvpColstarHelp/pvpColstarHelp';
/** In seconds. */
const GLIDE = 0.3;
const FADE = 0.5;

/** The map of the star-map war, on which the servers fight in camps. */
@component('pvpColstar')
export class pvpColstar extends FullScreen {
  /** The looks of ordinary points and of the homes of camps. */
  pointPrefab: NodeData | null = null;
  homePrefab: NodeData | null = null;

  /**
   * Grows as the points appear, from the middle outwards; `touchMap` searches it in that order.
   */
  private readonly points: pvpColstarPointBig[] = [];
  /** Where the last tap on the locator has led. */
  private located = 0;
  /**
   * Kept so that the line can be withdrawn if its sender is blocked later.
   */
  private lastSaid: ChatMessage | null = null;

  start(): void {
    this.fitScreenDigging(this.$ui._root);
    this.listen();
    this.useButtons();
    // The answer may come after the screen was closed. Passing `false` leaves `located` alone, so
    // the first tap on the locator still starts with the first team.
    pvpColstarData.checkFirstEnter(() => {
      if (this.isValid) this.animMovePoint(false);
    });
    // Another month may have begun meanwhile, in which the player has no teams on the map yet.
    whenOutdated(this, () => pvpColstarData.checkFirstEnter(() => {}));
    pvpColstarData.checkFlushToken();
    // Uses the teams known already, so that the map needn't wait for the answer above.
    this.showFirstTeam();
    if (!pvpColstarData.getUserColstarData().bStrategyReward) openScreen(GUIDE, 'Canvas');
    this.addPoints();
    // The state at opening; later changes come through `offerReward`.
    this.$ui._btnReward.active = pvpColstarData.isEnableGetRewards();
    this._updateEndTime();
    this.updateWays();
  }

  private listen(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.updateWays, this);
    Invoke.Event.on(Event.MAINPAGECHATNEWS, this.onChatMsgRecordEvent, this);
    Invoke.Event.on(Event.CHATTYPEDATA_UPDATE, (what) => what === 'friendAddBlack' && this.hushBlocked(), this);
    Invoke.Event.on(Event.pvpColstarIsReward, this.offerReward, this);
    Invoke.Event.on(Event.pvpColstarMapToPoint, this.glideToPoint, this);
  }

  private useButtons(): void {
    // Openers are called with this screen as `this`. Buttons without `reds` get no reminder here.
    for (const { node, open, reds } of starMapButtons) {
      this.$ui[node].on(TouchType.End, open, this);
      if (reds) this.$ui[node].$Reminder.refreshReminder(reds);
    }
    this.$ui._btnRandShop.$Reminder.refreshReminder(Red.pvpColstarRandShop);
    this.$ui._btnReward.$Reminder.refreshReminder(Red.pvpColstarReward);
    this.$ui._map.$MapDrag.tapped = (place) => this.touchMap(place);
  }

  /** Beneath another screen nothing has to move. */
  onOpacityByFullScreen(opacity: number): void {
    this.$ui._arrows.active = opacity > 0;
  }

  // ---- Points

  /** One after the other, from the middle of the map outwards. */
  private addPoints(): void {
    // Points are placed around the origin, so the length of the position is the distance from the
    // middle.
    const distance = (id: number): number => Math.hypot(cfg.getPointPos(id).x, cfg.getPointPos(id).y);
    const outwards = cfg.getAllPointIds().sort((a, b) => distance(a) - distance(b));
    // The bare name is the imported function, which spreads the work over time, not this method.
    addPoints(this, outwards, (id) => this.addPoint(id));
  }

  private addPoint(pointId: number): void {
    const node = Prefab.within((cfg.isCamp(pointId) ? this.homePrefab : this.pointPrefab)!).instantiate();
    const { _map, _points } = this.$ui;
    const { x, y } = cfg.getPointPos(pointId);
    node.setPosition(x, y);
    // Invisible before it joins the map, so that it fades in without flashing up first.
    node.opacity = 0;
    _points.addChild(node);
    _map.$MapDrag.inSight.add(node);
    tween(node).to(FADE, { opacity: 255 }).start();
    const point = node.getComponent(pvpColstarPointBig)!;
    point.setPointId(pointId);
    this.points.push(point);
  }

  private touchMap(place: Vec2): void {
    // Inactive points can't be tapped. Where two overlap, the one nearer the middle wins, because
    // it was added first.
    this.points.find(({ node }) => node.active && node.transform!.contains(place))?.open();
  }

  private updateWays(): void {
    this.$ui._arrows.$AttackArrows.updateEnableAtkPaths();
    this.$ui._btnRandShop.active = pvpColstarData.getRandShopPointId() !== undefined;
  }

  // ---- Where the map is looked at

  private showPoint(pointId: number): void {
    this.$ui._map.$MapDrag.moveTo(cfg.pointToContentPos(pointId));
  }

  /** In its full size. */
  private glideToPoint(pointId: number): void {
    const { $MapDrag: map } = this.$ui._map;
    map.zoomTo(map.maxScale);
    map.glideTo(cfg.pointToContentPos(pointId), GLIDE);
  }

  private showFirstTeam(): void {
    // Without a team on the map the view stays where it is.
    const [first] = pvpColstarData.getSelfTeamPointList();
    if (first) this.showPoint(first.pointId);
  }

  /** Shows the player's teams; with `remembers` the next one at each call. Those that stand together count once. */
  private animMovePoint(remembers: boolean): void {
    // A set keeps the order of first appearance, so the round through the teams stays the same
    // while they stand still.
    const points = [...new Set(pvpColstarData.getSelfTeamPointList().map(({ pointId }) => pointId))];
    if (points.length === 0) return;
    // With three points, the second leads to index 2 and the third to (2 + 1) % 3 = 0. A point
    // that no team stands on any longer, or the initial 0, has index -1 and so leads to the first.
    const target = points[(points.indexOf(this.located) + 1) % points.length];
    if (remembers) this.located = target;
    // Jumps to the first team, so that the glide to the target starts from there.
    this.showFirstTeam();
    this.glideToPoint(target);
  }

  _onBtnLocateTouchEnd(): void {
    this.animMovePoint(true);
  }

  _onBtnRandShopTouchEnd(): void {
    const pointId = pvpColstarData.getRandShopPointId();
    if (pointId) this.glideToPoint(pointId);
  }

  // ---- Rewards, time and chat

  private offerReward(isWaiting: boolean): void {
    this.$ui._btnReward.active = isWaiting;
  }

  _onBtnRewardTouchEnd(): void {
    // An answer without rewards still opens the list, with nothing in it.
    pvpColstarNet.receiveHourReward(({ result }) => getItems.show({ getItemList: result?.rewardArr ?? [] }));
  }

  private _updateEndTime(): void {
    const { isFought, until } = warDays();
    this.$ui._labEndTitle.$i18nLabel.init(isFought ? '5_colstar_62' : '5_colstar_63');
    // When the time runs out, the days are worked out again, which switches the title and starts
    // the next countdown.
    countdown(this.$ui._labEndTime, until, { ended: () => this._updateEndTime() });
  }

  /** What others say last. */
  private onChatMsgRecordEvent(message: ChatMessage): void {
    const words = chatLine(message);
    const sender = message.senderInfo?.userId;
    // Skips messages without words or sender, and the player's own.
    if (!words || !sender || sender === Invoke.userData.getUserInfo().userId) return;
    noteChat(message);
    this.lastSaid = message;
    this.$ui._labChat.$i18nLabel.init('6_chatBase_10001', words);
  }

  private hushBlocked(): void {
    // Blocking somebody else leaves the line as it is; it is replaced just when its own sender is
    // no longer heard.
    if (this.lastSaid && !chatData.isHeard(this.lastSaid)) this.$ui._labChat.$i18nLabel.init('colstar_quiet');
  }

  _onBtnChatTouchEnd(): void {
    openScreen('mainScene/prefabs/chatPrefab/chatPrefab', 'Canvas');
  }
}
