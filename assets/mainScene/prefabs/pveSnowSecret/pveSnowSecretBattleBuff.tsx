import { color, Frame, font, List, Text } from '@kit';
import { pveSnowSecretBattleBuff, pveSnowSecretBuffItem } from '@/modes/pve/snow_secret/pveSnowSecretBattleBuff';

const ROW = { width: 300, height: 44 } as const;

const Buff = (
  <node name="pveSnowSecretBuffItem" {...ROW} is={pveSnowSecretBuffItem}>
    <Text name="_txtDesc" lan="" size={font.tiny} align="left" x={-ROW.width / 2} width={ROW.width} height={42} />
  </node>
);

export default (
  <node width={330} height={150} is={pveSnowSecretBattleBuff}>
    <Frame name="_bg" look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={330} height={150}>
      <Text lan="snow_buffs" size={font.small} bold tint={color.accent} y={54} width={300} />
    </Frame>
    <List name="_scrollview" width={ROW.width} height={98} y={-16} space={ROW.height + 4} cell={Buff} />
  </node>
);
