/*
 * Shows the icon, name and description of a newly opened feature until a tap on the mask destroys
 * the node. The callback runs on destruction, so whoever waits for it goes on however the notice
 * ends.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

const ICONS = 'mainScene/img/unlockPrefab/';

/** Announces a feature that has just opened. */
@component('unlockPrefab')
export class unlockPrefab extends Diza {
  private cfgId = 0;
  private closed?: () => void;

  /**
   * Has to come before start, which reads the id once; a later call would replace only the
   * callback.
   */
  setData(cfgId: number, closed?: () => void): void {
    this.cfgId = cfgId;
    this.closed = closed;
  }

  onLoad(): void {
    // The feature's tutorial starts at once, and may lead home.
    this.node.outlivesPages = true;
  }

  start(): void {
    const { _img_unlock_bg, _img_sys_arena, _txt_unlock_name, _txt_unlock_explain } = this.$ui;
    AudioMgr.getInstance().playSound('unlock_dlg');
    this.playOpenAnim(_img_unlock_bg, { scale: 0, duration: 0.3 });
    const feature = Invoke.Config.getRowInfo('system_open', 'id', this.cfgId);
    // Without a row for the id the notice still opens, but its icon and texts stay as the prefab
    // has them.
    if (!feature) return;
    LoaderManager.getInstance().loadSpriteFrame(ICONS + feature.icon, _img_sys_arena.$Sprite);
    _txt_unlock_name.$i18nLabel.init(feature.sys_name);
    _txt_unlock_explain.$i18nLabel.init(feature.sys_desc);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  onDestroy(): void {
    this.closed?.();
  }
}
