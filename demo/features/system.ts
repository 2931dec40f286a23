import { BAD_TOKEN, FAULT, NOT_ENOUGH, UNKNOWN_ROUTE } from '../codes';
import { feature } from '../feature';

export default feature({
  codes: {
    [BAD_TOKEN]: ['登录已失效，请重新登录', 'Your login has expired, please log in again'],
    [UNKNOWN_ROUTE]: ['该功能尚未开放', 'This feature is not open yet'],
    [FAULT]: ['服务器繁忙，请稍后再试', 'The server is busy, please try again later'],
    [NOT_ENOUGH]: ['所需物品不足', 'You do not have enough for this'],
  },
});
