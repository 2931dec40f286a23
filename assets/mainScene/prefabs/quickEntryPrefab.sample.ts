import { tap } from '@/engine';
import { quickEntryPrefab } from '@/guidance/quickEntry/quickEntryPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { sample } from '../../../tools/preview/sample';

/** Folded out, with news from the guild and by mail. */
export default sample(
  (node) => setTimeout(() => node.isValid && tap(node.getComponent(quickEntryPrefab)!.$ui._img_mu_right), 300),
  {
    prepare() {
      for (const type of [Red.GuildGifts, Red.MailUnread]) {
        ReminderProxy.registerCommand(type, () => 2);
        ReminderProxy.getReminderCount(type);
      }
    },
    settle: 1,
  },
);
