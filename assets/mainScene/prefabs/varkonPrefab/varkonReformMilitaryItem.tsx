/*
 * Lays out the academy box of the reform panel. A lock with its text stands for the closed state,
 * and `_node_addSkill` for the open one, which shows either an invitation to add a skill or the
 * skill itself.
 */
import { color, font, Image, Rich, Text } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { varkonReformMilitaryItem } from '@/fleet/academy/inherit/varkonReformMilitaryItem';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * The button is on `_node_addSkill`, so the empty and the filled slot share one press area.
 * `_img_add` and `_node_skill` overlap around the same slot and are meant to be shown in turn.
 */
export default (
  <node width={220} height={232} is={varkonReformMilitaryItem}>
    <Text lan="varkonReform_academy" size={font.body} bold tint={color.gold} y={94} width={200} />
    <Image name="_img_lock" path="kit/iconLock" tint={color.soft} width={44} height={44} y={16} />
    <Text name="_txt_skillLock" lan="" size={font.small} tint={color.soft} y={-40} width={200} />
    <node name="_node_addSkill" width={200} height={180} y={-12}>
      {[part(Button), part(ButtonScaler)]}
      <Image path="kit/slotBack" tint={color.line} width={80} height={80} y={40} />
      <node name="_img_add" y={40}>
        <Image path="kit/iconPlus" tint={color.accent} width={36} height={36} />
        <Text lan="varkonReform_inherit" size={font.small} y={-62} width={190} />
      </node>
      <node name="_node_skill">
        <node name="_icon" width={74} height={74} y={40}>
          <Sprite />
        </node>
        <Text name="_txt_name" lan="" size={font.small} bold y={-20} width={196} />
        <Rich name="_txt_des" size={font.tiny} tint={color.soft} width={200} y={-58} />
      </node>
      <Image name="_img_refresh" path="kit/iconReset" tint={color.accent} width={26} height={26} x={56} y={66} />
    </node>
  </node>
);
