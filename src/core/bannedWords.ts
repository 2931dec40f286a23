/** Words that no player may write: abuse, and names that pass for the game's staff. */
export const bannedWords = `
傻逼 傻屄 煞笔 沙比 操你 草你妈 肏你 你妈逼 妈逼 他妈的 尼玛 狗日的 狗娘养 王八蛋 混蛋 贱人 贱货 婊子 妓女 杂种 畜生 废物东西
去死 死全家 滚蛋 白痴 智障 脑残 弱智 屌丝 鸡巴 鸡吧 阴茎 阴道 强奸 卖淫 嫖娼 裸聊 约炮 色情 赌博 毒品 海洛因 代充 外挂
官方客服 游戏客服 客服专员 系统公告 系统管理员 游戏管理员 官方人员
`
  .trim()
  .split(/\s+/);
