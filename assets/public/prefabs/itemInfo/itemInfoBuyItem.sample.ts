import { itemInfoBuyItem } from '@/pay/itemInfoBuyItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemInfoBuyItem)!.setData(2005));
