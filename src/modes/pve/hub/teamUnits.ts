import { SLOTS } from '@/core/BattleGNS';
import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { OtherHero, OtherQueue } from '@/player/battleDataHelper';
import '@/formation/enemyLineUp';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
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
  const row = Invoke.Config.getRowInfo('npc', 'group', group);
  const units = SLOTS.flatMap((slot): TeamUnit[] => {
    const id = row?.[`pos${slot}`];
    if (!id) return [];
    const fixedHeroLevel = Invoke.Config.getRowAttr('monster', 'bid', id, 'lv') ?? undefined;
    return [{ icon: { id, isMonsterId: true, fixedHeroLevel } }];
  });
  list.$ScrollViewE.initScrollview(units, 'teamUnit');
}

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
