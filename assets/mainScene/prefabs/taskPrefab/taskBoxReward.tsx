/*
 * Reward dialog with closable off: a text, one line of up to five items and a single button.
 */
import { Dialog, font, ItemList, Text, TextButton } from '@kit';
import { taskBoxReward } from '@/tasks/taskBoxReward';

export default (
  <Dialog width={560} height={330} closable={false} is={taskBoxReward}>
    <Text name="_labActiveReward" lan="" size={font.head} bold y={122} width={480} />
    <ItemList columns={5} lines={1} y={20} />
    <TextButton name="_btnL" lan="3_common2" width={180} y={-110} />
  </Dialog>
);
