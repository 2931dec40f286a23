import { meritoriousPeopleListPrefab } from '@/units/merit/inherit/meritoriousPeopleListPrefab';
import { InheritSide } from '@/units/merit/meritoriousCaptainHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(meritoriousPeopleListPrefab)!.setData(InheritSide.beInherited));
