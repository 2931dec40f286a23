/*
 * Lays out the list of adventure stages below a line with the player's morale and a time. The
 * spacing is the card height plus 10, so 142, and the 452 high list shows three whole cards and
 * the top of a fourth, a hint that it scrolls.
 */
import { color, Dialog, font, IconButton, Image, List, Text } from '@kit';
import { guildAdventurePrefab } from '@/guild/adventure/guildAdventurePrefab';
import guildAdventureItemPrefab, { CARD } from './guildAdventureItemPrefab';

export default (
  <Dialog title="guild_adventure" width={960} height={600} is={guildAdventurePrefab}>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} x={-436} y={258} />
    <Image path="mainScene/img/guildPrefab/guildAdventure/img_morale" width={36} height={36} x={-420} y={204} />
    <Text lan="adventure_morale" size={font.small} tint={color.soft} align="left" x={-396} y={204} />
    <Text name="_textNum" size={font.head} bold tint={color.gold} align="left" x={-320} y={204} width={140} />
    <Text name="_labTime" lan="" size={font.small} tint={color.soft} align="right" x={436} y={204} width={420} />
    <List
      name="_stages"
      width={CARD.width}
      height={452}
      space={CARD.height + 10}
      y={-56}
      cell={guildAdventureItemPrefab}
    />
  </Dialog>
);
