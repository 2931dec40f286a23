/*
 * A dialog whose text points to the console, where the state changes appear.
 */
import { Dialog, Text } from '@kit';
import { FsmDemo } from '@/devtools/testScene/FsmDemo';

export default (
  <Dialog width={480} height={260} is={FsmDemo}>
    <Text text="状态变化见控制台" />
  </Dialog>
);
