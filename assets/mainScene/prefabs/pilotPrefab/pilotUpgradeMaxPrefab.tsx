import { Dialog, DriverCard, font, LearntRows, Text } from '@kit';
import { pilotUpgradeMaxPrefab } from '@/fleet/driver/pilotUpgradeMaxPrefab';

export default (
  <Dialog title="driver_learnt" width={720} height={420} mask="_img_mask" is={pilotUpgradeMaxPrefab}>
    <DriverCard name="_pilotItem" x={-240} y={0} />
    <LearntRows x={100} y={20} />
    <Text name="_txt_attrName" lan="" size={font.small} y={-150} width={640} />
  </Dialog>
);
