/*
 * Lays out one reform box with two states in the same place. `_node_open` is a pressable slot with
 * an icon, name and level, while `_node_closed` has a place for a needed unit, an unlock button
 * and a lock text.
 */
import { color, font, Image, Text, TextButton } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonReformHeroItem } from '@/units/reform/varkonReformHeroItem';
import { varkonReformItem } from '@/units/reform/varkonReformItem';
import { NeedPlace } from './needSlot';

/**
 * Its 220 by 232 match `REFORM_PART`, the size of the frames in the reform panel. Both states are
 * active here, so one has to be hidden before the box reads properly.
 */
export default (
  <node width={220} height={232} is={varkonReformItem}>
    <Text name="_txt_title" lan="" size={font.body} bold tint={color.gold} y={94} width={200} />
    <node name="_node_open" width={200} height={180} y={-12}>
      {[part(Button), part(ButtonScaler)]}
      <Image path="kit/slotBack" tint={color.line} width={96} height={96} y={26} />
      <Image path="kit/iconPlus" tint={color.accent} width={36} height={36} y={26} />
      <node name="_icon" width={88} height={88} y={26}>
        <Sprite />
      </node>
      <Text name="_txt_name" lan="" size={font.small} bold y={-42} width={196} />
      <Text name="_txt_level" lan="" size={font.small} tint={color.soft} y={-68} />
    </node>
    <node name="_node_closed" y={-12}>
      <NeedPlace name="_slot" y={36} is={varkonReformHeroItem} />
      <TextButton name="_btn_open" lan="varkonReform_open" kind="main" width={130} height={44} y={-72} />
      <Text name="_txt_lock" lan="" size={font.small} tint={color.soft} width={190} />
    </node>
  </node>
);
