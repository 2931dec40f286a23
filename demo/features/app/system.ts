import { BGMType, musicType } from '@/core/SoundsType';
import { BAD_ARGUMENTS, BAD_TOKEN, FAULT, NOT_ENOUGH, UNKNOWN_ROUTE } from '../../codes';
import { feature } from '../../feature';

const sounds = Object.entries({ ...BGMType, ...musicType }).filter(([, id]) => typeof id === 'number');

export default feature({
  tables: {
    game_sound: sounds.map(([audio, id]) => ({ id, audio, hero_id: 0 })),
    // The client reads these at once; each feature adds its rows.
    jump: [],
    task: [],
  },

  codes: {
    [BAD_ARGUMENTS]: ['请求有误', 'The request was not understood'],
    [BAD_TOKEN]: ['登录已失效，请重新登录', 'Your login has expired, please log in again'],
    [UNKNOWN_ROUTE]: ['该功能尚未开放', 'This feature is not open yet'],
    [FAULT]: ['服务器繁忙，请稍后再试', 'The server is busy, please try again later'],
    [NOT_ENOUGH]: ['所需物品不足', 'You do not have enough for this'],
  },

  texts: { request_retry: ['连接失败，是否重试？', 'This did not work. Try again?'] },
});
