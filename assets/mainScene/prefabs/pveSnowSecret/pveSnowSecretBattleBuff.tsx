/*
 * Lays out a small panel of buffs: a plate with a caption and a scrolling list of descriptions
 * over it.
 */
import { color, Frame, font, List, Text } from '@kit';
import { pveSnowSecretBattleBuff, pveSnowSecretBuffItem } from '@/modes/pve/snow_secret/pveSnowSecretBattleBuff';

/**
 * The list steps by exactly this height, so rows touch, and two of them fit in the 84 shown. The
 * panel's root is only 10 high; the contents stand above its centre.
 */
const ROW = { width: 294, height: 40 } as const;

const Buff = (
  <node name="pveSnowSecretBuffItem" {...ROW} is={pveSnowSecretBuffItem}>
    <Text
      name="_txtDesc"
      lan=""
      size={font.tiny}
      align="left"
      x={-ROW.width / 2}
      width={ROW.width}
      height={ROW.height}
    />
  </node>
);

// Between the title and the units.
export default (
  <node width={310} height={10} is={pveSnowSecretBattleBuff}>
    <Frame name="_bg" look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={310} height={118} x={-40} y={64}>
      <Text lan="snow_buffs" size={font.small} bold tint={color.accent} y={43} width={290} />
    </Frame>
    <List name="_scrollview" width={ROW.width} height={84} x={-40} y={50} space={ROW.height} cell={Buff} />
  </node>
);
