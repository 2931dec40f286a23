/*
 * Splits a dialog into two halves: the pack's slots and the candidates on the left, details of an
 * item on the right, and one confirm button below.
 */
import { Dialog, font, List, PackSlots, Text, TextButton } from '@kit';
import { newYearsOptionalPrefab } from '@/activities/festival/panels/customPacks/newYearsOptionalPrefab';
import itemIconSelect from '../../../../public/prefabs/itemIconSelect';
import { ItemInfo } from '../../../../public/prefabs/itemInfo/itemInfo';

/**
 * Four candidates at 118 need 472 of the 480 width, and further lines scroll.
 */
export default (
  <Dialog title="7_activity92" width={1120} height={600} is={newYearsOptionalPrefab}>
    <PackSlots hasMarks x={-270} y={170} />
    <Text lan="7_activity93" size={font.small} x={-270} y={88} width={480} />
    <List name="_items" width={480} height={260} x={-270} y={-66} space={118} columns={4} cell={itemIconSelect} />
    <node name="info" x={270} y={20}>
      <ItemInfo name="_itemInfo" />
    </node>
    <TextButton name="_btnComplete" lan="1_cardChipCompound_10019" kind="main" width={240} y={-244} />
  </Dialog>
);
