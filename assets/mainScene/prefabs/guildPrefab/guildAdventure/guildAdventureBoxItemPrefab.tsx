/*
 * One row of the treasure records. WIDTH is exported so that the list showing these rows is
 * equally wide.
 */
import { Frame, font, Text } from '@kit';
import { guildAdventureBoxItemPrefab } from '@/guild/adventure/guildAdventureBoxItemPrefab';

export const WIDTH = 380;

export default (
  <Frame name="guildAdventureBoxItemPrefab" look="row" width={WIDTH} height={40} is={guildAdventureBoxItemPrefab}>
    <node name="_node" width={WIDTH - 24} height={30} />
    <Text name="_textRich" lan="" size={font.small} align="left" x={-WIDTH / 2 + 12} />
  </Frame>
);
