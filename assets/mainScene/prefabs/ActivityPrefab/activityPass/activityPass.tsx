/*
 * The pass as an activity page. `activityPass` sits on the page itself, so the board gets an empty
 * `is`, and it is scaled down to 0.93.
 */
import { ActivityPage, Bar, font, PassBoard, Text } from '@kit';
import { activityPass, activityPassItem } from '@/economy/battle_pass/activityPass';

export default (
  <ActivityPage is={activityPass}>
    <PassBoard is={[]} level={activityPassItem} levelName="activityPassItem" scaleX={0.93} scaleY={0.93}>
      <Bar name="_progressBar" width={240} height={10} x={-390} y={238} />
      <Text name="_labProgress" size={font.small} align="left" x={-510} y={214} width={240} />
    </PassBoard>
  </ActivityPage>
);
