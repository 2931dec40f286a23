/*
 * Draws one line of the adventure log as a row with a single left-aligned label.
 */
import { Frame, font, Text } from '@kit';
import { guildAdventureRecordLogPrefab } from '@/guild/adventure/guildAdventureRecordLogPrefab';
import { WIDTH } from './guildAdventureRecordItemPrefab';

/**
 * The label starts 18 in from the left edge and is 36 narrower than the row, which leaves 18 free
 * on the right as well.
 */
export default (
  <Frame name="guildAdventureRecordLogPrefab" look="row" width={WIDTH} height={46} is={guildAdventureRecordLogPrefab}>
    <Text name="_label" lan="" size={font.small} align="left" x={-WIDTH / 2 + 18} width={WIDTH - 36} />
  </Frame>
);
