/*
 * Shows a grid of energy items with a total and a collect button, run by cloudSyncEnergyPrefab;
 * each cell has its own cloudSyncEnergyItem.
 */
import { AmountStrip, color, Dialog, font, ItemIcon, List, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { cloudSyncEnergyItem } from '@/units/sync/cloud/cloudSyncEnergyItem';
import { cloudSyncEnergyPrefab } from '@/units/sync/cloud/cloudSyncEnergyPrefab';

const cell = (
  <node name="cloudSyncEnergyItem" width={100} height={140} is={cloudSyncEnergyItem}>
    <ItemIcon size={96} y={20} />
    <node name="_imgReward" width={30} height={30} x={-24} y={-48}>
      <Sprite />
    </node>
    <Text name="_labReward" size={font.small} align="left" x={-4} y={-48} width={52} />
  </node>
);

/**
 * Six columns in a width of 666 give 111 to each 100-wide cell. _labEmpty shares the list's centre
 * at y = 16, so the hint stands where the items would be.
 */
export default (
  <Dialog title="cloud_energy" width={760} height={560} is={cloudSyncEnergyPrefab}>
    <Text lan="cloud_energyHint" size={font.small} tint={color.soft} y={186} width={640} />
    <List name="_list" width={666} height={290} y={16} space={146} columns={6} cell={cell} />
    <Text name="_labEmpty" lan="cloud_noEnergy" size={font.head} tint={color.soft} y={16} width={600} />
    <AmountStrip name="_total" width={300} y={-156} />
    <TextButton name="_btnOk" lan="cloud_collect" kind="main" width={220} height={58} y={-212} />
  </Dialog>
);
