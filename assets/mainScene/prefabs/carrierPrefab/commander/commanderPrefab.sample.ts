/*
 * Previews the whole wheel, filled once the lists are fetched.
 */
import { sample } from '../../../../../tools/preview/sample';
import { studied } from './studied';

export default sample((node) => studied(node, () => node.$commanderPrefab.setData()));
