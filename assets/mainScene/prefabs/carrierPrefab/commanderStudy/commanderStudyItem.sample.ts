/*
 * Previews a study entry of type 3 at the origin, unscaled.
 */
import { commanderStudyItem } from '@/fleet/commander/study/commanderStudyItem';
import { sample } from '../../../../../tools/preview/sample';

/**
 * `as const` keeps `pos` a pair instead of an array of any length.
 */
const camp = { type: 3, pos: [0, 0], scale: 1 } as const;

export default sample((node) => node.getComponent(commanderStudyItem)!.setData(camp, 3, [], 3));
