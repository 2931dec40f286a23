/*
 * Shows the three newest messages of all kinds for a moment, beside a button that leads to the
 * treasure boxes and carries their reminder. The messages are read once at the start and don't
 * follow later changes.
 */
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Reminder } from '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { guildAdventureData } from './guildAdventureData';
import './guildAdventureBoxMiniItemPrefab';

const BOXES = 'mainScene/prefabs/guildPrefab/guildAdventure/guildAdventureBoxPrefab';
const NEWEST = 3;

/** The way to the treasure boxes; at first it also tells what members have done lately. */
@component('guildAdventureBoxEntrancePrefab')
export class guildAdventureBoxEntrancePrefab extends Diza {
  start(): void {
    const { _scrollview, _btnTreasure } = this.$ui;
    _btnTreasure.getComponent(Reminder)!.refreshReminder(Red.GuildAdventureBox);
    const messages = guildAdventureData.getLastMessage(NEWEST);
    _scrollview.$ScrollViewE.initScrollview(messages, 'guildAdventureBoxMiniItemPrefab');
    const hide = () => {
      _scrollview.active = false;
    };
    // The list stays for five seconds and fades during the sixth; then it is switched off, since a
    // node with opacity 0 is still active.
    tween(_scrollview).delay(5).to(1, { opacity: 0 }).call(hide).start();
  }

  _onBtnTreasureTouchEnd(): void {
    openScreen(BOXES, 'Canvas');
  }
}
