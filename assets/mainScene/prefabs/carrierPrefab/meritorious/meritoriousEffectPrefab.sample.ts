/*
 * Previews the skill icon with the first entry of `meritSkills()`.
 */
import { meritSkills } from '@/fleet/merit/rank/meritSkills';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.$meritoriousEffectPrefab.setData(meritSkills()[0]));
