/*
 * Shows the tasks as a scrolling list in a dialog, each row with its icon, texts, progress bar and
 * a claim state at the right. pvpEliteTask drives the dialog and pvpEliteTaskItem the single row.
 */
import { Bar, color, Dialog, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { pvpEliteTask, pvpEliteTaskItem } from '@/modes/elite/pvpEliteTask';

/**
 * Shared by the row and the list, so the list's width and its step of 104 + 8 = 112 follow a
 * change here.
 */
const ROW = { width: 720, height: 104 };
/**
 * One place for the three states of a row: claim, claimed and not yet done. They would overlap if
 * shown together, so a row should show one at a time.
 */
const side = { x: 280, width: 130 };

const Task = (
  <Frame name="pvpEliteTaskItem" look="row" {...ROW} is={pvpEliteTaskItem}>
    <ItemIcon size={80} x={-306} />
    <Text name="_labName" lan="" bold align="left" x={-250} y={28} width={430} />
    <Text name="_labDescribe" lan="" size={font.tiny} tint={color.soft} align="left" x={-250} y={2} width={430} />
    <Bar name="_progressBar" width={340} height={12} x={-80} y={-28} />
    <Text name="_labProgress" size={font.small} align="left" x={104} y={-28} width={80} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" size={font.small} height={48} {...side} />
    <Image name="_imgReceived" path="kit/iconCheck" tint={color.good} width={30} height={30} x={280} y={18} />
    <Text name="_complete" lan="activity_claimed" size={font.small} tint={color.good} {...side} y={-16} />
    <Text name="_imgNotComplete" lan="activity_ahead" size={font.small} tint={color.soft} {...side} />
  </Frame>
);

export default (
  <Dialog title="elite_tasks" width={800} height={600} is={pvpEliteTask}>
    <List name="_scrollview" width={ROW.width} height={470} y={-34} space={ROW.height + 8} cell={Task} />
  </Dialog>
);
