/*
 * Previews the capsule page by giving its HalloweenDayPrefab component activity 5362.
 */
import { HalloweenDayPrefab } from '@/activities/capsules/HalloweenDayPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(5362));
