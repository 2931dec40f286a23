/*
 * Previews the study's reset dialog through `setData(1)`, without a fetch.
 */
import { commanderStudyResetPrefab } from '@/fleet/commander/study/commanderStudyResetPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(commanderStudyResetPrefab)!.setData(1));
