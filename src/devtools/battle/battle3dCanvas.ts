import type { battle3dLoad } from '@/battle/battle3dLoad';
import { battle3dMain } from '@/battle/field/battle3dMain';
import '@/battle/ui/hud/battle3dUI';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { assets, component, loadScene } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

const FOLDER = 'battle3dScene/prefabs/battle3dUI/';
const MAP = 'battle3dMap_050';
/** What each of the map, the display and the player adds to the bar. */
const STEP = 0.2;

/** Lets developers look at the field of battles by itself, with whoever fought there last. */
@component('battle3dCanvas')
export class battle3dCanvas extends Diza {
  onLoad(): void {
    Invoke.setCurSceneName('battle3dCanvas');
    Invoke.Loader.reset();
  }

  start(): void {
    // It may be the first scene of the page.
    void assets.loadBundle('bundleBattle').then(() => this.openLoadPage());
  }

  @isComponentValid()
  private openLoadPage(): void {
    Invoke.Loader.loadPrefab(`${FOLDER}battle3dLoad`, this.$ui._nodeLoad, ({ $battle3dLoad: page }) => {
      page.waitsForReport = false;
      page.addProgress(0.1);
      this.fill(page).catch((error) => logger.error(this, "the field can't be loaded", error));
    });
  }

  private async fill(page: battle3dLoad): Promise<void> {
    const field = this.node.getComponentInChildren(battle3dMain)!;
    const step = (): void => {
      if (page.isValid) page.addProgress(STEP);
    };
    const hud = new Promise((loaded) => Invoke.Loader.loadPrefab(`${FOLDER}battle3dUI`, 'Canvas', loaded));
    await Promise.all([field.loadMap(MAP).then(step), hud.then(step), field.loadPlayer().then(step)]);
    if (page.isValid) page.node.destroy();
  }

  _onBtnBackTouchEnd(): void {
    void loadScene('mainScene');
  }
}
