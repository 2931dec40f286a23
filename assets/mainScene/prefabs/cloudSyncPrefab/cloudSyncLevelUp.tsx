/*
 * Lays out the level-up dialog, with the present and next level on either side of an arrow, three
 * growing attribute lines, the costs and the button.
 */
import { AmountStrip, AttrLine, color, Dialog, font, Image, Text, TextButton } from '@kit';
import { cloudSyncLevelUp } from '@/units/sync/cloud/cloudSyncLevelUp';

/**
 * _labMax lies between the costs and the button. No node starts inactive, so any switching is left
 * to cloudSyncLevelUp.
 */
export default (
  <Dialog title="cloud_levelUp" width={680} height={500} stays is={cloudSyncLevelUp}>
    <Text name="_labLevel" size={font.title} bold tint={color.gold} x={-90} y={146} />
    <Image name="_imgNext" path="kit/iconNext" tint={color.accent} width={26} height={26} y={146} />
    <Text name="_labNext" size={font.title} bold tint={color.good} x={90} y={146} />
    <AttrLine name="_attr1" grows width={580} y={88} />
    <AttrLine name="_attr2" grows width={580} y={42} />
    <AttrLine name="_attr3" grows width={580} y={-4} />
    <AmountStrip name="_costs" width={500} y={-70} />
    <TextButton name="_btnUp" lan="cloud_levelUp" kind="main" width={240} height={58} y={-150} />
    <Text name="_labMax" lan="cloud_max" tint={color.gold} y={-110} width={560} />
  </Dialog>
);
