/*
 * Lists the members' condition in the matched war, with their power and either hit points or a tag
 * at the right.
 */
import { color, Dialog, Frame, font, Head, HitPoints, Image, List, Tag, Text } from '@kit';
import { guildWar2ConditionItemPrefab, guildWar2ConditionPrefab } from '@/guild/matched/guildWar2ConditionPrefab';

/**
 * Shared with the mask, which therefore covers the row exactly.
 */
const ROW = { width: 700, height: 84 };

/**
 * Order matters: the mask follows the name, level and power and dims them, while the hit points
 * and the tag come after it and stay clear. Those two overlap at the right, so the component
 * should show one at a time. Spreading the colour changes the alpha in a copy and leaves the kit's
 * palette alone.
 */
const Member = (
  <Frame name="guildWar2ConditionItemPrefab" look="row" {...ROW} is={guildWar2ConditionItemPrefab}>
    <Head x={-300} scaleX={0.68} scaleY={0.68} />
    <Text name="_txt_nikename" lan="" bold align="left" x={-252} y={16} width={180} />
    <Text name="_txt_level" size={font.small} tint={color.soft} align="left" x={-252} y={-16} width={70} />
    <Text name="_txt_profession" lan="" size={font.small} align="left" x={-180} y={-16} width={140} />
    <Image path="kit/iconPower" tint={color.gold} width={18} height={18} x={-24} />
    <Text name="_txt_power_value" size={font.small} tint={color.gold} align="left" x={-8} width={120} />
    <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 120 }} {...ROW} />
    <node name="_hpLayer" width={200} height={40} x={240}>
      <Text lan="7_guildwar5" size={font.tiny} tint={color.soft} x={-72} width={76} />
      <HitPoints x={30} size={22} />
    </node>
    <Tag name="_txt_tip" lan="7_guildwar6" tint={color.bad} width={120} height={30} x={250} />
  </Frame>
);

export default (
  <Dialog title="gvg2_condition" width={780} height={620} is={guildWar2ConditionPrefab}>
    <List name="_scrollviewRecord" width={ROW.width} height={500} y={-36} space={92} cell={Member} />
  </Dialog>
);
