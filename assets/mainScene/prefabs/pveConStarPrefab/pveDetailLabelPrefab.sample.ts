/*
 * Fills the label through `showCondition`, since the prefab has no component to call.
 */
import { showCondition } from '@/modes/pve/hub/starConditions';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => showCondition(node, 1, true));
