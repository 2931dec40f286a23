/*
 * Previews the list of people for the `InheritSide.beInherited` side, without fetching anything
 * first.
 */
import { meritoriousPeopleListPrefab } from '@/fleet/merit/inherit/meritoriousPeopleListPrefab';
import { InheritSide } from '@/fleet/merit/meritoriousCaptainHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(meritoriousPeopleListPrefab)!.setData(InheritSide.beInherited));
