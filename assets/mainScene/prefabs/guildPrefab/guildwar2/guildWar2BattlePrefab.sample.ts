import { guildWar2BattlePrefab } from '@/guild/matched/guildWar2BattlePrefab';
import { guildWar2Helper } from '@/guild/matched/guildWar2Helper';
import { membersOf } from '@/guild/matched/matchPages';
import { sample } from '../../../../../tools/preview/sample';

const UNITS = [20401, 22401, 21403, 23403];

export default sample((node) => {
  const enemy = membersOf(guildWar2Helper.getPairs()!.attack).find(({ hp }) => hp === 2)!;
  const heroList = UNITS.map((heroId, i) => ({ heroId, idAlias: `h_${i}`, star: 6, level: 60, syncLevel: 0, skin: 0 }));
  node.getComponent(guildWar2BattlePrefab)!.setData(enemy, { list: [{ formationId: 1, techId: 1, heroList }] });
});
