/*
 * Fills the mail dialog with a read mail whose two rewards are not yet received, so there is
 * something to claim.
 */
import { mailRewadItem } from '@/social/mail/mailRewadItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(mailRewadItem)!.setData({
    _id: '1',
    format: 1,
    params: [300],
    read: true,
    receive: false,
    createTime: 0,
    reward: [
      { id: 3, num: 300 },
      { id: 1001, num: 20 },
    ],
  }),
);
