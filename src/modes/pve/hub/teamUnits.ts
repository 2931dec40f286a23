import '@/units/data/monsterRow';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { monstersOf } from '@/formation/enemyLineUp';
import type { OtherHero, OtherQueue } from '@/player/battleDataHelper';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { userHeroInfo } from '@/units/info/userHeroInfo';

interface TeamUnit {
  icon: ItemIconOptions;
  owner?: { userId: number; unit: OtherHero };
}

/** Shows a player's team in the kit's `TeamUnits`. */
export function showQueue(list: Node, userId: number, queue: OtherQueue | null | undefined): void {
  const units = (queue?.heroList ?? []).flatMap((unit): TeamUnit[] => {
    if (!unit) return [];
    const { heroId: id, level: heroLevel, syncLevel, star: fixedStar } = unit;
    return [{ icon: { id, heroLevel, heroSyncLevel: syncLevel || 0, fixedStar }, owner: { userId, unit } }];
  });
  list.$ScrollViewE.initScrollview(units, 'teamUnit');
}

/** The same for a team of the computer. */
export function showNpcGroup(list: Node, group: number): void {
  const units = enemiesOf(group).map((icon): TeamUnit => ({ icon }));
  list.$ScrollViewE.initScrollview(units, 'teamUnit');
}

/** Who waits in a group of table `npc`, for lists of icons. */
export const enemiesOf = (group: number): ItemIconOptions[] =>
  monstersOf(group).map((id) => {
    return { id, isMonsterId: true, fixedHeroLevel: Invoke.Config.getRowAttr('monster', 'bid', id, 'lv') ?? 1 };
  });

/** A unit of a team; a tap tells more of those that belong to a player. */
@component('teamUnit')
export class teamUnit extends DizaView<TeamUnit> {
  protected show({ icon }: TeamUnit): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(icon);
  }

  _onTouchTouchEnd(): void {
    const { userId, unit } = this.data?.owner ?? {};
    if (userId && unit) userHeroInfo.openUserHeroInfo(userId, unit.idAlias, { ...unit, id: unit.heroId });
  }
}
