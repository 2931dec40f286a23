/*
 * Shows the largest star rating as a vertical column, with stars of size 18.
 */
import { MaxStars } from '@kit';

export default <MaxStars name="starsMaxPrefabV" type="vertical" size={18} />;
