import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Popup } from '@/ui/screens/Popup';

/** The tactic that comes with the merit rank. */
const TACTIC = 6;

/** The merit rank has unlocked a tactic. */
@component('meritoriousCaptainUnlockPrefab')
export class meritoriousCaptainUnlockPrefab extends Popup {
  private closed: (() => void) | undefined;

  /** What goes on when the player has seen it. */
  setData(closed: () => void): void {
    this.closed = closed;
  }

  start(): void {
    AudioMgr.getInstance().playSound('unlock_dlg');
    const { _img_unlock_bg, _skillName, _txt_unlock_explain } = this.$ui;
    tween(_img_unlock_bg).set({ scaleX: 0, scaleY: 0 }).to(0.3, { scaleX: 1, scaleY: 1 }).start();
    const name = Invoke.Config.getRowAttr('tactics', 'id', TACTIC, 'name') ?? '';
    _skillName.$i18nLabel.string = name;
    _txt_unlock_explain.$i18nLabel.init('11_meritorious2', [`<LAN>${name}</LAN>`]);
  }

  onDestroy(): void {
    this.closed?.();
  }
}
