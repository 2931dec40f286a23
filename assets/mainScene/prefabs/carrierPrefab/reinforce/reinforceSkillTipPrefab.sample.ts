/*
 * Previews the skill tip for a number and a point.
 */
import { reinforceSkillTipPrefab } from '@/fleet/reinforce/list/reinforceSkillTipPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(reinforceSkillTipPrefab)!.setData(1, { x: 700, y: 300 }));
