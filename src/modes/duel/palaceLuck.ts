import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { buildEnmu, buildHelper } from '@/economy/draws/buildHelper';
import { component } from '@/engine';
import { AlertBase } from '@/ui/screens/AlertBase';
import { Diza } from '@/ui/screens/Diza';

/** The mark on the senior draws that the palace has brought luck; a tap explains it. */
@component('pvpDuelPalaceBuildPrefab')
export class pvpDuelPalaceBuildPrefab extends Diza {
  start(): void {
    this.$ui._layer.active = false;
  }

  _onLuckStarTouchEnd(): void {
    this.$ui._layer.active = !this.$ui._layer.active;
  }
}

/** Leads a lucky player to the senior draws. */
@component('pvpDuelPalaceTipsPrefab')
export class pvpDuelPalaceTipsPrefab extends AlertBase {
  start(): void {
    AudioMgr.getInstance().playSound('common_enter');
    this.onStart();
  }

  _onBtnRightTouchEnd(): void {
    buildHelper.setJumpBuildType(buildEnmu.advanceBuild);
    Invoke.Loader.loadPrefab(
      'mainScene/prefabs/buildPrefab/buildPrefab',
      'TopFullScreen',
      () => this.isValid && this.onClose(),
    );
  }

  _onBtnLeftTouchEnd(): void {
    this.onClose();
  }

  onClose(): void {
    AudioMgr.getInstance().playSound('common_quit');
    super.onClose();
  }
}
