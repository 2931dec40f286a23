import { battleDataHelper } from '@/player/battleDataHelper';

/** The units of the first main team by their places; empty ones are null. */
export function getMainTeam1HeroIdAliasList(): (string | null)[] {
  return battleDataHelper.getSaveMainBattleTeamList()[0]?.heroIdAliasList ?? [];
}

export const isMainTeamHero = (idAlias: string): boolean => getMainTeam1HeroIdAliasList().includes(idAlias);
