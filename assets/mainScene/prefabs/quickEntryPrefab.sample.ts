import { tap } from '@/engine';
import { quickEntryPrefab } from '@/guidance/quickEntry/quickEntryPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { sample } from '../../../tools/preview/sample';

/** Folded out, with news from the guild and by mail. During a tutorial it stays away. */
export default sample(
  (node) =>
    setTimeout(() => {
      if (!node.isValid) return;
      const { _img_mu_right } = node.getComponent(quickEntryPrefab)!.$ui;
      if (_img_mu_right.activeInHierarchy) tap(_img_mu_right);
    }, 300),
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
