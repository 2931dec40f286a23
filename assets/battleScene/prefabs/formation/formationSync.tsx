/*
 * Builds a dialog with a tip, a list of targets that can be ticked and a button to confirm.
 */
import { Dialog, Frame, Image, List, Rich, Text, TextButton } from '@kit';
import { formationSync } from '@/formation/saved/formationSync';
import { formationSyncItem } from '@/formation/saved/formationSyncItem';

/**
 * The tick is a child of its box, so it can be hidden by itself while the empty box stays.
 */
const Target = (
  <Frame name="formationSyncItem" look="row" width={440} height={64} is={formationSyncItem}>
    <Image path="kit/box" width={36} height={36} x={-184}>
      <Image name="_imgSelect" path="kit/iconCheck" width={26} height={26} />
    </Image>
    <Text name="_labName" lan="" align="left" x={-148} width={330} />
  </Frame>
);

/**
 * Rows are 64 high and 76 apart, so the list's height of 160 has room for two whole rows and the
 * others have to be scrolled to.
 */
export default (
  <Dialog title="formation_sync" width={640} height={440} is={formationSync}>
    <Rich name="_labTip" width={540} y={104} />
    <List name="_scrollview" width={440} height={160} y={-12} space={76} cell={Target} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" y={-150} />
  </Dialog>
);
