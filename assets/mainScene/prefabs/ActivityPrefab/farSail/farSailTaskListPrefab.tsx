/*
 * Lists the tasks that lead to more far sail items in a small dialog, under a picture and a line
 * of explanation.
 */
import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { farSailTaskItemPrefab, farSailTaskListPrefab } from '@/activities/far_sail/farSailTaskListPrefab';
import { Sprite } from '@/engine';

/**
 * Title and description are 400 wide from x -280, so they end at 120, well before the go button's
 * left edge at 160.
 */
const cell = (
  <Frame name="farSailTaskItemPrefab" look="row" width={600} height={96} is={farSailTaskItemPrefab}>
    <Text name="_title" lan="" size={font.body} bold align="left" x={-280} y={18} width={400} />
    <Text name="_desc" lan="" size={font.small} tint={color.soft} align="left" x={-280} y={-16} width={400} />
    <TextButton name="_btnGo" lan="activity_go" kind="main" size={font.small} width={120} height={48} x={220} />
  </Frame>
);

/**
 * Two rows take 106 + 96 = 202 and fit the 216 high list; further rows need scrolling.
 */
export default (
  <Dialog title="11_activity205" width={680} height={430} is={farSailTaskListPrefab}>
    <node name="_picture" width={84} height={84} x={-250} y={112}>
      <Sprite />
    </node>
    <Text lan="11_activity174" size={font.small} tint={color.soft} align="left" x={-190} y={112} width={470} />
    <List name="_scrollview" width={600} height={216} y={-70} space={106} cell={cell} />
  </Dialog>
);
