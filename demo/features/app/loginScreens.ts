import { feature } from '../../feature';

/*
 * The texts of the screens before and around the login.
 */

export default feature({
  tables: {
    public: [{ name: 'downloadWeb', value: ['https://example.com/starhold'] }],
  },

  texts: {
    '3_loginVersion': ['版本号：{0}', 'Version {0}'],
    '3_loginServerNull': ['请选择服务器', 'Choose a server'],
    '3_login3': ['请先阅读并同意用户协议和隐私政策', 'Please accept the user agreement and the privacy policy first'],
    '3_login5': ['请先选择服务器', 'Please choose a server first'],
    '3_login6': ['我的角色', 'My roles'],
    '3_login7': ['推荐', 'Recommended'],
    '3_login8': ['{0}区', 'Zone {0}'],

    '5_downloadApp_3': ['下载APP，畅享更流畅的战斗体验！\n{0}', 'Get the app and enjoy smoother battles!\n{0}'],
  },
});
