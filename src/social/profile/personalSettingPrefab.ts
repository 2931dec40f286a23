/*
 * Shows the player's name and id and opens the screens where the profile can be changed. Each
 * button handler only opens its prefab from the shared folder; the work is done in the screens
 * themselves.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';

/**
 * Prefab names are appended directly, so the slash at the end is needed.
 */
const FOLDER = 'mainScene/prefabs/personalSetting/';

/** The player's own profile, and the ways to what can be changed in it. */
@component('personalSettingPrefab')
export class personalSettingPrefab extends Popup {
  start(): void {
    this.$ui._btnLook.$Reminder.refreshReminder(Red.PersonalHonor);
    // The phone button appears only where the global SDK object exists; the test of the phone
    // screen sends its codes through that same object.
    this.$ui._btnPhone.active = Boolean(globalThis.vorlaMiniSDK);
    this.updateUI();
  }

  protected updateUI(): void {
    const { nickname, userId } = Invoke.userData.getUserInfo();
    this.$ui._name.$Label.string = playerName(nickname);
    this.$ui._id.$Label.string = `ID ${userId}`;
  }

  _onBtnLookTouchEnd(): void {
    openScreen(`${FOLDER}personalHeadPrefab`, 'TopFullScreen');
  }

  _onBtnNameTouchEnd(): void {
    openScreen(`${FOLDER}personalNamePrefab`, 'Canvas');
  }

  _onBtnShowcaseTouchEnd(): void {
    openScreen(`${FOLDER}personalRobotSelPrefab`, 'Canvas');
  }

  _onBtnCodeTouchEnd(): void {
    openScreen(`${FOLDER}cdKeyPrefab`, 'Canvas');
  }

  _onBtnPhoneTouchEnd(): void {
    openScreen(`${FOLDER}personalBindPhonePrefab`, 'Canvas');
  }
}
