import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { sample } from '../../../tools/preview/sample';

/** In the carrier's screen, with something to do in the guild and the city. */
export default sample((node) => node.$navigationPrefab.switch('_btnMujian'), {
  prepare() {
    for (const type of [Red.GuildGifts, Red.MailUnread]) ReminderProxy.registerCommand(type, () => 2);
  },
});
