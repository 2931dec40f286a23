import { orderBy, partition } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';
import { levelOf } from '../data/heroGrowth';
import { rentHeroData } from '../data/rentHeroData';

const RACES = [4, 5, 1, 2, 3, 6];

/** The units to choose from for a line-up, with those that are lent: members of the main teams first. 0 lets all pass. */
export function getCalcHeroEmbattleData(filter?: { selectRace: number; selectJob: number }): HeroRecord[] {
  const { selectRace = 0, selectJob = 0 } = filter ?? {};
  const lent = rentHeroData.getRentHeros().filter((unit) => !rentHeroData.isOver(unit));
  const units = [...Invoke.heroData.getDatas(true), ...lent].filter(
    ({ race, job }) => (!selectRace || race === selectRace) && (!selectJob || job === selectJob),
  );
  const members = new Set(battleDataHelper.getSaveMainBattleTeamList().flatMap((team) => team.heroIdAliasList ?? []));
  const [inTeams, others] = partition(units, ({ idAlias }) => members.has(idAlias));
  return [...getHeroBattleSortRule(inTeams), ...getHeroBattleSortRule(others)];
}

/** Sorts the list itself. */
export function getHeroBattleSortRule(units: HeroRecord[]): HeroRecord[] {
  const sorted = orderBy(
    units,
    ['star', levelOf, ({ race }) => RACES.indexOf(race), 'id'],
    ['desc', 'desc', 'asc', 'asc'],
  );
  units.splice(0, units.length, ...sorted);
  return units;
}
