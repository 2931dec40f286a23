import { Invoke } from '@/core/services';
import { carrierTacticsDetailsPrefab } from '@/fleet/carrier/tactics/carrierTacticsDetailsPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => {
  const tacInfo = Invoke.Carrier.getDatasByTacticsSkill(1102)!;
  const details = { tacInfo, tacLev: 7, tacName: 'tactics1', isLock: true };
  node.getComponent(carrierTacticsDetailsPrefab)!.setData(details);
});
