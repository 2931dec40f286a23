/*
 * Holds the flat layer for amounts of HP and texts about buffs that follow units of the 3D world.
 * Its two roots start empty; node2dFollowNode3dRoot gets the templates for what goes into them,
 * and buff texts lie over the amounts.
 */
import { color, Fill, Image, Text } from '@kit';
import { node2dFollowNode3dRoot } from '@/battle/views/node2dFollowNode3dRoot';
import { hex, nodesOf, type Piece, part } from '@/engine';

const Amount = ({ name, size = 30, tint }: { name: string; size?: number; tint: string }): Piece => (
  <Text name={name} size={size} bold tint={hex(tint)} outline={color.deep} />
);

/**
 * One template carries a label for every kind of change, all on the same spot, so a kind is told
 * by colour and size: 42 for `_labHPSubBaoji` against the usual 30.
 */
const Amounts = (
  <node>
    <node name="_labRoot">
      <Amount name="_labHPAdd" tint="#7be495" />
      <Amount name="_labHPSub" tint="#ffffff" />
      <Amount name="_labHPSubBaoji" size={42} tint="#ffc04a" />
      <Amount name="_labHPSubBuff" size={26} tint="#d79bff" />
      <Amount name="_labShield" size={26} tint="#9fdcff" />
      <Amount name="_labSacerd" size={36} tint="#ff7d66" />
      <Image name="_imgDamageAdd" path="kit/iconPower" width={24} height={24} tint={hex('#ff8a4a')} />
      <Image name="_imgDamageSub" path="kit/iconDown" width={24} height={24} tint={hex('#7db4d8')} />
    </node>
  </node>
);

const BuffText = (
  <node>
    <Text name="lab" size={24} bold outline={color.deep} lan="" />
  </node>
);

/**
 * The keys must match the fields of node2dFollowNode3dRoot.
 */
const settings = { pfbHp: nodesOf(Amounts)[0], pfBuffText: nodesOf(BuffText)[0] };

/** Belongs under the battle's HUD. */
export default (
  <node width={1280} height={720} is={part(node2dFollowNode3dRoot, settings)}>
    <Fill />
    <node name="_nodeHpRoot" />
    <node name="_nodeBuffRoot" />
  </node>
);
