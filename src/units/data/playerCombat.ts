import '@/core/ConfigManager';
import '@/bag/bagData';
import { Invoke } from '@/core/services';
import { UserData } from '@/player/userData';
import type { HeroRecord } from './HeroRecord';
import './exSkillRow';
import { rentHeroData } from './rentHeroData';

declare module '@/player/userData' {
  interface UserData extends PlayerCombat {}
}

/** Where the player record keeps the attack line-up of the main line. */
const MAIN_ATTACK = '1-1';

/** The units of the main line-up; they make the player's total combat. Those that were lent leave it by themselves. */
function getPlayerTotalHeros(): HeroRecord[] {
  const queues = Invoke.userData.getUserInfo().commonCountData?.atkAndDefMap?.[MAIN_ATTACK] ?? [];
  const keys = queues.flatMap((queue) => queue?.heroIdAliasList ?? []);
  const units = keys.flatMap((key) => (key && Invoke.heroData.getDataByIdAlias(key, true)) || []);
  return units.filter((unit) => !rentHeroData.isOver(unit));
}

type Fighter = Pick<HeroRecord, 'combat'> & Partial<Pick<HeroRecord, 'driverIdAlias'>>;

/** A mounted driver counts once in the unit's own combat and once more here, as the server counts it. */
export function getTeamCombat(units: readonly Fighter[]): number {
  const { driverMap = {} } = Invoke.bagData.getBagData();
  let total = 0;
  for (const { combat = 0, driverIdAlias } of units) {
    const driver = driverIdAlias && driverMap[driverIdAlias];
    total += combat + (driver ? (Invoke.Config.getRowAttr('driver', 'id', driver.id, 'score') ?? 0) : 0);
  }
  return total;
}

const getPlayerTotalCombat = (): number => Math.floor(getTeamCombat(getPlayerTotalHeros()));

/** So many extra skills go into battle. */
const EX_SKILLS = 2;

/** What players see of their own combat: that of the main line-up with the strongest extra skills. */
export function getCityCombat(): number {
  const { exSkillData } = Invoke.userData.getUserInfo();
  const scores = Object.entries(exSkillData?.exMap ?? {}).map(
    ([id, { level }]) =>
      Invoke.Config.getRowAttrByKey2('ex_skill', 'ex_id', id, 'skill_lev', Number(level), 'skill_score', true) ?? 0,
  );
  const strongest = scores.sort((a, b) => b - a).slice(0, EX_SKILLS);
  return strongest.reduce((sum, score) => sum + score, Invoke.userData.getPlayerTotalCombat());
}

/** The combat of all owned units, by race. */
function getCampCombatMapHeros(): Record<string, number> {
  const camps: Record<string, number> = {};
  for (const { race, combat = 0 } of ownedUnits()) camps[race] = (camps[race] ?? 0) + combat;
  return camps;
}

const getHeroHighestCombat = (): number =>
  ownedUnits().reduce((highest, { combat = 0 }) => Math.max(highest, combat), 0);

const ownedUnits = (): HeroRecord[] => Invoke.heroData.getDatas(true);

/** What the player's units add up to. */
const playerCombat = { getPlayerTotalHeros, getPlayerTotalCombat, getCampCombatMapHeros, getHeroHighestCombat };
type PlayerCombat = typeof playerCombat;
Object.assign(UserData.prototype, playerCombat);
