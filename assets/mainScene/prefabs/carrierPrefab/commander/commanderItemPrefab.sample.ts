/*
 * Previews the wheel item by calling `setData(0)` once the commander lists have been fetched.
 */
import { commanderItemPrefab } from '@/fleet/commander/wheel/commanderItemPrefab';
import { sample } from '../../../../../tools/preview/sample';
import { studied } from './studied';

export default sample((node) => studied(node, () => node.getComponent(commanderItemPrefab)!.setData(0)));
