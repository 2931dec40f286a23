import { sumBy } from 'es-toolkit';
import type { BattleInfo, BattleUserData } from '@/battle/BattleInfo';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { Diza } from '@/ui/screens/Diza';
import '@/player/headPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndHuntGroup: battleEndHuntGroup;
  }
}

interface HuntSettlement {
  /** Who has hunted together; missing where somebody hunts alone. */
  userDataArr?: readonly BattleUserData[];
}

/** The damage of each member of a hunting team. */
@component('battleEndHuntGroup')
export class battleEndHuntGroup extends Diza {
  private battleInfo: BattleInfo | null = null;
  private members: readonly BattleUserData[] = [];

  setData(battleInfo: BattleInfo | null, { userDataArr = [] }: HuntSettlement): void {
    this.battleInfo = battleInfo;
    this.members = userDataArr;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    this.node.active = this.members.length > 0;
    const damage = damageByUser(this.battleInfo);
    for (const place of [1, 2]) {
      const member = this.members[place - 1];
      this.$ui[`_user${place}`].active = member !== undefined;
      if (!member) continue;
      const { flag, headFrame, nickname, userId = 0 } = member;
      this.$ui[`_headPrefab${place}`].$headPrefab.setData({ flag, headFrame });
      this.$ui[`_labNick_${place}`].$Label.string = playerName(nickname);
      this.$ui[`_labTotalHurt${place}`].$Label.string = String(damage.get(userId) ?? 0);
    }
  }
}

/** One player may have fought several fights. */
export function damageByUser(battleInfo: BattleInfo | null): Map<number, number> {
  const damage = new Map<number, number>();
  for (const { userData1, heroDataArr1 = [] } of battleInfo?.result ?? []) {
    if (!userData1?.userId) continue;
    const done = sumBy(heroDataArr1, (unit) => unit?.atkHurt ?? 0);
    damage.set(userData1.userId, (damage.get(userData1.userId) ?? 0) + done);
  }
  return damage;
}
