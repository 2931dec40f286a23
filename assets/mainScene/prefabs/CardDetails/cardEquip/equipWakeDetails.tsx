/*
 * Builds the dialog about a piece of awakened equipment: picture, name, owner and power on the
 * left, attributes and effects on the right. The root component fills the named nodes.
 */
import { AttrLine, color, Dialog, font, Image, Line, Rich, Text } from '@kit';
import { Sprite } from '@/engine';
import { equipWakeDetails } from '@/units/gear/promote/equipWakeDetails';

const ATTRIBUTES = [1, 2, 3, 4, 5];

/**
 * The quality picture comes before the equipment and is 40 larger, so it frames it by 20 on a
 * side. The `equipWake_opens` text is shifted by -150 to undo its parent's 150, which centres it
 * in the dialog.
 */
export default (
  <Dialog title="varkonAwake_equipment" width={820} height={520} is={equipWakeDetails}>
    <node x={-236} y={10}>
      <node name="_img_quality" width={210} height={210} y={64}>
        <Sprite />
      </node>
      <node name="_img_equip" width={170} height={170} y={64}>
        <Sprite />
      </node>
      <Text name="_txt_name" lan="" size={font.head} bold y={-68} width={290} />
      <Text name="_txt_owner" lan="" size={font.small} tint={color.soft} y={-100} width={290} />
      <Image path="kit/iconPower" width={28} height={28} x={-50} y={-142} />
      <Text name="_txt_power" size={font.head} bold tint={color.gold} align="left" x={-28} y={-142} />
    </node>
    <node x={150}>
      {ATTRIBUTES.map((line) => (
        <AttrLine name={`_attr${line}`} width={440} y={188 - line * 42} />
      ))}
      <Line width={440} y={-50} />
      <Text lan="equipWake_opens" size={font.small} tint={color.accent} x={-150} y={-226} width={740} />
      <Rich name="_txt_effects" size={font.small} tint={color.soft} align="left" width={430} x={-215} y={-142} />
    </node>
  </Dialog>
);
