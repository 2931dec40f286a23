/*
 * Previews the grades dialog with the second entry of `getFbFloorType(2)`; `?.` skips the call if
 * `giving` returns nothing.
 */
import { pveThunderSpaceHelper } from '@/modes/pve/thunder_space/pveThunderSpaceHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(pveThunderSpaceHelper.getFbFloorType(2)[1])?.(node));
