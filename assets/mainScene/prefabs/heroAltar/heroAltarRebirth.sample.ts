/*
 * Puts h_6 into the previewed tab, found by its AltarTab class.
 */
import { AltarTab } from '@/units/altar/AltarTab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(AltarTab)!.setSelectData('h_6'));
