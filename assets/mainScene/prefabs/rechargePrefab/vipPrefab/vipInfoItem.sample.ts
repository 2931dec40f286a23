/*
 * Previews a rights row with the first entry that getVipRights returns for 6.
 */
import { getVipRights } from '@/economy/vip/vipHelper';
import { vipInfoItem } from '@/economy/vip/vipInfoItem';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(vipInfoItem)!.setData(getVipRights(6)[0]));
