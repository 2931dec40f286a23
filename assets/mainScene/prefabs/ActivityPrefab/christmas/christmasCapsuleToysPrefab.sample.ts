/*
 * Previews the Christmas capsule page by giving its component activity 5363.
 */
import { christmasCapsuleToysPrefab } from '@/activities/capsules/christmasCapsuleToysPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(christmasCapsuleToysPrefab)!.setActivityId(5363));
