import '@/player/Reminder';
import { component, type Node, TouchType } from '@/engine';
import { tween } from '@/engine/tween';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { CAPTAIN, followCaptainSkin, showCaptain } from '../skin/captainPicture';
import { HUB_ENTRIES } from './hubEntries';

const DRIFT = 5;
const DRIFT_SECONDS = 2.4;

/** The captain's bridge: from here the player reaches all that belongs to the ship. */
@component('carrierTeamPrefab')
export class carrierTeamPrefab extends FullScreen {
  start(): void {
    this.$ui._navigationPrefab.$navigationPrefab.switch('_btnMujian');
    followCaptainSkin(this, () => showCaptain(this.$ui._img_portrait.$Sprite, CAPTAIN.portrait));
    for (const { node, screen, reds } of HUB_ENTRIES) {
      const entry = this.$ui[node];
      entry.$Reminder.refreshReminder(reds);
      entry.on(TouchType.End, () => openWanted(`mainScene/prefabs/carrierPrefab/${screen}`, 'TopFullScreen'));
      float(entry);
    }
  }
}

/** Up or down first, so that the entries don't move as one. */
function float(entry: Node): void {
  const y = Math.random() < 0.5 ? DRIFT : -DRIFT;
  tween(entry).by(DRIFT_SECONDS, { y }, 'sineOut').by(DRIFT_SECONDS, { y: -y }, 'sineOut').forever().start();
}
