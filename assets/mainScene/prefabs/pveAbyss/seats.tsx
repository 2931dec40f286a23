import { color, Frame, font, Head, Text } from '@kit';
import { Button, type NodeProps, type Piece, part } from '@/engine';
import { pveAbyssInviteItemHeadPrefab } from '@/modes/pve/abyss/pveAbyssInviteItemPrefab';

/** Somebody in a team for the abyss; fill it with `$pveAbyssInviteItemHeadPrefab.setData`. */
export const Seat = (props: NodeProps): Piece => (
  <node {...props} width={80} height={80} is={pveAbyssInviteItemHeadPrefab}>
    <Head scaleX={0.76} scaleY={0.76} />
    <Frame name="_captain" look="plate" border={8} tint={color.gold} width={48} height={20} x={-12} y={34}>
      <Text lan="abyss_captain" size={font.tiny} tint={color.dark} bold width={44} />
    </Frame>
    <Frame name="_btnRobot" look="plate" border={8} tint={color.accent} width={34} height={26} x={24} y={30}>
      {part(Button)}
      <Text lan="abyss_robot" size={font.tiny} tint={color.dark} bold width={30} />
    </Frame>
  </node>
);

/** What a team has come to; for `showAbyssTeam`. */
export const TeamFacts = ({ x = 0, y = 0 }: NodeProps): Piece => (
  <>
    <Text name="_labName" lan="" bold align="left" x={x} y={y + 40} width={230} />
    <Text name="_labPower" lan="" size={font.small} tint={color.gold} align="left" x={x} y={y + 12} width={150} />
    <Text name="_labPeople" lan="" size={font.small} align="left" x={x + 156} y={y + 12} width={110} />
    <Text name="_labCondition0" lan="" size={font.tiny} tint={color.soft} align="left" x={x} y={y - 14} width={150} />
    <Text
      name="_labCondition1"
      lan=""
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={x + 156}
      y={y - 14}
      width={130}
    />
  </>
);
