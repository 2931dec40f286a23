/*
 * Lists what a group gives at its stars, below the icon and name of its skill. The rows and the
 * list take their width from GROUP_STEP, so a change there reaches both.
 */
import { color, Dialog, font, List, Text } from '@kit';
import { Sprite } from '@/engine';
import { collectGroupEffects } from '@/units/collections/room/collectGroupEffects';
import { GROUP_STEP, GroupStep } from '../pieces';

export default (
  <Dialog title="collect_groupGains" width={640} height={540} is={collectGroupEffects}>
    <node name="_icon" width={72} height={72} x={-230} y={150}>
      <Sprite />
    </node>
    <Text name="_labSkill" lan="" size={font.head} bold tint={color.gold} align="left" x={-180} y={164} width={400} />
    <Text name="_labGroup" lan="" size={font.small} tint={color.soft} align="left" x={-180} y={134} width={400} />
    <List name="_list" width={GROUP_STEP.width} height={330} y={-70} space={60} cell={<GroupStep />} />
  </Dialog>
);
