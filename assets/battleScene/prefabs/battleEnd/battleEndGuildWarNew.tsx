/*
 * The guild war result, as points with their gain or as morale.
 */
import { color, Frame, font, Text } from '@kit';
import { battleEndGuildWarNew } from '@/battle/ui/results/battleEndGuildWarNew';

/**
 * Both roots stand in the centre and would overlap if shown together. The points end at -6 and the
 * gain starts at 10, so both can grow outwards.
 */
export default (
  <Frame look="panel" width={420} height={96} is={battleEndGuildWarNew}>
    <node name="_rootIntegral">
      <Text lan="battle_points" size={font.body} tint={color.soft} y={22} />
      <Text name="_labIntegral" size={font.title} bold align="right" x={-6} y={-16} />
      <Text name="_labIntegralAdd" size={font.title} bold tint={color.gold} align="left" x={10} y={-16} />
    </node>
    <node name="_rootMorale">
      <Text lan="battle_morale" size={font.body} tint={color.soft} y={22} />
      <Text name="_buffAdd" size={font.title} bold tint={color.gold} y={-16} />
    </node>
  </Frame>
);
