/*
 * Announces the coming elite matches with a start time, one line of five prize columns and a go
 * button.
 */
import { color, Dialog, font, ItemList, Text, TextButton, unfolding } from '@kit';
import { pvpElitePreview } from '@/modes/elite/notices';

/**
 * `is` takes a list here, so the dialog carries both `pvpElitePreview` and the kit's `unfolding`.
 */
export default (
  <Dialog title="pvpHub_elite" width={660} height={440} is={[pvpElitePreview, unfolding]}>
    <Text name="_labStartTime" lan="elite_soon" bold y={106} width={560} />
    <Text lan="elite_prizes" size={font.small} tint={color.soft} y={66} width={560} />
    <ItemList name="_scrollview" columns={5} lines={1} y={-16} />
    <TextButton name="_btnGo" lan="activity_go" kind="main" width={220} y={-146} />
  </Dialog>
);
