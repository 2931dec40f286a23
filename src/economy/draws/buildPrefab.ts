import { isEqual } from 'es-toolkit';
import { countItems } from '@/bag/itemNum';
import { AppConst } from '@/core/AppConst';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { type Component, component, type Node, type Vec2, view } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { Help } from '@/ui/overlays/Help';
import { Wait } from '@/ui/overlays/Wait';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { buildEnmu, buildHelper, Pool } from './buildHelper';
import './buildPrefabTab';
import type { TabChoice } from './buildPrefabTab';
import './points/buildScoreExchangePrefab';
import './senior/buildSenior';
import { type DrawTabInfo, getDrawTabs } from './drawTabs';
import type { DrawCostInfo } from './drawTypes';
import { limitHelp } from './limited/limitHelp';
import { earnsPoints } from './points/points';
import { setSkipsAnimation, skipsAnimation } from './reveal/drawing';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.BUILDSHADERPASSEVENT]: [what: 'basePrefab_opacity_0'];
  }
}

const PREFABS = 'mainScene/prefabs/buildPrefab/';
const GROUNDS = 'mainScene/img/buildPrefab/bg/';
const LINE_UPS = 'mainScene/prefabs/recommendedLineup/recommendedLineup';
const TIPS = 1104;
const PILOT_GROUNDS = ['pilot_norBg', 'pilot_advBg'];

interface Panel {
  prefab: string;
  ground?: string;
}
type ActivityPage = Component & { setActivityId(id: number): void };

/** What a tab opens; the senior page is part of the screen itself. */
const PANELS: Partial<Record<buildEnmu, Panel>> = {
  [buildEnmu.guangWishBuild]: { prefab: 'buildWishPrefab', ground: 'guanganBg' },
  [buildEnmu.wishBuild]: { prefab: 'buildWishPrefab', ground: 'limit_bg' },
  [buildEnmu.limitBuild]: { prefab: 'buildLimitPrefab', ground: 'limit_bg' },
  [buildEnmu.attributeBuild]: { prefab: 'buildAttributePrefab' },
  [buildEnmu.pilotBuild]: { prefab: 'buildPilotPrefab' },
  [buildEnmu.firendBuild]: { prefab: 'buildFriendPrefab', ground: 'common' },
};

/** The pools whose draws earn points. */
const POINT_POOLS: Partial<Record<buildEnmu, number>> = {
  [buildEnmu.advanceBuild]: Pool.senior,
  [buildEnmu.firendBuild]: Pool.friend,
};

/** The recruitment: its pools as tabs, each with a page of its own. */
@component('buildPrefab')
export class buildPrefab extends FullScreen {
  private tabs: DrawTabInfo[] = [];
  private shown: DrawTabInfo | null = null;
  private readonly choice: TabChoice = { selectId: 0, cbSelect: (id) => this.choose(id) };

  onLoad(): void {
    const { _gou_sel, _tipLayer, _btnRecommended } = this.$ui;
    _gou_sel.active = skipsAnimation();
    _tipLayer.active = UnlockManager.getInstance().isUnlockByCfgId(TIPS);
    this.tabs = getDrawTabs((tab) => this.open(tab));
    _btnRecommended.$Reminder.refreshReminder(Red.RECOMMENDED_ALL);
    Invoke.Event.on(Event.BUILD_SELECT, this.showCurrencies, this);
    Invoke.Event.on(Event.BUILD_PILOT, this.showPilotGround, this);
    Invoke.Event.on(Event.DRAWCARDCOLLECT, this.collectAction, this);
  }

  start(): void {
    this.enter();
    AudioMgr.getInstance().playSound('common_enter');
    buildHelper.setPilotType(1);
    const wanted = buildHelper.getJumpBuildType();
    buildHelper.setJumpBuildType(buildEnmu.null);
    const first = this.tabs.find(({ type }) => type === wanted) ?? this.tabs[0];
    if (first) this.choose(first.id);
    whenOutdated(this, this.followTabs);
  }

  // ---- Tabs

  /** Pools come and go with the days. */
  private followTabs(): void {
    const poolOf = ({ type, clickParam }: DrawTabInfo) => [type, clickParam];
    const tabs = getDrawTabs((tab) => this.open(tab));
    if (isEqual(tabs.map(poolOf), this.tabs.map(poolOf))) return;
    this.tabs = tabs;
    this.shown = tabs.find((tab) => this.shown && isEqual(poolOf(tab), poolOf(this.shown))) ?? null;
    this.choose((this.shown ?? tabs[0]).id);
  }

  @isComponentValid()
  private choose(id: number): void {
    const tab = this.tabs.find((one) => one.id === id);
    this.choice.selectId = id;
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(this.tabs, this.choice);
    tab?.cbClick(tab);
  }

  private open(tab: DrawTabInfo): void {
    if (this.shown?.id === tab.id) return;
    this.shown = tab;
    const { _senior, _panels } = this.$ui;
    for (const slot of _panels.children) slot.active = false;
    const panel = PANELS[tab.type];
    _senior.active = !panel;
    this.showGround(panel ? panel.ground : 'common');
    if (panel) this.openPanel(panel, tab);
    this.isShowExchange(POINT_POOLS[tab.type]);
  }

  /** Each page stays as it is until the screen closes. */
  private openPanel({ prefab }: Panel, { type, clickParam }: DrawTabInfo): void {
    const path = PREFABS + prefab;
    const name = clickParam === undefined ? prefab : `${prefab}_${clickParam}`;
    const isThere = this.$ui._panels.getChildByName(name) !== null;
    const wait = isThere ? undefined : Wait.show(`loadPrefab('${path}')`);
    const done = () => wait !== undefined && Wait.hide(wait);
    const give = (node: Node): void => {
      done();
      if (!isThere && clickParam !== undefined) node.getComponent<ActivityPage>(prefab)!.setActivityId(clickParam);
    };
    Invoke.Loader.loadPrefabSingle(path, this.$ui._panels, name, give, done);
    if (type !== buildEnmu.pilotBuild) return;
    this.showPilotGround();
    if (isThere) Invoke.Event.emit(Event.BUILDSHADERPASSEVENT, 'basePrefab_opacity_0');
  }

  private showGround(name: string | undefined): void {
    if (name) Invoke.Loader.loadSpriteFrame(GROUNDS + name, this.$ui._bg.$Sprite);
  }

  private showPilotGround(): void {
    this.showGround(PILOT_GROUNDS[buildHelper.getPilotType()] + (AppConst.isIntlVersion() ? '1' : ''));
  }

  /** Pools elsewhere tell theirs in the same way. */
  private showCurrencies({ one_costdiamond, one_costitem }: DrawCostInfo, page: Node): void {
    if (!page.isInside(this.node)) return;
    const { _itemNumGold, _itemNumDiamond } = this.$ui;
    countItems(_itemNumGold, _itemNumDiamond, [one_costdiamond?.[0], one_costitem?.[0]]);
  }

  private isShowExchange(pool?: number): void {
    const { _buildScoreExchangePrefab } = this.$ui;
    _buildScoreExchangePrefab.active = pool !== undefined && earnsPoints(pool);
    if (_buildScoreExchangePrefab.active) _buildScoreExchangePrefab.$buildScoreExchangePrefab.setData(pool!);
  }

  // ---- Coming and going

  /** The bars slide in from above while the page appears. */
  private enter(): void {
    const { _topLeft, _topRight, _content } = this.$ui;
    // What moves has to be in its place first.
    for (const each of [this.node, _topLeft, _topRight]) each.$Widget.arrange();
    const top = view.height / 2;
    _topLeft.y = top + 0.6 * _topLeft.height;
    tween(_topLeft)
      .to(0.3, { y: top - 0.5 * _topLeft.height })
      .start();
    _topRight.y = top + 0.1 * _topRight.height;
    tween(_topRight)
      .to(0.3, { y: top - 0.5 * _topRight.height })
      .start();
    _content.$UIOpacity.opacity = 0;
    tween(_content.$UIOpacity).delay(0.1).to(0.5, { opacity: 255 }).start();
  }

  _onBtnBackTouchEnd(): void {
    const { _topLeft, _topRight, _content } = this.$ui;
    const y = view.height / 2 + 0.6 * _topLeft.height;
    tween(_topLeft).to(0.1, { y }).start();
    tween(_topRight).to(0.1, { y }).start();
    tween(_content.$UIOpacity).to(0.1, { opacity: 0 }).start();
    this.scheduleOnce(() => super._onBtnBackTouchEnd(), 0.1);
  }

  // ---- Other buttons

  _onGouTouchEnd(): void {
    const { _gou_sel } = this.$ui;
    _gou_sel.active = !_gou_sel.active;
    setSkipsAnimation(_gou_sel.active);
  }

  _onBtnRecommendedTouchEnd(): void {
    openWanted(LINE_UPS, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    if (!this.shown) return;
    const [strText, paramsText] = helpOf(this.shown);
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true, paramsText });
  }

  // ---- Points

  /** What draws have earned flies to where points are spent, or with mode 2 to another place. */
  collectAction(from: Vec2, mode: number, target?: Vec2): void {
    const { _collectSpine, _buildScoreExchangePrefab } = this.$ui;
    const goal = mode === 1 ? _buildScoreExchangePrefab.worldPosition : target;
    if (!goal || (mode === 1 && !_buildScoreExchangePrefab.active)) return;
    AudioMgr.getInstance().playSound('floating');
    const [start, end] = [from, goal].map((point) => this.node.toLocal({ ...point, z: 0 }));
    _collectSpine.active = true;
    _collectSpine.setPosition(start.x, start.y);
    _collectSpine.angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI;
    _collectSpine.setScale(0, 0, 1);
    tween(_collectSpine).to(0.2, { scale: 1 }).start();
    tween(_collectSpine)
      .to(0.64, { x: end.x, y: end.y }, 'quadIn')
      .call(() => this.scheduleOnce(() => (_collectSpine.active = false), 0.04))
      .call(() => Invoke.Event.emit(mode === 1 ? Event.DRAWCARDCOLLECT1 : Event.DRAWCARDCOLLECT2))
      .start();
  }
}

/** The rules of a tab's pool, as a text key and what it is filled with. */
function helpOf({ type, clickParam }: DrawTabInfo): [key: string, params?: TextParams] {
  switch (type) {
    case buildEnmu.limitBuild:
      return limitHelp(clickParam!);
    case buildEnmu.wishBuild:
    case buildEnmu.guangWishBuild: {
      const isUltimate = ActivityHelper.getActivityInfoById(clickParam!)?.type === ActivityType.guangWishBuild;
      return [isUltimate ? 'summon_help_7_desc_ultimate' : 'summon_help_7_desc'];
    }
    case buildEnmu.attributeBuild:
      return ['summon_help_3_desc'];
    case buildEnmu.firendBuild:
      return ['summon_help_2_desc'];
    case buildEnmu.pilotBuild:
      return ['draws_pilotsHelp'];
    default:
      return ['summon_help_1_desc'];
  }
}
