/*
 * Shows a robot's skill and up to three buff rows beneath it in a dialog that scrolls vertically.
 */
import { color, Dialog, Fill, Frame, font, Rich, RobotSkill, Text } from '@kit';
import { Layout, Mask, ref, ScrollView } from '@/engine';
import { reinforceSkillView } from '@/fleet/reinforce/list/reinforceSkillView';

const WIDTH = 560;

/**
 * The scroll nodes are anchored at their top edge, so content that gets taller grows downwards and
 * its start stays in place. ScrollView is tied to its nodes by the names in ref, which must match
 * view and _content. Content begins as tall as the view, 380, and has nothing to scroll until it
 * exceeds that. Buff texts start at -260 in a frame that begins at -270.
 */
export default (
  <Dialog title="reinforce_skill" width={640} height={500} is={reinforceSkillView}>
    <node name="_scroll" width={WIDTH} height={380} anchorY={1} y={166}>
      <ScrollView vertical horizontal={false} view={ref('view')} content={ref('_content')} />
      <node name="view" width={WIDTH} height={380} anchorY={1}>
        <Fill />
        <Mask />
        <node name="_content" width={WIDTH} height={380} anchorY={1}>
          <RobotSkill width={WIDTH - 20} />
          <node name="_buffs" width={WIDTH} height={200} anchorY={1} y={-190}>
            <Layout type="vertical" />
            {[0, 1, 2].map((i) => (
              <Frame name={`_bgBuff${i}`} look="row" width={WIDTH - 20} height={64}>
                <Text
                  name={`_labBuffLabel${i}`}
                  lan=""
                  size={font.small}
                  bold
                  tint={color.gold}
                  align="left"
                  x={-260}
                  y={14}
                  width={500}
                />
                <Rich name={`_labBuffDesc${i}`} size={font.small} align="left" x={-260} y={-14} width={520} />
              </Frame>
            ))}
          </node>
        </node>
      </node>
    </node>
  </Dialog>
);
