/*
 * Reuses the kit's amount picker, adding a title and a component.
 */
import { AmountPicker } from '@kit';
import { reinforceResolveBuy } from '@/fleet/reinforce/resolve/reinforceResolveBuy';

export default <AmountPicker title="reinforce_howMany" is={reinforceResolveBuy} />;
