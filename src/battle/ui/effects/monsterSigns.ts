import '@/units/data/monsterRow';
import '@/formation/enemyLineUp';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

declare module '@/units/data/monsterRow' {
  interface MonsterRow {
    /** A text key. */
    name: string;
  }
}

/** Shows who a boss is: its head, its race and its name. */
export function showMonster({ _bossHead, _bossRace, _bossName }: Record<string, Node>, bid: number): void {
  const monster = Invoke.Config.getRowInfo('monster', 'bid', bid, true);
  if (!monster) return;
  Invoke.Loader.loadSpriteFrame(`$bundleBattle/bossHPHead/${monster.head}`, _bossHead.$Sprite);
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${monster.race}`, _bossRace.$Sprite);
  _bossName.$i18nLabel.init(monster.name);
}

/** Who leads a group of table `npc`: the first of its monsters, which stand alone or in lists. */
export function leaderOf(group: number): number {
  const row = Invoke.Config.getRowInfo('npc', 'group', group, true);
  if (!row) return 0;
  return [1, 2, 3, 4, 5, 6].flatMap((place) => row[`monster${place}`] ?? []).find(Boolean) ?? 0;
}
