/*
 * Places the chest button, with its reminder, to the left of a short list of records. The list
 * takes its width from the cell's module, and its height of 114 shows three rows at a spacing of
 * 38.
 */
import { IconButton, List } from '@kit';
import { guildAdventureBoxEntrancePrefab } from '@/guild/adventure/guildAdventureBoxEntrancePrefab';
import { Reminder } from '@/player/Reminder';
import guildAdventureBoxMiniItemPrefab, { WIDTH } from './guildAdventureBoxMiniItemPrefab';

export default (
  <node name="guildAdventureBoxEntrancePrefab" width={540} height={120} is={guildAdventureBoxEntrancePrefab}>
    <IconButton
      name="_btnTreasure"
      icon="mainScene/img/guildPrefab/guildAdventure/img_chest"
      width={88}
      height={88}
      x={-216}
      is={Reminder}
    />
    <List name="_scrollview" width={WIDTH} height={114} space={38} x={54} cell={guildAdventureBoxMiniItemPrefab} />
  </node>
);
