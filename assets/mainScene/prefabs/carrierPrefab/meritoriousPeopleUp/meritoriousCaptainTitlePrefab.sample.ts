/*
 * Previews the naming dialog in its `TitleEdit.change` mode, without fetching anything first.
 */
import { meritoriousCaptainTitlePrefab, TitleEdit } from '@/fleet/merit/captain/meritoriousCaptainTitlePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(meritoriousCaptainTitlePrefab)!.setData(TitleEdit.change));
