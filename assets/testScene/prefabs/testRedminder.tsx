/*
 * Tests the red dot with two buttons, of which the first carries the Reminder component and the
 * second doesn't.
 */
import { Dialog, TextButton } from '@kit';
import { testRedminder } from '@/devtools/testScene/testRedminder';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';

export default (
  <Dialog width={560} height={300} is={testRedminder}>
    <TextButton name="_btnTest1" text="1" x={-110}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnTest2" text="2" x={110} />
  </Dialog>
);
