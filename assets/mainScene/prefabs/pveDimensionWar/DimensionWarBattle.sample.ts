/*
 * Previews the battle dialog for `npcGroup` 52 with a single reward entry.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ npcGroup: 52 }, 5, 1, [{ id: 2, num: 20_000 }], true));
