/*
 * One row of the battle records: the player's head, name and profession, then power, result and a
 * button for the record. Positions on the left count from the edge. The power caption is
 * right-aligned to -30 and its value starts at -20, so they read as a pair whatever their lengths.
 */
import { color, Frame, font, Head, IconButton, Text } from '@kit';
import { guildAdventureRecordItemPrefab } from '@/guild/adventure/guildAdventureRecordItemPrefab';

export const WIDTH = 760;
const LEFT = -WIDTH / 2;

export default (
  <Frame name="guildAdventureRecordItemPrefab" look="row" width={WIDTH} height={82} is={guildAdventureRecordItemPrefab}>
    <Head x={LEFT + 48} scaleX={0.68} scaleY={0.68} />
    <Text name="_txt_nikename" bold align="left" x={LEFT + 96} y={14} width={190} />
    <Text name="_txt_profession" lan="" size={font.small} align="left" x={LEFT + 96} y={-16} width={190} />
    <Text lan="adventure_combat" size={font.small} tint={color.soft} align="right" x={-30} width={90} />
    <Text name="_txt_power_value" size={font.small} bold tint={color.gold} align="left" x={-20} width={110} />
    <Text name="_txt_challenge" lan="" size={font.small} align="left" x={130} width={140} />
    <IconButton name="_btn_record" icon="iconNews" width={54} height={54} x={330} />
  </Frame>
);
