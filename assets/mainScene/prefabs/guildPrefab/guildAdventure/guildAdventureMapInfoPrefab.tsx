/*
 * Lists the foes of the map with picture, name and state in a side panel.
 */
import { color, Frame, font, List, Text } from '@kit';
import { Sprite } from '@/engine';
import { guildAdventureMapInfoPrefab } from '@/guild/adventure/guildAdventureMapInfoPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const Foe = (
  <Frame look="row" width={310} height={62} is={ScrollViewEItem}>
    <node name="_foe" width={50} height={50} x={-122}>
      <Sprite />
    </node>
    <Text name="_labFoe" lan="" size={font.small} bold align="left" x={-88} width={140} />
    <Text name="_labState" lan="" size={font.small} tint={color.soft} align="right" x={146} width={86} />
  </Frame>
);

/**
 * The panel starts outside its own node: it spans 250 to 590, while the node ends at 200. With the
 * node at the right edge of the screen, the panel is out of view until it is moved.
 */
export default (
  <node name="guildAdventureMapInfoPrefab" width={400} height={330} is={guildAdventureMapInfoPrefab}>
    <Frame name="_panel" width={340} height={320} x={420}>
      <Text lan="adventure_foes" bold y={134} width={300} />
      <List name="_foes" width={310} height={270} space={66} y={-18} cell={Foe} />
    </Frame>
  </node>
);
