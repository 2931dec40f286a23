import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isCovered } from '@/core/loader/occlusion';
import { Invoke } from '@/core/services';
import { component, engine, view } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import { JumpManager } from '@/player/JumpManager';
import { cardHelper } from '@/units/data/cardHelper';
import '@/player/Reminder';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { SYNC_REDS } from '../sync/syncData';
import { hear, SELECTED, tellUnits, UNCHANGED, whenUnitsComeOrGo } from '../unitNews';
import { collectionOf } from './collection';
import type { ListedUnit, varkonItem } from './varkonItem';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEGETLISTDATA]:
      | [what: 'getHeroBaseData', wanted: { selectRace: number; selectJob: number; idAlias: string }]
      | [what: 'setHeroBaseData', list: { heroDatas: ListedUnit[]; idAlias: string }];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonHeroSelectPrefab: varkonHeroSelectPrefab;
  }
}

/** Somebody who lets the player choose a unit. */
export interface UnitChoice {
  idAlias: string;
  fun(): void;
}

const HUB = 'mainScene/prefabs/varkonPrefab/';
const ASSEMBLY_CENTRE = 199;
/** The jump to the sync screen. */
const SYNC = 8;
const SLIDE = 0.2;

/**
 * The list of units beside the hub. The hub gives it the units that pass the filters; the list keeps one of them
 * selected and tells all panels which.
 */
@component('varkonHeroSelectPrefab')
export class varkonHeroSelectPrefab extends Diza {
  /** "collect" lists each kind of unit once, "select" serves somebody who wants one. */
  data = '';
  heroDatas: ListedUnit[] = [];
  /** All of them, while only the kinds are listed. */
  tempHeroDatas: ListedUnit[] = [];
  selectRace = 0;
  selectJob = 0;
  selectIndex = 0;
  selectHeroInfo: ListedUnit | null = null;
  idAlias = '';
  fun: UnitChoice['fun'] | null = null;

  start(): void {
    this.listen();
    this.showAssemblyCentre(this.data !== 'collect');
    this.$ui._btn_anniu_huishou_putong.$Reminder.refreshReminder(ReminderProfessionType.VARKONHERORECYCLE);
    this.$ui._btnSync.$Reminder.refreshReminder(SYNC_REDS);
    this.updateUI();
    this.showPageAnimate();
    engine.events.on('resized', this.stay, this);
    Invoke.Loader.loadPrefab(`${HUB}varkonSelectRacePrefab`, this.$ui._rootSelect);
  }

  private listen(): void {
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateSelectHeroScollView: (idAlias: string) => this.updateSelectHeroScollView(idAlias, true),
      updateDataSelectHeroScollView: (idAlias: string) => {
        // On a page that lies over the list, the player has chosen there.
        this.request(isCovered(this.node) ? UNCHANGED : idAlias);
        this.updateBagNumUI();
      },
      updateScrollviewMechaRedPoint: () => {
        for (const cell of this.cells) cell.refreshReminder();
      },
      updateScrollviewMechaInfo: (idAlias: string) => this.renew(idAlias),
      updateHeroData: () => this.renewAll(),
    });
    hear(EventKeyEnum.VARKONUPDATEGETLISTDATA, this, {
      setHeroBaseData: ({ heroDatas, idAlias }: { heroDatas: ListedUnit[]; idAlias: string }) => {
        if (this.data === 'collect') this.tempHeroDatas = heroDatas;
        this.heroDatas = this.data === 'collect' ? collectionOf(heroDatas) : heroDatas;
        this.updateSelectHeroScollView(idAlias);
      },
    });
    hear(EventKeyEnum.VARKONUPDATELISTSEL, this, {
      setSelectRace: (selectRace: number) => this.filter({ selectRace }),
      setSelectJob: (selectJob: number) => this.filter({ selectJob }),
    });
    hear(EventKeyEnum.VARKONUPDATEACROSSPAGE, this, {
      updateHeroSelect_acrossPage: (step: number) => this.step(step),
    });
    Invoke.Event.on(EventKeyEnum.updateData, this.updateBagNumUI, this);
    whenUnitsComeOrGo(this, () => this.updateUI());
    whenOutdated(this, this.updateUI);
  }

  setData(mode: string, choice?: UnitChoice): void {
    this.data = mode;
    if (mode === 'select') [this.idAlias, this.fun] = [choice?.idAlias ?? '', choice?.fun ?? null];
    if (!this.isStarted) return;
    this.showAssemblyCentre(mode !== 'collect');
    if (mode === 'collect') this.listKinds();
    else if (mode !== 'select' && this.tempHeroDatas.length > 0) this.listAll();
  }

  private listKinds(): void {
    const { id } = this.selectHeroInfo ?? {};
    if (this.tempHeroDatas.length === 0) this.tempHeroDatas = this.heroDatas;
    this.heroDatas = collectionOf(this.tempHeroDatas);
    this.mark(this.heroDatas.findIndex((unit) => unit.id === id));
    this.redraw();
  }

  private listAll(): void {
    this.heroDatas = this.tempHeroDatas;
    this.tempHeroDatas = [];
    this.mark(this.heroDatas.findIndex(({ idAlias }) => idAlias === this.idAlias));
    this.redraw();
  }

  private redraw(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setDatas(this.heroDatas);
    $ScrollViewE.refreshScrollview();
    $ScrollViewE.scrollToIndex(this.selectIndex);
  }

  private showAssemblyCentre(isWanted: boolean): void {
    this.$ui._btn_anniu_huishou_putong.active =
      isWanted && UnlockManager.getInstance().isUnlockByCfgId(ASSEMBLY_CENTRE);
  }

  // ---- What it lists

  updateUI(): void {
    this.updateBagNumUI();
    this.request(this.idAlias);
  }

  private request(idAlias: string): void {
    const { selectRace, selectJob } = this;
    const wanted = { selectRace, selectJob, idAlias };
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEGETLISTDATA, 'getHeroBaseData', wanted);
  }

  private filter({ selectRace = this.selectRace, selectJob = this.selectJob }): void {
    [this.selectRace, this.selectJob] = [selectRace, selectJob];
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  updateBagNumUI(): void {
    const { heroData, userData } = Invoke;
    this.$ui._txt_bagNum.$Label.string = `${heroData.getDatas(true).length}/${userData.getHeroBagNum()}`;
  }

  private get cells(): varkonItem[] {
    return [...this.$ui._scrollview.$ScrollViewE.getCellMap().values()].map(({ children }) => children[0].$varkonItem);
  }

  private showUnits(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setDatas(this.heroDatas);
    $ScrollViewE.refresh();
    this.$ui._labEmpty.active = this.heroDatas.length === 0;
  }

  // ---- What is selected

  /** Says which unit is selected; with `isOnlyLight` nothing else has changed in the list. */
  private updateSelectHeroScollView(wanted: string, isOnlyLight = false): void {
    const shown = this.selectHeroInfo?.idAlias;
    const key = wanted === SELECTED || wanted === UNCHANGED ? shown : wanted;
    this.mark(this.heroDatas.findIndex(({ idAlias }) => idAlias === key));
    if (wanted === UNCHANGED && this.selectHeroInfo?.idAlias === shown) {
      this.showUnits();
      tellUnits('updateBaseInfo', UNCHANGED);
      return;
    }
    if (isOnlyLight) this.light();
    else this.showUnits();
    if (!this.selectHeroInfo) return;
    this.idAlias = this.selectHeroInfo.idAlias;
    tellUnits('updateBaseInfo', this.idAlias);
    ReminderProxy.changeValue(ReminderProfessionType.VARKONHERORECYCLE);
    if (this.data !== 'select') return;
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(this.selectIndex);
    this.fun?.();
  }

  /** An empty list leaves the selection as it was. */
  private mark(index: number): void {
    this.selectIndex = Math.max(0, index);
    for (const [nIndex, unit] of this.heroDatas.entries()) {
      Object.assign(unit, { nIndex, select: nIndex === this.selectIndex });
    }
    const selected = this.heroDatas[this.selectIndex];
    if (selected) this.selectHeroInfo = selected;
  }

  private light(): void {
    for (const { $ui, data } of this.cells) {
      $ui._img_select_bg.active = data?.idAlias === this.selectHeroInfo?.idAlias;
    }
  }

  private renew(idAlias: string): void {
    const index = this.heroDatas.findIndex((unit) => unit.idAlias === idAlias);
    const unit: ListedUnit | null = index < 0 ? null : Invoke.heroData.getDataByIdAlias(idAlias);
    if (!unit) return;
    this.heroDatas[index] = Object.assign(unit, { nIndex: index, select: index === this.selectIndex });
    if (unit.select) this.selectHeroInfo = unit;
    this.showUnits();
  }

  private renewAll(): void {
    // Asking for each by its key would have all reckoned at once.
    const owned = Invoke.heroData.getMap(true);
    this.heroDatas = this.heroDatas.map((unit) => ({ ...unit, ...owned[unit.idAlias] }));
    this.showUnits();
  }

  private step(step: number): void {
    cardHelper.setVarkonCleanReformRecord();
    const index = Math.max(0, Math.min(this.heroDatas.length - 1, this.selectIndex + step));
    const unit = this.heroDatas[index];
    if (!unit) return;
    this.updateSelectHeroScollView(unit.idAlias);
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(index);
  }

  // ---- How it moves

  showPageAnimate(): void {
    const panel = this.$ui._heroSelectPanel;
    panel.x = this.place - panel.width;
    tween(panel).to(SLIDE, { x: this.place }, 'quadOut').start();
  }

  showPageAnimate1(): void {
    this.showPageAnimate();
  }

  showPageAnimate2(isShown: boolean): void {
    const panel = this.$ui._heroSelectPanel;
    panel.x = isShown ? this.place : (view.width + panel.width) / 2;
  }

  private stay(): void {
    this.$ui._heroSelectPanel.x = this.place;
  }

  private get place(): number {
    return (this.$ui._heroSelectPanel.width - view.width) / 2 + this.fitScreenDiggingValue();
  }

  // ---- Buttons

  _onBtnBuyTouchEnd(): void {
    if (Invoke.Card.canHangarGrow()) openWanted(`${HUB}varkonAddHeroBag`, 'Canvas');
    else TooltipText.i18nShow('2_10054');
  }

  _onBtnSyncTouchEnd(): void {
    JumpManager.jump(SYNC);
  }

  _onBtn_anniu_huishou_putongTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockByCfgId(ASSEMBLY_CENTRE)) return;
    openWanted('mainScene/prefabs/assemblingPrefab/assemblingPrefab', 'TopFullScreen');
  }
}
