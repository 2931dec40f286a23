/*
 * Queues one entry in Constants.NoticeNewsArr, so that the preview has news to show.
 */
import { Constants } from '@/core/Constants';
import { sample } from '../../../../tools/preview/sample';

export default sample(() => {
  Constants.NoticeNewsArr.push({
    trigger: 3,
    nickname: 'Kestrel',
    args: { nickname: 'Kestrel', itemArr: [{ id: 2001, num: 1 }] },
  });
});
