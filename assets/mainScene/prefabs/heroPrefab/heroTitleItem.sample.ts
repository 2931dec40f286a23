/*
 * Shows the rarity heading in the preview with rarity 5.
 */
import { heroTitleItem } from '@/units/cells/heroTitleItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(heroTitleItem)!.setData({ rarity: 5 }));
