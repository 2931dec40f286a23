/*
 * Previews the skill dialog for one robot by its id.
 */
import { reinforceSkillView } from '@/fleet/reinforce/list/reinforceSkillView';
import { sample } from '../../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(reinforceSkillView)!.setData({ reinforceId: 7102 }));
