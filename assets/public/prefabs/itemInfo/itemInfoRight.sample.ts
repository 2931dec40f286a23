import { itemInfoRight } from '@/bag/itemInfoRight';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemInfoRight)!.explain(1022));
