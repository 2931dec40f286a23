/*
 * Places a Skeleton animation behind a button of the same size as the root, with the Reminder
 * component sitting on the button itself and mainLineNewWorldPrefab on the root.
 */
import { TextButton } from '@kit';
import { Skeleton } from '@/engine';
import { mainLineNewWorldPrefab } from '@/mainline/screens/mainLineNewWorldPrefab';
import { Reminder } from '@/player/Reminder';

export default (
  <node name="_newWorld" width={150} height={48} is={mainLineNewWorldPrefab}>
    <node name="_spine">
      <Skeleton path="spine/uiSpine/UI_newWorldGate" />
    </node>
    <TextButton name="_btnGo" lan="7_newWorld2" width={150} height={48} is={Reminder} />
  </node>
);
