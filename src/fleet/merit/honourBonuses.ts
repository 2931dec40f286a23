import { groupBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { addToShip } from '../carrier/core/shipBonuses';

declare module '@/core/tables' {
  interface Tables {
    honorConfig: HonorRow;
  }
}

/** A feature adds the columns that it reads. */
export interface HonorRow extends Record<(typeof HONOR_BONUS)[number], number> {
  id: number;
  /** Of the titles of a group only one counts. */
  group: number;
  /** 0 for those that are held for ever. */
  time: number;
  /** 1 when the carrier gets the bonus too. */
  is_add_leader_attr: number;
}

const HONOR_BONUS = ['hp_max', 'hp_max_per', 'atk', 'atk_per', 'speed'] as const;

/** The honour titles: the highest valid one of each group. With `isLeaderOnly` what they give to the carrier. */
export function getHonorAdded(isLeaderOnly = false): AttrMap {
  const titles = Invoke.userData.getUserInfo().titleMap ?? {};
  const now = Invoke.userData.getServerTime();
  const rows = Object.keys(titles).flatMap((id) => Invoke.Config.getRowInfo('honorConfig', 'id', id) ?? []);
  const sum: AttrMap = { hp_max: 0, hp_max_per: 0, atk: 0, atk_per: 0, speed: 0 };
  for (const group of Object.values(groupBy(rows, (row) => row.group))) {
    const isValid = ({ id, time }: HonorRow): boolean =>
      typeof titles[id] === 'number' && (time === 0 || titles[id] > now);
    const [highest] = group.filter(isValid).sort((a, b) => b.id - a.id);
    if (!highest || (isLeaderOnly && !highest.is_add_leader_attr)) continue;
    for (const key of HONOR_BONUS) sum[key] += Number(highest[key]);
  }
  return toUnitAttr(sum);
}

export const getHonorCarrierAdded = (): AttrMap => getHonorAdded(true);

bonusSource('heroAttr', () => getHonorAdded(), 'all');
addToShip(() => {
  const { hpMax = 0, hpMaxPer = 0, atk = 0, atkPer = 0, speed = 0 } = getHonorCarrierAdded();
  return { hp_max: hpMax * (1 + hpMaxPer), atk: atk * (1 + atkPer), speed };
});
