/*
 * Previews the guild information dialog by handing its component a fixed guild record; with 24 of
 * 27 places taken, the guild is shown not quite full.
 */
import { guildInfoPrefab } from '@/guild/core/guildInfoPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(guildInfoPrefab)!.setData({
    guildId: 1002,
    name: '银河拓荒者',
    flag: '2-3',
    level: 5,
    exp: 9600,
    userNum: 24,
    member_max: 27,
    active: 4310,
    gameId: 1,
  }),
);
