/*
 * Runs the hunt's main screen, from grading and first recruits to the four maps and the one that
 * is entered. Preparation is tried again after each of those steps and shows the maps only when
 * both are done. A wish to enter a map is kept until then. Later map events and the turn of the
 * day refresh the cells, and a refresh that finds no grade leads back to preparation.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type NodeData, NodeEvent, Prefab } from '@/engine';
import { whenDayTurns } from '@/player/whenDayTurns';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { HUNT_MAPS, huntData } from './huntData';
import './huntMainItemPrefab';
import './huntMapPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntMainPrefab: huntMainPrefab;
  }
}

const FOLDER = 'mainScene/prefabs/huntPrefab/';
const BAR = `${FOLDER}huntMain/huntMainPublicPrefab`;
const GRADE = `${FOLDER}huntGrade/huntGradePrefab`;
const FIRST_RECRUITS = `${FOLDER}huntCall/huntCallFirstPrefab`;
const STAGGER = 0.1;
const SOON = 0.01;

/** The home of the hunt: its four maps, of which one lies over all once it is entered. */
@component('huntMainPrefab')
export class huntMainPrefab extends FullScreen {
  /**
   * Both prefabs must be set before the maps are shown, as they are used there without a check.
   */
  mapPrefab: NodeData | null = null;
  mainItemPrefab: NodeData | null = null;
  /**
   * A map wanted before the screen is ready; it waits here until the maps are shown.
   */
  private enterMapId?: number;
  /** The player is graded and has recruits. */
  private isReady = false;
  private isCovered = false;

  setEnterMapId(mapIndex: number): void {
    this.enterMapId = mapIndex;
    if (this.isReady) this.enterWanted();
  }

  start(): void {
    const { Event: events } = Invoke;
    const enter = (action: string, mapIndex?: number): void => {
      if (action === 'enter') this.setEnterMapId(mapIndex!);
    };
    events.on(Event.HUNT_ENTER_MAP, enter, this);
    events.on(Event.HUNT_GRADE_END, this.prepare, this);
    events.on(Event.HUNT_FIRST_CALL_END, this.prepare, this);
    events.on(Event.HUNT_MAP_EVENT, this.refresh, this);
    whenDayTurns(this, () => this.isReady && this.refresh());
    // Watching the children covers each way a map can come or go, so no caller has to update the
    // big map itself.
    for (const change of [NodeEvent.ChildAdded, NodeEvent.ChildRemoved]) {
      this.$ui._smallMap.on(change, this.hideWhatIsCovered, this);
    }
    this.prepare();
  }

  // ---- Before the first hunt of a period

  private prepare(): void {
    // Opens one step at a time. The end event of each step calls this again, and the next
    // condition decides.
    if (!huntData.getIsGrade()) openScreen(GRADE, 'Canvas');
    else if (!huntData.getIsEnabledFirstCall()) openScreen(FIRST_RECRUITS, 'Canvas');
    else if (this.isReady) this.refresh();
    else {
      // Stays set for the life of the screen. After a new grading the existing cells are therefore
      // refreshed, not added a second time.
      this.isReady = true;
      this.scheduleOnce(() => this.showMaps(), SOON);
    }
  }

  private showMaps(): void {
    openScreen(BAR, this.$ui._nodePublic);
    // Cells appear one after another: map 1 at once, map 3 after 0.2 seconds.
    for (const map of HUNT_MAPS) this.scheduleOnce(() => this.addMap(map), STAGGER * (map - 1));
    this.enterWanted();
  }

  private addMap(mapIndex: number): void {
    const cell = Prefab.within(this.mainItemPrefab!).instantiate();
    this.$ui[`_node${mapIndex}`].addChild(cell);
    cell.$huntMainItemPrefab.setData(mapIndex);
  }

  private refresh(): void {
    if (this.isNewPeriod()) return;
    // A cell that is still waiting for its turn is skipped; it reads fresh data when it is added.
    for (const map of HUNT_MAPS) this.$ui[`_node${map}`].children[0]?.$huntMainItemPrefab.setData(map);
  }

  /** One may begin while the player is here: no old map is left then, and he is graded again. */
  private isNewPeriod(): boolean {
    if (huntData.getIsGrade()) return false;
    this.$ui._smallMap.destroyAllChildren();
    // Can't go round in circles: preparation refreshes only when there is a grade, and here there
    // is none.
    this.prepare();
    return true;
  }

  // ---- A map

  private enterWanted(): void {
    const mapId = this.enterMapId;
    // Cleared before the checks, so a refused wish is dropped and doesn't open a map later on.
    this.enterMapId = undefined;
    // An unfinished battle comes before a new entry, and a new period before both.
    if (!mapId || this.isNewPeriod() || BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_HUNT)) return;
    // Its leader may just have been beaten.
    if (!huntData.getMainItemInfo(mapId)?.isOpen) return;
    const { _smallMap } = this.$ui;
    // Leaves at most one map, also when another is entered from within a map.
    _smallMap.destroyAllChildren();
    const map = Prefab.within(this.mapPrefab!).instantiate();
    _smallMap.addChild(map);
    map.$huntMapPrefab.setData({ mapId });
  }

  onOpacityByFullScreen(opacity: number): void {
    this.isCovered = opacity === 0;
    this.hideWhatIsCovered();
  }

  private hideWhatIsCovered(): void {
    const { _bigMap, _smallMap } = this.$ui;
    // The big map is drawn only if no full screen hides it and no small map lies on it.
    _bigMap.active = !this.isCovered && _smallMap.children.length === 0;
  }

  // ---- Buttons

  /** From a map back to all of them. */
  override _onBtnBackTouchEnd(): void {
    const { _smallMap } = this.$ui;
    // The first tap closes the map, and only the next one leaves the hunt.
    if (_smallMap.children.length > 0) _smallMap.destroyAllChildren();
    else super._onBtnBackTouchEnd();
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'fb_hunt_tips', isI18nText: true });
  }
}
