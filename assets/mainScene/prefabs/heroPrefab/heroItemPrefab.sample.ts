/*
 * Shows the unit icon with eight stars, level 120 and its name.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$heroItemPrefab.setData({ id: 20405, star: 8, lv: 120, isShowName: true }));
