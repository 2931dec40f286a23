/*
 * Previews the question with an item and a centre text that takes one parameter.
 */
import { Confirm } from '@/ui/overlays/Confirm';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(Confirm)!.setData({
    itemInfo: { id: 3, num: 200 },
    strCenterTip: '10_base_10003',
    strCenterParams: [12_840],
  }),
);
