import { sortBy } from 'es-toolkit';
import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { type EmbattleHeroInfo, heroInfo } from '@/formation/EmbattleHeroInfo';
import { ask } from '@/net/ask';
import type { OtherLineUp, OtherQueue } from '@/player/battleDataHelper';
import '@/fleet/carrier/core/CarrierManager';

/** Whose card is shown, and with which line-up: without a scene it is the one that defends in the points race. */
export interface PlayerCardQuery {
  userId: number;
  scene?: BATTLE_SCENE;
  mode?: BATTLE_MODE;
  /** What is shown of those who have saved nothing for the scene. */
  defaultScene?: BATTLE_SCENE;
  defaultMode?: BATTLE_MODE;
  /** Counted from 1: the card then shows no other. */
  onlyShowTeamId?: number;
}

/** What everybody may know of a player. */
export interface PlayerCardInfo {
  userId: number;
  nickname: Written;
  level: number;
  flag: string | number;
  headFrame: string | number;
  title?: number;
  gender?: string;
  gameId: number;
  guildInfo?: { guildId: number; name: Written; flag?: string };
  /** The captain's rank. */
  userStep: number;
  /** Likes in all rankings. */
  clickNum?: number;
  shipLevel: number;
  /** Who has helped in the wave assistance, and how often. */
  helpUserMap?: Record<string, number>;
}

export function askPlayerCard(userId: number, done: (info: PlayerCardInfo) => void): void {
  ask('game.currencyHandler.getUserInfo', { userId }, done);
}

export const unitsOf = (queue?: OtherQueue | null): EmbattleHeroInfo[] =>
  (queue?.heroList ?? []).flatMap((unit) => {
    if (!unit) return [];
    const { heroId: id, idAlias, star, level, syncLevel, skin } = unit;
    return heroInfo({ id, idAlias, star, level: syncLevel || level, syncLevel, skin, c_isShow: true });
  });

/** The active skills that a player's ship has with a tech, in the order of their casts. */
export function shipSkillsOf({ shipData, battleLineup }: OtherLineUp, techId: number): number[] {
  const used = Object.entries(shipData?.techMap?.[techId]?.useSkillMap ?? {});
  const active = used.filter(([, skillId]) => Invoke.Carrier.getDatasByMothershipSkillActive(skillId));
  const order = battleLineup?.skillSort;
  const placeOf = ([floor]: [string, number]): number => (order?.length ? order.indexOf(Number(floor)) : Number(floor));
  return sortBy(active, [placeOf]).map(([, skillId]) => skillId);
}

export const tacticsSkillsOf = ({ tacticsType, tacticsLevel }: OtherQueue): readonly number[] =>
  (tacticsLevel &&
    Invoke.Config.getRowAttrByKey2('tactics_lev', 'type', tacticsType, 'lev', tacticsLevel, 'skill_id')) ||
  [];
