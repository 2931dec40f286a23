/*
 * Lays out the step-up dialog: a name and step, two growing attribute lines, the costs and a
 * button.
 */
import { AmountStrip, AttrLine, color, Dialog, font, Text, TextButton } from '@kit';
import { cloudSyncStepUp } from '@/units/sync/cloud/cloudSyncStepUp';

/**
 * The name ends at -10 and the step starts at 10, so both grow away from the centre. _labTip and
 * _btnUp share one place.
 */
export default (
  <Dialog title="cloud_stepUp" width={680} height={460} is={cloudSyncStepUp}>
    <Text name="_labName" lan="" size={font.head} bold tint={color.gold} align="right" x={-10} y={126} />
    <Text name="_labStep" lan="" size={font.head} align="left" x={10} y={126} />
    <AttrLine name="_attr1" grows width={580} y={70} />
    <AttrLine name="_attr2" grows width={580} y={24} />
    <AmountStrip name="_costs" width={500} y={-46} />
    <Text name="_labTip" lan="" tint={color.soft} y={-130} width={560} />
    <TextButton name="_btnUp" lan="cloud_stepUp" kind="main" width={240} height={58} y={-130} />
    <Text name="_labMax" lan="cloud_max" tint={color.gold} y={-90} width={560} />
  </Dialog>
);
