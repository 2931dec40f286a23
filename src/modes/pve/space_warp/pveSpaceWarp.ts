import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { AppConst } from '@/core/AppConst';
import { BATTLE_MODE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { WARORDERTYPE, warOrderHelper } from '@/economy/battle_pass/warOrderHelper';
import { component, type NodeData, Prefab } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { connectorHelper } from '@/net/connectorHelper';
import { whenDayTurns } from '@/player/whenDayTurns';
import { showRanking } from '@/rankings/showRanking';
import { shopPrefab } from '@/shops/shopPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { friendHelpMgr } from '@/social/friendHelp/friendHelpMgr';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';
import { KIND } from './FortStore';
import { type FortFloorEntry, floorsOf } from './fortFloors';
import { pveSoloFortHelper } from './pveSoloFortHelper';
import { MODELS, type Model, pveSpaceWarpHelper } from './pveSpaceWarpHelper';
import './pveSpaceWarpItem';
import type { pveFARankPrefab } from '@/rankings/pveFARankPrefab';
import { type pveSpaceWarpReward, pveSpaceWarpRewardItem } from './pveSpaceWarpReward';
import type { pveSweepPrefab } from './pveSweepPrefab';

const FOLDER = 'mainScene/prefabs/pveSpaceWarp/';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';
const SHOP = 110;
/** How many floors before the current one stay in sight. */
const BEFORE = 3;

/** The floors of the forts in both of their forms, of which one at a time can be attacked. */
@component('pveSpaceWarp')
export class pveSpaceWarp extends FullScreen {
  /** The look of a wave's reward. */
  reward: NodeData | null = null;
  private model: Model = 0;

  start(): void {
    const isResumed = ([1, 0] as const).some((model) => BattlingDataMgr.checkBackBattling(MODELS[model].scene));
    if (isResumed) {
      this.node.destroy();
      return;
    }
    const { _btnBack, _btnChallenge } = this.$ui;
    Invoke.Event.on(Event.REFRESH_PVEFORTRESSASSAULT, this.updateUI, this);
    UIHelper.addButtonClickSound(_btnBack, musicType.btn_return);
    UIHelper.addButtonClickSound(_btnChallenge, musicType.battle_btn_challenge);
    whenDayTurns(this, this.openToday);
    this.openToday();
  }

  private openToday(): void {
    this.open(pveSpaceWarpHelper.getCurOpenType());
  }

  private open(model: Model): void {
    this.model = model;
    if (model === 1) connectorHelper.freely(pveSoloFortHelper.enter);
    this.updateUI();
    const current = MODELS[model].store.getCurFloorByType(KIND);
    this.$ui._floors.$ScrollViewE.scrollToIndex(Math.max(0, current - BEFORE));
  }

  _onBtnAllTouchEnd(): void {
    if (this.model !== 0) this.open(0);
  }

  _onBtnSingleTouchEnd(): void {
    if (this.model !== 1) this.open(1);
  }

  private get isOpen(): boolean {
    return this.model === pveSpaceWarpHelper.getCurOpenType();
  }

  // ---- What is seen

  protected updateUI(): void {
    const { store } = MODELS[this.model];
    const floor = store.getCurFloorByType(KIND);
    this.updateInfo(floor);
    const floors: FortFloorEntry[] = floorsOf(store, KIND);
    this.$ui._floors.$ScrollViewE.setScrollviewDatas(floors, store);
    this.showRewards(floor);
  }

  /** Each stands where the bar passes its wave. */
  private showRewards(floor: number): void {
    const { _rewards, _barWave } = this.$ui;
    const most = MODELS[this.model].store.getMaxWave();
    _rewards.destroyAllChildren();
    for (const reward of pveSpaceWarpHelper.getRewards(this.model, floor)) {
      const node = Prefab.within(this.reward!).instantiate();
      _rewards.addChild(node);
      node.x = (reward.wave / most) * _barWave.width;
      node.getComponent(pveSpaceWarpRewardItem)!.setData(reward);
    }
  }

  private updateInfo(floor: number): void {
    const { store, name, opens } = MODELS[this.model];
    const { _lblTitle, _labFloor, _labOpen, _labWave, _barWave, _combat, _btnAll, _btnSingle } = this.$ui;
    const passed = store.getCurFloorFinishWaveByType(KIND);
    const power = store.rowsOf(KIND).find((row) => row.floor === floor)?.recommend_power ?? 0;
    _lblTitle.$i18nLabel.init(name);
    _labFloor.$i18nLabel.init('5_pveFA_1', [floor]);
    _labOpen.$i18nLabel.init(opens);
    _labWave.$i18nLabel.init('5_pveFA_4', [`${passed}/${store.getMaxWave()}`]);
    _barWave.$ProgressBar.progress = passed / store.getMaxWave();
    _combat.$Label.string = `${power}`;
    const tabs = [_btnAll, _btnSingle];
    tabs[this.model].$Toggle.isChecked = true;
    for (const [model, tab] of tabs.entries()) {
      tab.$Reminder.refreshReminder(Red.fortSweep, MODELS[model as Model].scene);
    }
    this.showButtons();
  }

  private showButtons(): void {
    const { _btnChallenge, _labChallenge, _btnSweep, _btnPass, _btnFriendHelp } = this.$ui;
    const { store, scene } = MODELS[this.model];
    const isDone = store.isCompleteAllByType(KIND);
    _btnSweep.active = store.getCurHookItemsByType(KIND).length > 0;
    _btnSweep.$Reminder.refreshReminder(Red.fortSweep, scene);
    _btnChallenge.$Button.interactable = !isDone;
    if (isDone) _labChallenge.$i18nLabel.string = 'MAX';
    else _labChallenge.$i18nLabel.init('13_pveSpaceWarp8');
    GrayTool.grayNode(_btnChallenge, isDone || !this.isOpen);
    // The screen of the passes has all of them, not only the present one.
    _btnPass.$Reminder.refreshReminder(Red.FortPass);
    const takesHelp = friendHelpMgr.isUnclockFriendHelp() && friendHelpHeroData.isEnableBattleScene(scene);
    _btnFriendHelp.active = takesHelp && !isDone;
  }

  // ---- Attacking

  _onBtnChallengeTouchEnd(): void {
    const { store, scene, opens, limits } = MODELS[this.model];
    const isTesting = AppConst.isWebTest() && AppConst.getUrlParamValue('pvpDebug');
    if (!this.isOpen && !isTesting) {
      TooltipText.i18nShow(opens);
      return;
    }
    if (store.getDayPassCount() >= store.getDayPassMax()) {
      TooltipText.i18nShow('fb_fort_maxtips');
      return;
    }
    const fbId = store.getNextFbId(KIND);
    if (!fbId) return;
    CurEmbattleMgr.goEmbattle({
      battleScene: scene,
      battleMode: BATTLE_MODE.ATTACK,
      fortInfo: { pveSubType: KIND, fbId },
      npcGroup: Invoke.Config.getRowAttr(store.floors, 'fb_id', fbId, 'unit_id'),
      race_limit: [],
      ...limits,
    });
  }

  _onBtnSweepTouchEnd(): void {
    openScreen<pveSweepPrefab>(`${FOLDER}pveSweepPrefab`, 'Canvas', this.model);
  }

  _onBtnFriendHelpTouchEnd(): void {
    friendHelpMgr.openFriendHelp();
  }

  // ---- Around the forts

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '13_pveSpaceWarp1', isI18nTitle: true, strText: 'fb_fort_tips', isI18nText: true });
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, MODELS[this.model].ranking, { scoreName: '4_wish111' });
  }

  _onBtnRankRewardTouchEnd(): void {
    openScreen<pveFARankPrefab>(BANDS, 'Canvas', 'pve2_3', true);
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<pveSpaceWarpReward>(`${FOLDER}pveSpaceWarpReward`, 'Canvas', this.model);
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }

  _onBtnPassTouchEnd(): void {
    warOrderHelper.openUI(warOrderHelper.getCurFortPassKey() || WARORDERTYPE.FortPass1);
  }
}
