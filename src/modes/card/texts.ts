/*
 * Adds the texts of the player card when the module is imported, with the Chinese string first and
 * the English one second. `{0}` in the blocking question stands for a value filled in later.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  card_title: ['玩家信息', 'Player'],
  card_ship: ['母舰', 'Carrier'],
  card_help: ['助力', 'Help'],
  card_helped: ['已助力', 'Helped'],
  card_block: ['拉黑', 'Block'],
  card_blockFriend: ['确定拉黑 {0}？你们将不再是好友', 'Block {0}? This ends your friendship, too'],
  card_notBlocked: ['无法拉黑该玩家', 'This player can’t be blocked'],
  card_showcase: ['展示机体', 'Showcase'],
  card_settings: ['设置', 'Settings'],
});
