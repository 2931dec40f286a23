/*
 * Exports the kit's HuntTrait, without any props, as a prefab.
 */
import { HuntTrait } from '@kit';

export default <HuntTrait />;
