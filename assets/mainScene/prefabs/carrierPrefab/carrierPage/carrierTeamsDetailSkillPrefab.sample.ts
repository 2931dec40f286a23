/*
 * Previews the dialog with floor 8 of science 1, a floor of the second row.
 */
import { carrierTeamsDetailSkillPrefab } from '@/fleet/carrier/tech/carrierTeamsDetailSkillPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierTeamsDetailSkillPrefab)!.setData({ scienceId: 1, floor: 8 }));
