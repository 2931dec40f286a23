/*
 * Previews the mine after preparing a floor and area, without giving data.
 */
import { pveMineHelper } from '@/modes/pve/mine/pveMineHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { prepare: () => pveMineHelper.enterAutoSelectFloorArea(false) });
