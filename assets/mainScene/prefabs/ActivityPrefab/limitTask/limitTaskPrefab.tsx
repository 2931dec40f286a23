/*
 * Shows timed tasks in a dialog, with a countdown above a scrolling list of claim rows.
 */
import { CLAIM_ROW, ClaimRow, color, Dialog, font, List, Text } from '@kit';
import { limitTaskItemPrefab } from '@/activities/general/limitTask/limitTaskItemPrefab';
import { limitTaskPrefab } from '@/activities/general/limitTask/limitTaskPrefab';

const cell = (
  <ClaimRow name="limitTaskItemPrefab" text="_text" ahead="_labNotComplete" go="_btnGo" is={limitTaskItemPrefab} />
);

/**
 * The list spans y -283 to 207, which keeps it clear of the countdown at 232 and inside the 620
 * dialog.
 */
export default (
  <Dialog title="limitTask_title" width={1020} height={620} is={limitTaskPrefab}>
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} y={232} width={400} />
    <List name="_scrollview" width={CLAIM_ROW.width} height={490} y={-38} space={CLAIM_ROW.space} cell={cell} />
  </Dialog>
);
