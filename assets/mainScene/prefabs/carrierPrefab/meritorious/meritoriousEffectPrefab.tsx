/*
 * Makes the kit's skill icon a prefab under its own name.
 */
import { MeritSkillIcon } from '@kit';

export default <MeritSkillIcon name="meritoriousEffectPrefab" />;
