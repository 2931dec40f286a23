/*
 * Shows the volume sliders and leads to language, profile and logout. On start each slider takes
 * its stored volume; from then on every slide updates the bar, the storage and the sound in one
 * go, so there is no separate step to save.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { component, type Node, SLIDE } from '@/engine';
import { logOut } from '@/net/bridges/bridge';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Confirm } from '@/ui/overlays/Confirm';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';

/** How loud each kind of sound is, by its slider. */
const VOLUMES = {
  _sliderMusic: StorageName.SETTING_MUSIC,
  _sliderSound: StorageName.SETTING_SOUND,
  _sliderVoice: StorageName.SETTING_DUBBERSOUND,
} as const;

/** The player's settings on this device, and the way out. */
@component('settingPrefab')
export class settingPrefab extends Popup {
  start(): void {
    this.$ui._btnProfile.$Reminder.refreshReminder(Red.PersonalHonor);
    // Each key of VOLUMES must be the name of a slider node, and a progress bar with the same name
    // plus "Bar" must exist: _sliderMusic needs _sliderMusicBar.
    for (const [name, key] of Object.entries(VOLUMES)) {
      const slider = this.$ui[name];
      // A volume without a stored value falls back to 1.
      slider.$Slider.progress = StorageEx.getFloat(key, 1);
      this.showVolume(slider);
      slider.on(SLIDE, () => this.setVolume(key, slider), this);
    }
  }

  private showVolume({ name, $Slider }: Node): void {
    this.$ui[`${name}Bar`].$ProgressBar.progress = $Slider.progress;
  }

  /**
   * The value is stored before the reset, which is given no volume of its own.
   */
  private setVolume(key: StorageName, slider: Node): void {
    this.showVolume(slider);
    StorageEx.set(key, slider.$Slider.progress);
    AudioMgr.getInstance().resetSoundVolume();
  }

  _onBtnLanguageTouchEnd(): void {
    openScreen('public/prefabs/setLanguage', 'Canvas');
  }

  _onBtnProfileTouchEnd(): void {
    openScreen('mainScene/prefabs/personalSetting/personalSettingPrefab', 'Canvas');
  }

  _onBtnLogoutTouchEnd(): void {
    Confirm.show({ strTip: 'setting_logoutAsk', cbClickR: logOut });
  }
}
