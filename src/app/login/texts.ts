import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  '3_login10': ['进入游戏', 'Play'],
  '3_login11': ['登录账号', 'Sign in'],
  '3_login12': ['我已阅读并同意', 'I accept the'],
  '3_login13': ['《用户协议》', 'User Agreement'],
  '3_login14': ['《隐私政策》', 'Privacy Policy'],
  '3_login15': ['和', 'and the'],
  '3_login16': ['选择服务器', 'Servers'],
  '3_login17': ['流畅', 'Smooth'],
  '3_login18': ['爆满', 'Full'],
  '3_login19': ['维护', 'Down'],
  '3_login20': ['新', 'New'],
  '3_login22': ['公告', 'News'],
  '3_login23': ['正在验证账号…', 'Checking your account…'],
  '3_login24': ['正在连接服务器…', 'Connecting to the server…'],
  '3_login25': ['正在读取数据…', 'Loading your data…'],
  '3_login26': ['登录失败，请重试', 'The login failed. Please try again'],
  '3_login27': ['适龄提示', 'Age advice'],
  '3_login28': [
    '1. 本游戏是一款以机甲收集与策略对战为主题的网络游戏，适合年满12周岁及以上的用户。\n2. 未满18周岁的用户请在监护人的同意和指导下进行游戏，并遵守游戏时长与消费限制。\n3. 游戏以虚构的星际故事为背景，不会与现实生活混淆。\n4. 游戏中有付费内容与基于文字的社交系统，请理性消费，注意保护个人信息。',
    '1. This is an online game of collecting mecha and fighting strategic battles, for players of 12 and older.\n2. Players under 18 need the consent of their guardians and keep to the limits for play time and spending.\n3. Its story is fictional and set among the stars.\n4. The game offers purchases and text chat: spend wisely, and keep your personal data to yourself.',
  ],
  '3_login29': ['帮助', 'Help'],
  '3_login30': [
    '无法进入游戏？\n\n1. 检查网络连接，切换网络后重试。\n2. 服务器显示“维护”时暂时无法登录，请留意公告。\n3. 点击“修复”可清除本机缓存并重新启动游戏。',
    'You can’t get into the game?\n\n1. Check your connection, or try another network.\n2. Servers marked “Down” are under maintenance; the news tell for how long.\n3. “Repair” clears what this device has stored and restarts the game.',
  ],
  '3_login31': [
    '将清除本机缓存与设置并重新启动游戏，角色数据不受影响。是否继续？',
    'This clears the game’s files and settings on this device and restarts it. Your role is not affected. Go on?',
  ],
  '3_login32': ['修复', 'Repair'],
  '3_login33': ['下载APP', 'Get the app'],
  '3_login34': [
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
    'Play original games, and beware of fraud. Play in moderation, and take breaks.',
  ],
  '3_login35': [
    '欢迎来到星港。\n\n1. 账号仅供本人使用，请妥善保管。\n2. 请勿使用第三方工具，或以任何方式影响其他玩家的正常游戏。\n3. 虚拟物品仅限在游戏内使用。\n\n此为测试版本的协议摘要。',
    'Welcome to Starhold.\n\n1. Your account is yours alone; keep it safe.\n2. Use no third-party tools, and let others play undisturbed.\n3. Virtual items can be used in the game only.\n\nThis is the short text of a test version.',
  ],
  '3_login36': [
    '我们只收集登录与运行游戏所必需的信息：账号、设备类型与游戏记录。\n\n您可以随时联系客服查询或删除您的数据。\n\n此为测试版本的政策摘要。',
    'We only keep what the game needs to run: your account, the kind of your device and your progress.\n\nOur service shows or deletes your data whenever you ask.\n\nThis is the short text of a test version.',
  ],
  '3_login37': ['测试账号', 'Test account'],
  '3_login38': ['账号', 'Account'],
  '3_login39': ['服务器ID', 'Server id'],
  '3_login40': ['© 星港', '© Starhold'],
});
