/*
 * Previews the hero item in its selected state, which needs setData to appear.
 */
import { recommendedHeroItem } from '@/formation/recommended/recommendedHeroItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(recommendedHeroItem)!.setData({ id: 23401, select: true }));
