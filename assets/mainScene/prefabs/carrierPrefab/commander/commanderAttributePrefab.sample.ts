/*
 * Previews the dialog by handing its setData to studied as a callback, instead of calling it
 * directly.
 */
import { commanderAttributePrefab } from '@/fleet/commander/wheel/commanderAttributePrefab';
import { sample } from '../../../../../tools/preview/sample';
import { studied } from './studied';

export default sample((node) => studied(node, () => node.getComponent(commanderAttributePrefab)!.setData()));
