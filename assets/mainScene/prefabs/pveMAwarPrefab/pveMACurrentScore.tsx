/*
 * Shows the current score as a picture at the top left, with a help icon and its tip.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { Sprite, UIOpacity, Widget } from '@/engine';
import { pveMACurrentScore } from '@/modes/pve/hub/pveMACurrentScore';

/**
 * The tip is wider than the node, but both start at x -110: 55 - 165 equals -220 / 2.
 */
export default (
  <node width={220} height={80} is={pveMACurrentScore}>
    <Widget top={92} left={16} />
    <node name="_imgScore" width={130} height={62} x={-40}>
      <Sprite />
      <UIOpacity />
    </node>
    <Image name="_help" path="kit/iconHelp" width={40} height={40} x={62} />
    <Frame name="_tip" look="plate" border={8} tint={{ ...color.deep, a: 230 }} width={330} height={64} x={55} y={-76}>
      <Text lan="pve_scoreTip" size={font.small} width={306} height={56} />
    </Frame>
  </node>
);
