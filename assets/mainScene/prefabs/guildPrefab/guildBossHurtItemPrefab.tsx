/*
 * Stacks the cell of one boss: a picture, the veils for a beaten and a locked boss, two frames, a
 * bonus star and a bar at the foot. The states are separate named nodes, so changing the look
 * means switching nodes on and off.
 */
import { Bar, color, Frame, Image } from '@kit';
import { Sprite } from '@/engine';
import { guildBossHurtItemPrefab } from '@/guild/boss/guildBossHurtItemPrefab';

/**
 * Shared by the picture and both veils, so that a veil covers the picture exactly.
 */
const SIZE = { width: 88, height: 88 };

/**
 * Order matters here: veils lie over the picture and frames over the veils, so the borders are not
 * dimmed. The alpha has to follow the spread of color.deep to replace its own.
 */
export default (
  <node name="guildBossHurtItemPrefab" width={96} height={112} is={guildBossHurtItemPrefab}>
    <node name="_head" {...SIZE} y={6}>
      <Sprite />
    </node>
    <node name="_beaten" {...SIZE} y={6}>
      <Image path="kit/white" tint={{ ...color.deep, a: 165 }} {...SIZE} />
      <Image path="kit/iconCheck" tint={color.good} width={44} height={44} />
    </node>
    <node name="_lock" {...SIZE} y={6}>
      <Image path="kit/white" tint={{ ...color.deep, a: 140 }} {...SIZE} />
      <Image path="kit/iconLock" width={36} height={36} />
    </node>
    <Frame name="_plain" look="slot" border={20} tint={color.line} width={94} height={94} y={6} />
    <Frame name="_selected" look="select" width={98} height={98} y={6} />
    <Image name="_bonus" path="kit/star" width={30} height={30} x={34} y={40} />
    <Bar name="_bar" width={84} height={8} y={-48} />
  </node>
);
