import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  decipher_title: ['密码破译', 'Decipher'],
  decipher_text: ['转到链接位即可进入外圈，赢取大奖', 'The link leads on to the outer ring with its grand prize'],
  decipher_tasks: ['密钥任务', 'Tasks'],
  decipher_packs: ['密钥礼包', 'Packs'],
  decipher_reset: ['重置转盘', 'Reset the wheel'],
  decipher_draw: ['破译', 'Decipher'],
  decipher_goOn: ['已获得大奖，是否继续破译？', 'You have won the grand prize. Go on all the same?'],
});
