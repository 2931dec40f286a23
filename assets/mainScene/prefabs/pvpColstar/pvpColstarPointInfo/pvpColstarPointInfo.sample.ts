/*
 * Previews the point screen as it looks at an enemy's point.
 */
import { atPoint } from '../../../../../tools/preview/starMap';

export default atPoint('enemy');
