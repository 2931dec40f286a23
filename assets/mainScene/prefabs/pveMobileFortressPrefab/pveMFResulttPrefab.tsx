/*
 * Lays out the fortress part of a battle result as three stacked strips: the damage dealt, a new
 * rank, and the next reward. The first strip is there from the start, while the other two stay
 * hidden until they are activated.
 */
import { color, Frame, font, ItemList, Text } from '@kit';
import { pveMFResulttPrefab } from '@/modes/pve/mobile_fortress/pveMFHurts';

const WIDTH = 460;

/**
 * Positions are fixed, so a hidden strip leaves its gap and the others don't move up. Captions
 * start at -210 and the damage ends at 210, which keeps 20 free on both sides of the 460 width.
 */
export default (
  <node width={WIDTH} height={200} is={pveMFResulttPrefab}>
    <Frame look="row" width={WIDTH} height={50} y={70}>
      <Text lan="battle_totalDamage" size={font.small} tint={color.soft} align="left" x={-210} width={200} />
      <Text name="_nowHurt" size={font.head} bold tint={color.gold} align="right" x={210} width={200} />
    </Frame>
    <Frame name="_newRecord" look="row" width={WIDTH} height={44} y={18} active={false}>
      <Text lan="fortress_newRank" size={font.small} tint={color.soft} align="left" x={-210} width={180} />
      <Text name="_rank" bold x={60} width={100} />
      <Text text="↑" bold tint={color.good} x={130} />
      <Text name="_add" bold tint={color.good} align="left" x={144} width={70} />
    </Frame>
    <Frame name="_nextReword" look="row" width={WIDTH} height={92} y={-56} active={false}>
      <Text name="_nextHurt" lan="" size={font.small} align="left" x={-210} y={18} width={230} />
      <Text name="_maxHurt" lan="" size={font.small} tint={color.soft} align="left" x={-210} y={-16} width={230} />
      <ItemList name="_itemLayer" columns={2} lines={1} size={72} x={130} />
    </Frame>
  </node>
);
