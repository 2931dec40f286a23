/*
 * A lower record row with a time at its right end. The content node ends at 105 and the time's box
 * starts at 116, so long content doesn't run into the time.
 */
import { color, Frame, font, Text } from '@kit';
import { guildAdventureBoxMiniItemPrefab } from '@/guild/adventure/guildAdventureBoxMiniItemPrefab';

export const WIDTH = 420;

export default (
  <Frame
    name="guildAdventureBoxMiniItemPrefab"
    look="row"
    width={WIDTH}
    height={34}
    is={guildAdventureBoxMiniItemPrefab}
  >
    <node name="_node" width={WIDTH - 110} height={30} x={-50} />
    <Text name="_textRich" lan="" size={font.small} align="left" x={-WIDTH / 2 + 10} />
    <Text name="_textTime" lan="" size={font.tiny} tint={color.soft} align="right" x={WIDTH / 2 - 10} width={84} />
  </Frame>
);
