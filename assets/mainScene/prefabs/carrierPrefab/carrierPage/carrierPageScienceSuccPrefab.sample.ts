import { carrierPageScienceSuccPrefab } from '@/units/carrier/science/carrierPageScienceSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierPageScienceSuccPrefab)!.setData(4));
