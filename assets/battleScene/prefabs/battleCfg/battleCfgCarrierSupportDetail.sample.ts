/*
 * Previews the details of one robot, with a fixed id, star and level.
 */
import { battleCfgCarrierSupportDetail } from '@/battle/ui/config/battleCfgCarrierSupportDetail';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(battleCfgCarrierSupportDetail)!.setData({ id: 7101, star: 3, level: 12 }),
);
