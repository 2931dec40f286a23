import '@/core/sceneName';
import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { openBattleLoading } from './BattleSceneStartMgr';

/** The scene of battles that are entered without the main scene. */
@component('battleScene')
export class battleScene extends Diza {
  onLoad(): void {
    Invoke.setCurSceneName('battleScene');
    Invoke.Loader.reset();
    openBattleLoading();
  }

  /** Lights up where the player taps, and leaves the tap to what lies beneath. */
  _onNodeClickEffectTouchStart(_node: Node, event: NodeTouchEvent): void {
    event.through = true;
  }

  _onNodeClickEffectTouchEnd(_node: Node, { touch }: NodeTouchEvent): void {
    const { _sp_clickEffect } = this.$ui;
    const point = _sp_clickEffect.parent!.toLocal(touch.location);
    _sp_clickEffect.position = point;
    _sp_clickEffect.$Skeleton.setAnimation(0, 'skill0');
    if (AppConst.isWebTest() && AppConst.getUrlParamValue('guideCfg') === '1') {
      logger.log(this, Math.floor(point.x), Math.floor(point.y));
    }
  }
}
