/*
 * Shows the buffs in a dialog that is little more than one scrolling list of buff rows.
 */
import { Dialog, List } from '@kit';
import { guildAdventureToneUpPrefab } from '@/guild/adventure/guildAdventureToneUpPrefab';
import guildAdventureToneUpItem, { WIDTH } from './guildAdventureToneUpItem';

/**
 * Rows 84 high at a spacing of 92 leave gaps of 8, and the height of 370 holds four of them.
 */
export default (
  <Dialog
    title="adventure_buffs"
    width={540}
    height={480}
    close="_btn_close"
    mask="_img_mask"
    is={guildAdventureToneUpPrefab}
  >
    <List name="_scrollView" width={WIDTH} height={370} space={92} y={-32} cell={guildAdventureToneUpItem} />
  </Dialog>
);
