/*
 * Previews the gift panel by handing its component a fixed activity id and parent node.
 */
import { christmasRewardPrefab } from '@/activities/festival/panels/gifts/randomGift';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(christmasRewardPrefab)!.setData({ activityId: 5160 }, node.parent!));
