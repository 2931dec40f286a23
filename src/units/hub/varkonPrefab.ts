import { CoinTool } from '@/core/CoinTool';
import { GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { cardHelper } from '@/units/data/cardHelper';
import { levelOf } from '@/units/data/heroGrowth';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import type { Diza } from '@/ui/screens/Diza';
import { FullScreen } from '@/ui/screens/FullScreen';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { PanelPlace } from '@/ui/widgets/PanelPlace';
import { canRefit } from '../growth/refitChecks';
import { showRaceAndJob } from '../raceAndJob';
import { openRefit } from '../refit/refitEntry';
import { hear, tellUnits, UNCHANGED } from '../unitNews';
import { type HubPanel, PageViewType } from './hubPanel';
import { hubPanels, nameOf } from './hubPanels';
import { getVarkonJumpType, setVarkonJumpType } from './jumpType';
import { resetLevel, resetStar } from './resets';
import './unitViewer';
import type { heroViewingPrefab } from '../handbook/heroViewingPrefab';
import type { varkonHeroSkinPrefab } from '../skin/varkonHeroSkinPrefab';
import type { ListedUnit } from './varkonItem';
import { COLLECTION } from './varkonSelectHeroLayerPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEACROSSPAGE]: [what: 'updateHeroSelect_acrossPage', step: number];
  }
}

/** The component of a panel. */
interface PanelView extends Diza {
  setData(data: unknown): void;
  updateUI?(): void;
}

interface LevelPanel extends PanelView {
  setBlockInputNodeMask(isBlocked: boolean): void;
}

const HUB = 'mainScene/prefabs/varkonPrefab/';
const UNIT_EXPERIENCE = 4;
const ENTRANCE = 'genakuAnim';
const [DELAY, SLIDE, TURN] = [0.15, 0.5, 0.5];
/** How far the first page leaves, in windows: its navigation bar reaches beyond the edges, and the window may grow. */
const AWAY = 1.4;
/** Where the arrows to other units stand: around the unit, and closer while the list stays beside it. */
const [AROUND, BESIDE_LIST] = [
  [-410, -62],
  [-262, 104],
] as const;

const DEVELOP_REDS = [
  Red.VARKONCANAWAKESINGLE,
  Red.MainHeroLevelUpByHeroIdAlias,
  Red.MainHeroStepUpByHeroIdAlias,
  Red.MainHeroEquipByHeroIdAlias,
  Red.MainHeroChipByHeroIdAlias,
  Red.AddPilotByMainHeroIdAlias,
  Red.AddDriverByMainHeroIdAlias,
  Red.MainHeroPibroByHeroIdAlias,
  Red.mainHeroRemainsByHeroIdAlias,
  Red.MainHeroStarUpByHeroIdAlias,
  Red.ONEKEYFORGEREDPOINT,
];

/**
 * Here the player picks a unit and develops it. The first page has the list and the unit, the second one what can be
 * done for it: the panels of other features, see `hubPanel`. The hub itself develops nothing.
 */
@component('varkonPrefab')
export class varkonPrefab extends FullScreen {
  selectHeroInfo: ListedUnit | null = null;
  pageIndex = 1;
  pageViewType = PageViewType.HeroNormal;
  selectRace = 0;
  selectJob = 0;
  private _lastIdAlias = '';
  /** Whom a caller wants to see first, before the list is there. */
  private wanted = '';
  /** What a jump does with the first unit. */
  private early: (() => void) | null = null;
  private panel: HubPanel | null = null;
  private readonly panelPlace = new PanelPlace();
  private levels: LevelPanel | null = null;
  /** The panels that show the selected unit: what it wears, its levels, and what stands in their place. */
  private followers: PanelView[] = [];

  start(): void {
    this.initUI();
    this.listen();
    if (getVarkonJumpType() === PageViewType.HeroHandBookInfo) this.scheduleOnce(() => this.gotoHandBookDataPageView());
    setVarkonJumpType(PageViewType.HeroNormal);
  }

  private initUI(): void {
    const { _node_Page2, _node_content, _node_right, _btn_develop, _itemNumGold, _itemNumExp, _node_group } = this.$ui;
    this.$ui._navigationPrefab.$navigationPrefab.switch('_btnJijia');
    _node_Page2.active = false;
    for (const part of [_node_content, _node_right, _btn_develop]) part.addComponent(ClearOfNotch);
    _itemNumGold.$itemNum.setData({ id: GOLD, bHideBtnAdd: false });
    _itemNumExp.$itemNum.setData({ id: UNIT_EXPERIENCE, bHideBtnAdd: true });
    for (const tab of _node_group.children) tab.on(TouchType.End, () => this.openTab(tab.name));
  }

  private listen(): void {
    const badges = () => this.refreshReminders();
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateBaseInfo: (idAlias: string) => this.follow(idAlias),
      updateHero3dModel: (idAlias?: string) => this.updateHero3dModel(idAlias),
      updateHeroDataToHeroStarUp: (idAlias: string) => this.animateHeroUpgradeStar(idAlias),
      isShow3DHeroModel: (isShown: boolean) => this.showModel(isShown),
      updateHeroLockState: () => this.renew(),
      updateHeroData: () => this.renew(),
      updateResetShowUI: () => this.renew(),
      resumeHeroSkin: inFront(this, () => this.showSkins(false)),
      updateSkinInfo: () => {
        this.renew();
        this.updateHero3dModel(undefined, -1);
      },
      onToggle1TouchEnd: inFront(this, () => this.openTab('_toggle1')),
      onToggle2TouchEnd: inFront(this, () => this.openTab('_toggle2')),
      onToggle4TouchEnd: inFront(this, () => this.openTab('_toggle4')),
      refreshReminderBtnDevelop: () => this.refreshReminderBtnDevelop(),
      refreshReminderBtnHandbookData: badges,
      refreshReminderBtnReform: badges,
      refreshReminderBtnUpStar: badges,
      refreshReminderBtnAwake: badges,
    });
    hear(EventKeyEnum.VARKONUPDATEGETLISTDATA, this, { getHeroBaseData: (filters) => this.answer(filters) });
    hear(EventKeyEnum.VARKONUPDATEUPDATERESOURCE, this, {
      updatePivotResource: (counts) => this.updatePivotResource(counts),
    });
    hear(EventKeyEnum.VARKONHEROSKINUPDATE, this, {
      setHeroSkinInfo: inFront(this, (index: number) => this.previewSkin(index)),
      updateHero3dModel: inFront(this, () => this.updateHero3dModel(undefined, -1)),
    });
    // The levels lead there. Other screens have stars of their own.
    const toStars = inFront(this, () => this.pageIndex === 2 && this.openTab('_toggle2'));
    Invoke.Event.on(EventKeyEnum.HERO_GOTO_UPSTAR, toStars, this);
  }

  /** The buttons are for a unit, which the list chooses once it has come. */
  whenReady(act: () => void): void {
    if (this.selectHeroInfo) act();
    else this.early = act;
  }

  // ---- The unit

  /** The list of units asks for those that pass its filters. */
  private answer({ selectRace, selectJob, idAlias }: { selectRace: number; selectJob: number; idAlias: string }): void {
    [this.selectRace, this.selectJob] = [selectRace, selectJob];
    // The list marks the entries, and the store's own records are not to be changed.
    const heroDatas = cardHelper.getCalcHeroEmbattleData({ selectRace, selectJob }).map((unit) => ({ ...unit }));
    const wanted = this.wanted || idAlias;
    this.wanted = '';
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEGETLISTDATA, 'setHeroBaseData', { heroDatas, idAlias: wanted });
  }

  private follow(idAlias: string): void {
    if (idAlias === UNCHANGED) this.renew();
    else {
      const unit = Invoke.heroData.getDataByIdAlias(idAlias);
      if (!unit) return;
      this.selectHeroInfo = unit;
      if (!this.raisesStars) this.updateHero3dModel(idAlias);
      this.updateBaseInfo();
      this.early?.();
      this.early = null;
    }
    this.followers = this.followers.filter(({ isValid }) => isValid);
    for (const panel of this.followers) panel.setData(idAlias);
    Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFAB, 'updatHeroCollect', idAlias);
  }

  /** The unit is the same, but something about it has changed. */
  private renew(): void {
    const idAlias = this.selectHeroInfo?.idAlias;
    if (idAlias) this.selectHeroInfo = Invoke.heroData.getDataByIdAlias(idAlias) ?? this.selectHeroInfo;
    this.updateBaseInfo();
  }

  updateBaseInfo(): void {
    const unit = this.selectHeroInfo;
    if (!unit) return;
    const { _txt_name, _txt_nickname, _txt_combat, _txt_level, _starsPrefab } = this.$ui;
    _txt_name.$i18nLabel.init(Invoke.Card.GetNameById(unit.id));
    _txt_nickname.$i18nLabel.init(Invoke.Card.GetNickNameById(unit.id));
    _starsPrefab.$starsPrefab.setStar(unit.star);
    _txt_combat.$Label.string = `${unit.combat ?? 0}`;
    _txt_level.$Label.string = `Lv.${levelOf(unit)}`;
    showRaceAndJob(this.$ui, unit.id);
    this.showButtons(unit);
    this.showTabs(unit);
    this.refreshReminders();
  }

  private showButtons(unit: ListedUnit): void {
    const { _btn_starUp, _btn_dress, _btn_lock, _btn_lockCheck, _btn_share, _btn_starReset, _btn_levelReset } =
      this.$ui;
    const isOwn = !unit.c_isTry;
    _btn_starUp.active = _btn_share.active = _btn_starReset.active = isOwn;
    _btn_dress.active = isOwn && Boolean(Invoke.Config.get('hero_skin')?.getRowsFromColName('hero_id', unit.id).length);
    _btn_lock.active = isOwn && !unit.lock;
    _btn_lockCheck.active = isOwn && Boolean(unit.lock);
    _btn_levelReset.active = isOwn && !Invoke.syncData.isBreachLevel();
    this.$ui._btn_refit.active = canRefit(unit);
    this.showTrial(unit);
  }

  private showTrial({ c_isTry, c_try_endTime = 0 }: ListedUnit): void {
    const { _imgTryTimeOut, _txt_tryTime } = this.$ui;
    _imgTryTimeOut.active = Boolean(c_isTry);
    if (c_isTry) countdown(_txt_tryTime, c_try_endTime, { over: 'varkon_tryOver' });
  }

  private refreshReminders(): void {
    const { idAlias } = this.selectHeroInfo ?? {};
    if (!idAlias) return;
    const { _btn_starUp, _btn_dress, _btn_refit } = this.$ui;
    this.refreshReminderBtnDevelop();
    _btn_refit.$Reminder.refreshReminder(Red.VARKONHEROREFITCANUPGRADEITEM, idAlias);
    _btn_starUp.$Reminder.refreshReminder(Red.MainHeroStarUpByHeroIdAlias, { idAlias, isAllHero: true });
    _btn_dress.$Reminder.refreshReminder(Red.HeroWearSkinByHeroIdAlias, idAlias);
    for (const { tab, reds = [] } of hubPanels()) if (tab) this.$ui[tab].$Reminder.refreshReminder(reds, idAlias);
  }

  refreshReminderBtnDevelop(): void {
    if (this.selectHeroInfo) this.$ui._btn_develop.$Reminder.refreshReminder(DEVELOP_REDS, this.selectHeroInfo.idAlias);
  }

  private updatePivotResource({ varkonExp, gold }: { varkonExp: number; gold: number }): void {
    const { _itemNumGold, _itemNumExp } = this.$ui;
    _itemNumGold.$itemNum.$ui._labNum.$Label.string = CoinTool.carry(gold);
    _itemNumExp.$itemNum.$ui._labNum.$Label.string = CoinTool.carry(varkonExp);
  }

  // ---- The model

  updateHero3dModel(idAlias = this.selectHeroInfo?.idAlias, skin?: number): void {
    if (!this.selectHeroInfo || idAlias === UNCHANGED) return;
    const { $unitViewer } = this.$ui._hero3d_002;
    const unit = idAlias ? Invoke.heroData.getDataByIdAlias(idAlias) : null;
    if (!unit) {
      $unitViewer.destroy3DHero();
      this._lastIdAlias = '';
      return;
    }
    if (unit.idAlias === this._lastIdAlias && typeof skin !== 'number') return;
    this._lastIdAlias = unit.idAlias;
    const isOther = typeof skin === 'number' && skin !== -1;
    $unitViewer.switch3DHero(unit.id, isOther ? skin : unit.skin, this.pageIndex === 1 ? ENTRANCE : '');
  }

  private showModel(isShown: boolean): void {
    this.$ui._hero3d_002.active = isShown;
  }

  /** The unit's own look comes first in the list of its skins. */
  private previewSkin(index: number): void {
    const skins = Invoke.Config.getRowInfos('hero_skin', 'hero_id', this.selectHeroInfo?.id ?? 0);
    this.updateHero3dModel(undefined, skins[index - 1]?.skin ?? 0);
  }

  // ---- The pages

  /** Opens the hub's second page for a unit: what it wears, or with "atlas" what is collected for it. */
  openResearchUI(idAlias: string, mode: 'develop' | 'atlas'): void {
    this.wanted = idAlias;
    tellUnits('updateDataSelectHeroScollView', idAlias);
    this.selectHeroInfo = Invoke.heroData.getDataByIdAlias(idAlias);
    if (mode === 'develop') this._onBtn_developTouchEnd();
    else this.openPage('handbookCollectPrefab');
  }

  private gotoHandBookDataPageView(): void {
    const [first] = cardHelper.getCalcHeroEmbattleData();
    if (first) this.openResearchUI(first.idAlias, 'atlas');
  }

  moveToPageView(tag = ''): void {
    const { _node_Page1, _node_Page2, _node_Page3, _node_content, _hero3d_002, _btn_hdfront, _btn_hdnext } = this.$ui;
    const isFirst = this.pageIndex === 1;
    for (const node of [_node_Page1, _node_Page2, _node_content]) stopTweens(node);
    // It would bring the page back, over the second one, as soon as the window changes its size.
    _node_Page1.$Widget.enabled = false;
    tween(_node_Page1)
      .delay(DELAY)
      .to(SLIDE, { x: isFirst ? 0 : -AWAY * view.width }, 'quadInOut')
      .call(() => {
        _node_Page1.$Widget.enabled = isFirst;
      })
      .start();
    for (const node of this.entries) node.active = false;
    if (isFirst) {
      this.leaveSecondPage();
      _hero3d_002.$unitViewer.playAnim3DHeroToR(TURN);
    } else {
      tween(_node_content).to(SLIDE, { opacity: 0 }).start();
      [_btn_hdfront.x, _btn_hdnext.x] = tag === COLLECTION ? BESIDE_LIST : AROUND;
      _node_Page2.active = true;
      _node_Page2.opacity = 0;
      // Away until it shows: its buttons would take the taps on the first page.
      _node_Page2.x = view.width;
      tween(_node_Page2).delay(SLIDE).set({ x: 0 }).to(SLIDE, { opacity: 255 }).start();
      _hero3d_002.$unitViewer.playAnim3DHeroToL(TURN, tag === COLLECTION ? 0.6 : 1);
    }
    _node_Page3.$varkonSelectHeroLayerPrefab.showAnimate(this.pageIndex, isFirst ? 255 : 0, tag);
    Invoke.AudioMgr.playSound('varkonUIMove');
  }

  /** What leads to the second page. */
  private get entries(): Node[] {
    const { _node_right, _btn_develop, _btn_leftRight } = this.$ui;
    return [_node_right, _btn_develop, _btn_leftRight];
  }

  private leaveSecondPage(): void {
    const { _node_Page2, _node_content, _btnHelp } = this.$ui;
    _btnHelp.active = false;
    // It has no say any more while it fades out, and the list already chooses other units.
    this.panel = null;
    // Panels may have shown another unit.
    this.updateHero3dModel();
    // Away, too: transparent buttons would still take the taps.
    tween(_node_Page2).to(SLIDE, { opacity: 0, x: view.width }, 'quadOut').start();
    tween(_node_content)
      .delay(SLIDE)
      .to(SLIDE, { opacity: 255 })
      .call(() => {
        this.closePanel();
        _node_Page2.active = false;
        for (const node of this.entries) {
          node.active = true;
          node.opacity = 0;
          tween(node).to(0.1, { opacity: 255 }).start();
        }
      })
      .start();
  }

  _onBtnBackTouchEnd(): void {
    if (this.pageIndex === 1) {
      super._onBtnBackTouchEnd();
      return;
    }
    this.pageIndex = 1;
    this.pageViewType = PageViewType.HeroNormal;
    this.moveToPageView();
  }

  _onBtn_developTouchEnd(): void {
    if (!this.selectHeroInfo) return;
    this.pageIndex = 2;
    this.animateHeroEquipAndUpgrade();
    this.moveToPageView();
  }

  /** Shows a panel that has the second page for itself. */
  private openPage(name: string): void {
    const panel = hubPanels().find((one) => nameOf(one) === name);
    if (!panel || !this.selectHeroInfo) return;
    this.pageIndex = 2;
    this.showPanel(panel);
    this.moveToPageView(name === 'handbookCollectPrefab' ? COLLECTION : '');
  }

  _onBtn_starUpTouchEnd(): void {
    this.openPage('varkonUpStarPrefab');
  }

  _onBtn_handbookTouchEnd(): void {
    this.openPage('handbookInfoDataPrefab');
  }

  // ---- The tabs of the second page

  private showTabs(unit: ListedUnit): void {
    for (const { tab, isOffered } of hubPanels()) {
      if (tab) this.$ui[tab].active = isOffered?.(unit) ?? true;
    }
    const { tab } = this.panel ?? {};
    if (tab && !this.$ui[tab].active) this.openTab('_toggle1');
  }

  private openTab(name: string): void {
    if (!this.selectHeroInfo) return;
    if (this.pageIndex === 1) this._onBtn_developTouchEnd();
    const panel = hubPanels().find(({ tab }) => tab === name);
    if (name !== '_toggle1' && (!panel || !this.$ui[name].active)) return;
    if (panel) this.showPanel(panel);
    else if (this.pageViewType !== PageViewType.HeroEquipAndUpgrade) this.animateHeroEquipAndUpgrade();
  }

  /** Shows what the unit wears, and its levels. */
  animateHeroEquipAndUpgrade(): void {
    this.closePanel();
    this.pageViewType = PageViewType.HeroEquipAndUpgrade;
    this.showSteps(true);
    this.showBesideEquipment('_toggle1');
    this.showLevels(true);
  }

  animateHeroUpgradeStar(idAlias: string): void {
    this.selectHeroInfo = Invoke.heroData.getDataByIdAlias(idAlias);
    this._onBtn_starUpTouchEnd();
  }

  private showPanel(panel: HubPanel): void {
    if (panel === this.panel) return;
    this.closePanel();
    this.panel = panel;
    this.pageViewType = panel.view;
    this.$ui._btnHelp.active = Boolean(panel.help);
    if (panel.tab) this.showBesideEquipment(panel.tab);
    else this.$ui._layout_node.active = this.$ui._node_group.active = false;
    this.showSteps(!this.raisesStars);
    this.showLevels(false);
    const show = (node: Node): void => {
      const unit = this.selectHeroInfo!;
      const view = node.getComponent<PanelView>(nameOf(panel))!;
      view.setData(panel.dataOf ? panel.dataOf(unit) : unit.idAlias);
      view.updateUI?.();
      if (panel.tab) this.followers.push(view);
    };
    // The next touch shall ask for it again.
    this.panelPlace.show(panel.path, this.$ui[panel.area], show, () => this.closePanel());
  }

  /** Where many units can be raised, their list chooses whom the hub shows. */
  private get raisesStars(): boolean {
    return this.panel?.view === PageViewType.HeroUpgradeStar && !this.panel.tab;
  }

  private showSteps(areShown: boolean): void {
    this.$ui._btn_hdfront.active = this.$ui._btn_hdnext.active = areShown;
  }

  private closePanel(): void {
    this.panelPlace.clear();
    this.panel = null;
    this.$ui._btnHelp.active = false;
  }

  private showBesideEquipment(tab: string): void {
    const { _layout_node, _node_group } = this.$ui;
    _layout_node.active = _node_group.active = true;
    this.$ui[tab].$Toggle.isChecked = true;
    this.loadDevelopment();
  }

  /** What the unit wears, and its levels: they stay once they are loaded. */
  private loadDevelopment(): void {
    const { Loader } = Invoke;
    const load = <V extends PanelView>(name: string, keep?: (view: V) => void): void =>
      Loader.loadPrefabOnce(HUB + name, this.$ui._layout_node, (node) => {
        const view = node.getComponent<V>(name)!;
        this.followers.push(view);
        keep?.(view);
        if (this.selectHeroInfo) view.setData(this.selectHeroInfo.idAlias);
      });
    load('varkonHeroEquipPrefab');
    load<LevelPanel>('varkonHeroDataPrefab', (view) => {
      this.levels = view;
      this.showLevels(this.pageViewType === PageViewType.HeroEquipAndUpgrade);
    });
  }

  /** Other panels take the place of the levels, which stay ready. */
  private showLevels(isShown: boolean): void {
    if (!this.levels) return;
    this.levels.node.opacity = isShown ? 255 : 0;
    this.levels.setBlockInputNodeMask(!isShown);
  }

  // ---- Buttons

  _onBtn_leftTouchEnd(): void {
    this.step(-1);
  }

  _onBtn_rightTouchEnd(): void {
    this.step(1);
  }

  _onBtn_hdfrontTouchEnd(): void {
    this.step(-1);
  }

  _onBtn_hdnextTouchEnd(): void {
    this.step(1);
  }

  private step(step: number): void {
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEACROSSPAGE, 'updateHeroSelect_acrossPage', step);
  }

  _onBtn_starResetTouchEnd(): void {
    if (this.selectHeroInfo) resetStar(this.selectHeroInfo);
  }

  _onBtn_levelResetTouchEnd(): void {
    if (this.selectHeroInfo) resetLevel(this.selectHeroInfo, () => this.isValid);
  }

  _onBtn_lockTouchEnd(): void {
    this.switchLock();
  }

  _onBtn_lockCheckTouchEnd(): void {
    this.switchLock();
  }

  private switchLock(): void {
    const { idAlias } = this.selectHeroInfo ?? {};
    if (!idAlias) return;
    cardHelper.lockHero(idAlias, () => {
      tellUnits('updateScrollviewMechaInfo', idAlias);
      if (this.isValid) this.renew();
    });
  }

  _onBtn_dressTouchEnd(): void {
    if (!this.selectHeroInfo) return;
    this.showSkins(true);
    openScreen<varkonHeroSkinPrefab>(`${HUB}varkonHeroSkinPrefab`, 'Canvas', this.selectHeroInfo);
  }

  _onBtn_refitTouchEnd(): void {
    if (this.selectHeroInfo) openRefit(this.selectHeroInfo);
  }

  /** The skins stand beside the model, in place of everything else. */
  private showSkins(areShown: boolean): void {
    const { _node_Page1, _node_Page3, _titleBar, _hero3d_002 } = this.$ui;
    for (const node of [_node_Page1, _node_Page3, _titleBar]) node.active = !areShown;
    if (areShown) _hero3d_002.$unitViewer.playAnim3DHeroToL(TURN);
    else _hero3d_002.$unitViewer.playAnim3DHeroToR(TURN);
  }

  /** The unit at full height, without anything else, makes the picture to share. */
  _onBtn_shareTouchEnd(): void {
    const { id, skin } = this.selectHeroInfo!;
    openScreen<heroViewingPrefab>('mainScene/prefabs/heroPrefab/heroViewingPrefab', 'Canvas', id, skin);
  }

  _onBtnHelpTouchEnd(): void {
    if (this.panel?.help) Help.show(this.panel.help);
  }
}
