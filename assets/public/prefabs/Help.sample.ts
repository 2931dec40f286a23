/*
 * Previews the help with three lines joined by line breaks, one holding a colour tag.
 */
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.$Help.setString({
    strTitle: '舰船召唤',
    strText: [
      '1. 每次召唤消耗 <color=#ffd27a>1 张</color>召唤券，十连召唤必得一台史诗机体。',
      '2. 每日首次召唤免费，时间在清晨 5:00 刷新。',
      '3. 召唤 60 次仍未获得传说机体时，下一次必定获得。',
    ].join('\n'),
  }),
);
