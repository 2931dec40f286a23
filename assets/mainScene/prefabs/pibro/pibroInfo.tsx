/*
 * Lays out the details of one pibro: its facts, a preview note, costs and a row of actions.
 */
import { AmountStrip, color, Dialog, font, RobotFacts, Text, TextButton } from '@kit';
import { Layout, part } from '@/engine';
import { pibroInfo } from '@/fleet/pibro/pibroInfo';
import { Reminder } from '@/player/Reminder';

/**
 * Two of the buttons replace this width with 220. All six together would need far more than the
 * row's 520, so the component has to leave just a few active; the Layout closes the gaps. Three of
 * 150 take 478 with their spacing.
 */
const button = { width: 150, height: 54 };

export default (
  <Dialog is={pibroInfo} width={600} height={660}>
    <RobotFacts y={236} attributes={220} />
    <Text name="_labPreview" lan="pibro_asMax" size={font.small} tint={color.soft} y={-184} width={500} />
    <AmountStrip name="_costs" y={-222} />
    <node width={520} height={54} y={-276}>
      <Layout type="horizontal" spacingX={14} />
      <TextButton name="_btnDrop" lan="pibro_drop" {...button} />
      <TextButton name="_btnDevelop" lan="pibro_develop" {...button}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnChange" lan="pibro_change" kind="main" {...button} />
      <TextButton name="_btnWear" lan="pibro_wear" kind="main" {...button} />
      <TextButton name="_btnMerge" lan="pibro_merge" kind="main" {...button} width={220} />
      <TextButton name="_btnPaths" lan="itemInfo_ways" {...button} width={220} />
    </node>
  </Dialog>
);
