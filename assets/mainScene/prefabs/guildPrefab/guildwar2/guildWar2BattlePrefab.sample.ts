/*
 * Previews the battle dialog with a made-up enemy at 2 of 3 hit points and one formation of four
 * units.
 */
import { guildWar2BattlePrefab } from '@/guild/matched/guildWar2BattlePrefab';
import { sample } from '../../../../../tools/preview/sample';

const ENEMY = {
  strEnemyKey: '930011',
  userId: 930_011,
  nickname: 'Kestrel',
  level: 62,
  flag: '20405',
  combat: 284_000,
  hp: 2,
  totalHp: 3,
};
const UNITS = [20401, 22401, 21403, 23403];

export default sample((node) => {
  // The index gives the aliases h_0 to h_3, which stay distinct even if a unit is listed twice.
  const heroList = UNITS.map((heroId, i) => ({ heroId, idAlias: `h_${i}`, star: 6, level: 60, syncLevel: 0, skin: 0 }));
  node.getComponent(guildWar2BattlePrefab)!.setData(ENEMY, { list: [{ formationId: 1, techId: 1, heroList }] });
});
