import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, hasPrefab, loadScene, type Node } from '@/engine';
import { showLoading } from '@/ui/overlays/loadingBar';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dLoad: battle3dLoad;
  }
}

const FIELD = 'battle3dScene/prefabs/battle3dMain';
const HUD = 'battle3dScene/prefabs/battle3dUI/battle3dUI';
const LINE_UP = 'battleScene/prefabs/embattle/embattle';
const FULL = 0.3;
const NO_REPORT = '5_battleNoReport';

/** Covers the battle until its report has come and its map, units and effects are there. */
@component('battle3dLoad')
export class battle3dLoad extends Diza {
  progress = 0;

  onLoad(): void {
    showLoading(this.$ui, this.progress);
  }

  start(): void {
    this.schedule(this.waitForReport);
  }

  /** `amount` is a share of the whole, 0 to 1. */
  addProgress(amount: number): void {
    this.progress = Math.min(1, this.progress + amount);
    showLoading(this.$ui, this.progress);
  }

  private waitForReport(): void {
    if (!BattleSceneStartMgr.isNotifyBattle()) return;
    this.unschedule(this.waitForReport);
    const tip = BattleSceneStartMgr.getNotifyFailTip();
    if (tip || !BattleStateMgr.isPlayingBattle()) this.leave(tip);
    else {
      this.addProgress(0.2);
      // Somebody leads the player elsewhere.
      Invoke.Event.on(EventKeyEnum.battleMain_destroy, () => this.leave(''), this);
      this.load().catch((error) => {
        if (!this.isValid) return;
        logger.error(this, "the battle can't be loaded", error);
        this.leave(NO_REPORT);
        Invoke.Event.emit(EventKeyEnum.battleMain_destroy);
      });
    }
  }

  private async load(): Promise<void> {
    const { $battle3dMain: field } = await open(FIELD, 'TopFullScreen');
    const step = (amount: number) => () => this.isValid && this.addProgress(amount);
    const hud = hasPrefab(HUD) ? open(HUD, 'Canvas') : null;
    await Promise.all([
      field.loadMap().then(step(0.2)),
      Promise.resolve(hud).then(step(0.1)),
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
    if (Invoke.getCurSceneName() !== 'mainScene') void loadScene('mainScene');
  }
}

const open = (path: string, layer: 'TopFullScreen' | 'Canvas'): Promise<Node> =>
  new Promise((resolve, reject) => {
    Invoke.Loader.loadPrefab(path, layer, resolve, () => reject(new Error(`"${path}" can't be opened`)));
  });
