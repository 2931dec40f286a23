import { BATTLE_MODE, type BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { pageQuery } from '@/core/pageQuery';
import { Invoke } from '@/core/services';
import { component, engine, type Node, TOGGLED } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import { formationHelper } from '../formationHelper';
import './embattleFormationItem';
import './embattleHero';
import './embattleHero_0';
import './embattleHero_1';
import { HeroLayer } from './HeroLayer';
import { sortHeroes } from './heroOrder';
import {
  canUsePresets,
  conflicts,
  delOtherQueueRepeat,
  getConstSceneList,
  setCurQueueFromConstScene,
} from './presetLineUps';

const SLIDE_DELAY = 0.05;
const SLIDE_SECONDS = 0.2;
const EDGE = 36;
/** Takes the bar that tells how damaged a unit is. */
const HP_BAR = 14;
const RACES = [0, 1, 2, 3, 4, 5, 6];
const JOBS = [0, 1, 2, 3, 4, 5];

/** A full team is better seen with the enemies that it will meet. */
function hasChoice(): boolean {
  const { attackOnlySave, battleMode } = Cur.getCurEmbattleParam();
  if (attackOnlySave || battleMode !== BATTLE_MODE.ATTACK) return true;
  const placed = Cur.getCurBattleData_heroIdAliasList(Cur.getCurEmbattleQueueId()).filter(Boolean).length;
  return placed < Cur.getCurBattleHeroCountLimit();
}

/** Who can be placed, beside the field of the line-up screen; and the presets that the player has saved. */
@component('embattleHeroSelect')
export class embattleHeroSelect extends Diza {
  private race = 0;
  private job = 0;
  private presetScene: BATTLE_SCENE | null = null;
  private isOut = false;
  /** Where the layout has the closed body and its button. */
  private closed = { body: 0, handle: 0 };
  /** The layers of the unit list, from the bottom up. */
  private lists: ScrollViewE[] = [];

  start(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.battle_drag_add_mecha_start, () => this.allowScrolling(false), this);
    Event.on(EventKeyEnum.battle_drag_add_mecha_end, () => this.allowScrolling(true), this);
    this.closed = { body: this.$ui._ui.x, handle: this.$ui._handle.x };
    this.place();
    engine.events.on('resized', this.place, this);
    this.scheduleOnce(() => this.slide(hasChoice()), SLIDE_DELAY);
    const { _scrollviewMecha_0, _scrollviewMecha_1, _scrollviewMecha } = this.$ui;
    this.lists = [
      this.initList(_scrollviewMecha_0, 'embattleHero_0'),
      this.initList(_scrollviewMecha_1, 'embattleHero_1'),
      this.initList(_scrollviewMecha, 'embattleHero'),
    ];
    this.followFilters();
    this.updateHerosList();
  }

  private initList({ $ScrollViewE }: Node, cell: string): ScrollViewE {
    const space = HeroLayer.isDimensionWar() ? HP_BAR : 0;
    $ScrollViewE.initScrollview([], cell, (_index, { itemSpace }) => itemSpace + space);
    return $ScrollViewE;
  }

  private allowScrolling(isAllowed: boolean): void {
    this.$ui._scrollviewMecha.$ScrollView.enabled = isAllowed;
  }

  /** The body waits beside its place, and leaves the screen's edge to the button of the quick menu. */
  private slide(isOut: boolean): void {
    if (isOut === this.isOut) return;
    this.isOut = isOut;
    for (const [node, x] of this.places()) {
      stopTweens(node);
      tween(node).to(SLIDE_SECONDS, { x }).start();
    }
  }

  private place(): void {
    for (const [node, x] of this.places()) {
      stopTweens(node);
      node.x = x;
    }
  }

  /** The open body stands clear of the notch; of the closed one, only the button has to. */
  private places(): [Node, number][] {
    const { _ui, _handle } = this.$ui;
    const { body, handle } = this.closed;
    const notch = this.fitScreenDiggingValue();
    return this.isOut
      ? [
          [_ui, body - _ui.width - EDGE - notch],
          [_handle, handle],
        ]
      : [
          [_ui, body],
          [_handle, handle - notch],
        ];
  }

  _onBtn_selectTouchEnd(): void {
    this.slide(!this.isOut);
  }

  // ---- The list

  updateHerosList(): void {
    this.listHeroes();
    for (const list of this.lists) list.refreshScrollview();
  }

  /** The units have changed; the player goes on from the same place. */
  followUnits(): void {
    if (this.lists.length > 0) this.listHeroes();
  }

  private listHeroes(): void {
    const { race, job } = this;
    const heroes = Cur.getEmbattleHeroList(false).filter(
      (hero) => (race === 0 || hero.race === race) && (job === 0 || hero.job === job),
    );
    const sorted = sortHeroes(heroes);
    if (pageQuery('showHeroId') === '1') sorted.sort((a, b) => a.id - b.id);
    for (const list of this.lists) list.setScrollviewDatas(sorted);
  }

  /** The player scrolls the top layer; the others go with it. */
  lateUpdate(): void {
    const { x, y } = this.lists[2].content;
    for (const list of this.lists) {
      if (list.content.x === x && list.content.y === y) continue;
      list.content.setPosition(x, y);
      list._onScrolling();
    }
  }

  // ---- Filters

  private followFilters(): void {
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, () => this.filter({ race }));
    for (const job of JOBS) this.$ui[`_toggleJob_${job}`].on(TOGGLED, () => this.filter({ job }));
  }

  private filter({ race = this.race, job = this.job }): void {
    [this.race, this.job] = [race, job];
    this.$ui._imgRaceChosen.active = race > 0;
    this.$ui._imgJobChosen.active = job > 0;
    this.updateHerosList();
  }

  _onBtnSelectRaceTouchEnd(): void {
    const { _imgSelectRace, _imgSelectJob } = this.$ui;
    _imgSelectRace.active = !_imgSelectRace.active;
    _imgSelectJob.active = false;
  }

  _onBtnSelectJobTouchEnd(): void {
    const { _imgSelectRace, _imgSelectJob } = this.$ui;
    _imgSelectJob.active = !_imgSelectJob.active;
    _imgSelectRace.active = false;
  }

  _onBtnAllHeroTouchEnd(): void {
    this.$ui._toggleRace_0.$Toggle.isChecked = this.$ui._toggleJob_0.$Toggle.isChecked = true;
    this.filter({ race: 0, job: 0 });
  }

  // ---- Presets

  _onBtnHeroListTouchEnd(): void {
    this.showPresets(false);
  }

  _onBtnFormationListTouchEnd(): void {
    const presets = canUsePresets() ? getConstSceneList() : [];
    if (!canUsePresets()) TooltipText.i18nShow('Arraying_25');
    else if (presets.length === 0) TooltipText.i18nShow('Arraying_23');
    else {
      this.showPresets(true);
      const { $ScrollViewE } = this.$ui._scrollviewFormation;
      const cbGetSelectScene = () => this.presetScene;
      $ScrollViewE.setScrollviewDatas(presets, { cbGetSelectScene, cbClick: this.useConstScene });
      $ScrollViewE.refreshScrollview();
    }
  }

  private showPresets(isShown: boolean): void {
    this.$ui._nodeHeroList.active = !isShown;
    this.$ui._nodeFormationList.active = isShown;
  }

  /** Copies a preset into the current queue. What the other queues would lose by that, the player is asked first. */
  private readonly useConstScene = (scene: BATTLE_SCENE): void => {
    const preset = getConstSceneList().find((entry) => entry.scene === scene)?.battleTeamInfo;
    if (!preset) return;
    const names = conflicts(preset).join(',');
    const copy = () => {
      if (!this.isValid) return;
      this.presetScene = scene;
      setCurQueueFromConstScene(preset);
      Invoke.Event.emit(EventKeyEnum.embattle_update);
    };
    if (!names) {
      copy();
      return;
    }
    const title = formationHelper.getNameMarkup(scene);
    if (Cur.getCurEmbattleParam().onlyEditCurTeam) {
      Confirm.show({ strTip: 'Arraying_26', strTipParams: [title, names], cbClickR: copy });
    } else {
      Confirm.show({
        strTip: 'Arraying_24',
        strTipParams: [title, names, Cur.getCurEmbattleQueueId()],
        cbClickR: () => {
          if (this.isValid) delOtherQueueRepeat(preset);
          copy();
        },
      });
    }
  };
}
