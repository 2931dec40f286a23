/*
 * Makes a prefab of the row that the preview list also uses.
 */
import { ExLevel } from './varkonExUpPreviewPrefab';

export default <ExLevel />;
