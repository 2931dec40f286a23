/*
 * A unit's slot in battle: three tinted backs under the icon, a bar at the foot and a tag for a
 * trial unit at the top.
 */
import { Bar, color, Image, ItemIcon, Tag } from '@kit';
import { BattlePrefab } from '@/battle/ui/hud/BattlePrefab';
import { Button, part } from '@/engine';

/**
 * The button and its three backs share this size, so they cover one another exactly.
 */
const SIZE = { width: 104, height: 124 };

export default (
  <node {...SIZE} is={BattlePrefab}>
    <node name="_pic" {...SIZE}>
      {part(Button)}
      <Image name="_pic1" path="kit/slotBack" tint={color.line} {...SIZE} />
      <Image name="_pic2" path="kit/slotBack" tint={color.bad} {...SIZE} />
      <Image name="_pic3" path="kit/slotBack" tint={color.accent} {...SIZE} />
    </node>
    <ItemIcon size={92} y={8} />
    <Bar name="_progressbar" width={92} height={12} y={-50} tint={color.good} />
    <Tag name="_imgTry" lan="embattle_try" tint={color.gold} width={52} height={20} y={62} />
  </node>
);
