import { carrierTeamDetailSkillPrefab } from '@/fleet/carrier/tech/carrierTeamDetailSkillPrefab';
import { sample } from '../../../../../tools/preview/sample';

/** A floor with a skill in use. */
export default sample((node) => node.getComponent(carrierTeamDetailSkillPrefab)!.setData({ scienceId: 1, floor: 3 }));
