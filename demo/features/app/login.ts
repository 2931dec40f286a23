import { feature } from '../../feature';

/*
 * What the game says when it loses the connection.
 */

export default feature({
  texts: {
    '3_common4': ['网络连接已断开，正在重新连接……', 'The connection was lost, reconnecting…'],
    '3_common5': ['重新连接失败，请重新进入游戏', 'Reconnecting failed, please restart the game'],
    '3_common8': ['你的账号已在别处登录', 'Your account was logged in somewhere else'],
  },
});
