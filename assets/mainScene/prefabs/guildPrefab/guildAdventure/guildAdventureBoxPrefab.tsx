/*
 * Lays out the treasure dialog: the chest with its open button and possible rewards on the left,
 * the records of opened boxes on the right. Cells come from their own modules, and the record list
 * takes its width from its cell.
 */
import { color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { guildAdventureBoxPrefab } from '@/guild/adventure/guildAdventureBoxPrefab';
import guildAdventureBoxItemIconPrefab from './guildAdventureBoxItemIconPrefab';
import guildAdventureBoxItemPrefab, { WIDTH } from './guildAdventureBoxItemPrefab';
import { Opening } from './guildAdventureBoxRewardAniPrefab';

export default (
  <Dialog title="adventure_treasure" width={880} height={540} is={guildAdventureBoxPrefab}>
    <Frame look="row" width={400} height={420} x={-210} y={-30}>
      <Image path="kit/glow" tint={{ ...color.gold, a: 90 }} width={320} height={320} y={86} />
      <Image path="mainScene/img/guildPrefab/guildAdventure/img_chest" width={170} height={170} y={106} />
      <Opening name="_opening" y={106} />
      <Text name="_labBoxes" lan="" bold y={4} width={360} />
      <TextButton name="_btnOpen" lan="adventure_openBox" kind="main" width={200} y={-42} />
      <Text lan="adventure_oneOf" size={font.small} tint={color.soft} y={-90} width={360} />
      <List
        name="_rewards"
        horizontal
        width={380}
        height={92}
        space={96}
        y={-156}
        cell={guildAdventureBoxItemIconPrefab}
      />
    </Frame>
    <Text lan="adventure_boxRecords" size={font.small} tint={color.soft} align="left" x={14} y={166} />
    <List name="_records" width={WIDTH} height={380} space={46} x={212} y={-48} cell={guildAdventureBoxItemPrefab} />
  </Dialog>
);
