import { itemIconPrefabLabTag } from '@/bag/itemIconPrefabLabTag';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemIconPrefabLabTag)!.setLab('2_10077'));
