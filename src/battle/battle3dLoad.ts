/*
 * Shows a loading bar over a starting battle and drives the loading behind it. It polls until the
 * start of the battle has been answered, then opens the field, and loads map, display and units
 * side by side, each adding its share to the bar. When all are there it removes itself and
 * announces the start; a refusal, an error or a battle destroyed meanwhile leads back to the main
 * scene instead. With waitsForReport off it polls for nothing, and the bar moves only through
 * addProgress.
 */
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, hasPrefab, loadScene, type Node } from '@/engine';
import { showLoading } from '@/ui/overlays/loadingBar';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { BattleData } from './BattleData';
import { fetchResults } from './BattleSceneEndMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { battle3dMain } from './field/battle3dMain';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dLoad: battle3dLoad;
  }
}

const USUAL = { field: 'battle3dScene/prefabs/battle3dMain', hud: 'battle3dScene/prefabs/battle3dUI/battle3dUI' };
/** For developers; players' builds don't have it. */
const FLAT = { field: 'testScene/prefabs/battlePlay', hud: 'testScene/prefabs/battleUI' };
const LINE_UP = 'battleScene/prefabs/embattle/embattle';
/**
 * Seconds between the end of loading and the start of the battle.
 */
const FULL = 0.3;
const NO_REPORT = '5_battleNoReport';

/** Covers the battle until its report has come and its map, units and effects are there. */
@component('battle3dLoad')
export class battle3dLoad extends Diza {
  progress = 0;
  /** A field without a battle has none. */
  waitsForReport = true;

  onLoad(): void {
    showLoading(this.$ui, this.progress);
  }

  start(): void {
    if (this.waitsForReport) this.schedule(this.waitForReport);
  }

  /** `amount` is a share of the whole, 0 to 1. */
  addProgress(amount: number): void {
    this.progress = Math.min(1, this.progress + amount);
    showLoading(this.$ui, this.progress);
  }

  private waitForReport(): void {
    if (!BattleSceneStartMgr.isNotifyBattle()) return;
    // Stopping comes first, so that the answer is handled once; it needs the same method reference
    // that was scheduled.
    this.unschedule(this.waitForReport);
    const tip = BattleSceneStartMgr.getNotifyFailTip();
    if (tip || !BattleStateMgr.isPlayingBattle()) this.leave(tip);
    else {
      // The shares add up to the whole: 0.2 here, then 0.2 for the map, 0.1 for the display and
      // 0.5 for the units.
      this.addProgress(0.2);
      // Somebody leads the player elsewhere.
      Invoke.Event.on(EventKeyEnum.battleMain_destroy, () => this.leave(''), this);
      this.load().catch((error) => {
        if (!this.isValid) return;
        logger.error(this, "the battle can't be loaded", error);
        // Leaving comes before the event, because the listener above answers that event by leaving
        // without a tip.
        this.leave(NO_REPORT);
        Invoke.Event.emit(EventKeyEnum.battleMain_destroy);
      });
    }
  }

  private async load(): Promise<void> {
    const look = isFlat() ? FLAT : USUAL;
    // The field has to be open before its map and units can be loaded, so this step is awaited
    // alone.
    const field = (await open(look.field, 'TopFullScreen')).getComponent(battle3dMain)!;
    fetchResults(field.node);
    // Loads go on when the player has left or another load has failed, so each one checks that the
    // bar still exists before moving it.
    const step = (amount: number) => () => this.isValid && this.addProgress(amount);
    await Promise.all([
      field.loadMap().then(step(0.2)),
      open(look.hud, 'Canvas').then(step(0.1)),
      field.loadPlayer().then(step(0.5)),
    ]);
    // The full bar shows, and the map gets its first picture.
    if (this.isValid) this.scheduleOnce(() => this.begin(), FULL);
  }

  private begin(): void {
    this.node.destroy();
    // Whoever comes back from the battle is done with its line-up.
    Invoke.Loader.findPrefabNode(LINE_UP)?.destroy();
    Invoke.Event.emit(EventKeyEnum.AUTO_BGM_TRIGGER);
    Invoke.Event.emit(EventKeyEnum.battle3dStart);
  }

  /** There is no battle after all. */
  @isComponentValid()
  private leave(tip: string): void {
    BattleStateMgr.setPlayingBattleScene(0);
    if (tip) TooltipText.i18nShow(tip);
    this.node.destroy();
    // When the main scene is already the current one, removing the bar is enough.
    if (Invoke.getCurSceneName() !== 'mainScene') void loadScene('mainScene');
  }
}

/**
 * Without the developers' prefab neither switch has an effect.
 */
const isFlat = (): boolean =>
  hasPrefab(FLAT.field) && (BattleData.isFlat || Boolean(AppConst.getUrlParamValue('flatBattle')));

const open = (path: string, layer: 'TopFullScreen' | 'Canvas'): Promise<Node> =>
  new Promise((resolve, reject) => {
    Invoke.Loader.loadPrefab(path, layer, resolve, () => reject(new Error(`"${path}" can't be opened`)));
  });
