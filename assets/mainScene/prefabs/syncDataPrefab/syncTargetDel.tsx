/*
 * Dialog for removing a hero from sync: two icons with a level under each and an arrow pointing
 * from the first to the second. Names ending in 1 belong to the left side, x -130, and those
 * ending in 2 to the right.
 */
import { color, Dialog, font, Image, ItemIcon, Rich, Text, TextButton } from '@kit';
import { syncTargetDel } from '@/units/sync/slots/syncTargetDel';

export default (
  <Dialog title="sync_remove" width={640} height={440} is={syncTargetDel}>
    <ItemIcon name="_itemIconPrefab1" x={-130} y={72} />
    <Text name="_labLevel1" size={font.head} bold tint={color.good} x={-130} y={-2} />
    <Image path="kit/iconNext" tint={color.accent} width={34} height={34} y={72} />
    <ItemIcon name="_itemIconPrefab2" x={130} y={72} />
    <Text name="_labLevel2" size={font.head} bold x={130} y={-2} />
    <Rich name="_labTip" size={font.small} tint={color.soft} y={-66} width={540} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-150} />
  </Dialog>
);
