import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { meritoriousHelper } from '@/fleet/merit/meritoriousHelper';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { TacticsRow, TacticsSkillRow } from '../core/carrierTables';

export const SLOTS = [1, 2, 3, 4] as const;
/** The ship's screens have places for so many tactics. */
const PLACES = 6;

/** What a slot of a tactic shows. */
export interface TacticsSlot {
  canUseSkill: TacticsSkillRow;
  /** The tactic has reached the skill. */
  isLock: boolean;
}

/** A tactic with the level that a pop-up tells of. */
export interface TacticLevelUp {
  id: number;
  lv: number;
}

/** All tactics, in the order in which screens show them. */
export const allTactics = (): TacticsRow[] => Invoke.Config.getRowInfos('tactics');

/** Those that the ship's screens have a place for; tables newer than them can have more. */
export const placedTactics = (): TacticsRow[] => allTactics().slice(0, PLACES);

/** Some tactics don't show before a merit level. */
export const isTacticVisible = ({ need_meritorious: need }: TacticsRow): boolean =>
  Number(need?.[0] ?? 0) <= (meritoriousHelper.getSerData().level ?? 0);

/** The last skill that the tactic has reached in a slot, or the first one that it will. */
export function slotOf(tacticsId: number, pos: number): TacticsSlot | null {
  const level = Invoke.carrierData.getTacticsLevel(tacticsId);
  const skills = Invoke.Carrier.getDatasByPosTacticsEffect(tacticsId, pos);
  const reached = skills.findLast((skill) => Number(skill.unlock_tactics_lev) <= level);
  const skill = reached ?? skills[0];
  return skill ? { canUseSkill: skill, isLock: reached !== undefined } : null;
}

/** What the bond between the tactics adds to their attributes, as fractions. */
export function fettersBonus(): AttrMap {
  const level = Invoke.carrierData.getTacticsFettersLev();
  const row = Invoke.Carrier.getDatasByTacticsFetters().find(({ lev }) => Number(lev) === level);
  const share = (value = 0): number => Math.trunc(Number(value)) / 10_000;
  return { hp_max: share(row?.hp_max_per), atk: share(row?.atk_per), speed: share(row?.speed_per) };
}

/** The attributes of a tactic at its level, with the bond. */
export function tacticsAttr(tacticsId: number): AttrMap {
  const bonus = fettersBonus();
  const attr = Invoke.Carrier.getDatasByTacticsAtt(tacticsId, Invoke.carrierData.getTacticsLevel(tacticsId));
  return Object.fromEntries(Object.entries(attr).map(([name, value]) => [name, value * (1 + (bonus[name] ?? 0))]));
}

export function showTactic(picture: Node, id: number): void {
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/tacticsIcon/tactics${id}`, picture.$Sprite);
}
