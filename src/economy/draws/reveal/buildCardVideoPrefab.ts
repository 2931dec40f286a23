import { AudioMgr } from '@/core/AudioMgr';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import type { Draw } from '@/economy/draws/drawTypes';
import { component, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { buildDrawCardAniPrefab } from './buildDrawCardAniPrefab';
import { showDrawn } from './drawing';

const ANIMATION = 'mainScene/prefabs/buildPrefab/buildDrawCardAniPrefab';

/** The stage of a draw's animation: the music is silent while it is open. */
@component('buildCardVideoPrefab')
export class buildCardVideoPrefab extends Diza {
  start(): void {
    AudioMgr.getInstance().pauseMusic();
  }

  onDestroy(): void {
    AudioMgr.getInstance().resumeMusic(true);
  }

  setData(draw: Draw): void {
    const play = (node: Node): void => node.getComponent(buildDrawCardAniPrefab)!.setData(draw);
    Invoke.Loader.loadPrefab(ANIMATION, this.node, play, () => this.setData1(draw));
  }

  /** Without the animation. */
  @isComponentValid()
  setData1(draw: Draw): void {
    showDrawn(draw, () => this.closeView());
  }

  closeView(): void {
    this.node.destroy();
  }
}
