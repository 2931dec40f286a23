import { Invoke } from '@/core/services';
import { component, loadScene } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** The start scene of test builds: to the game, or to the scene where developers try things. */
@component('loginScene')
export class loginScene extends Diza {
  start(): void {
    Invoke.setCurSceneName('loginScene');
  }

  _onBtnToTestSceneTouchEnd(): void {
    void loadScene('testScene');
  }

  _onBtnStartGameTouchEnd(): void {
    void loadScene('mainScene');
  }
}
