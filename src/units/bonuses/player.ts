/*
 * Turns the player's own progress into bonuses: guild studies, honour titles, the reinforcement
 * base and its robots, and the merit rank. Each getter reads the current player data, finds the
 * matching table rows, collects them in table keys and converts once at the end with toUnitAttr.
 * The registrations at the bottom run on import, so the module has to be loaded for these bonuses
 * to count. Honour titles go two ways, to units and, through a stricter selection, to the carrier.
 */
import { groupBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { addToShip } from '@/fleet/carrier/core/shipBonuses';
import { mergeAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import { getSkillPassiveProperty } from '../data/heroSkills';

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
const COMMANDS = [1, 2, 3, 4, 5, 6];
/** Its skills serve the carrier. */
const CAPTAIN_SLOT = 4;

/** The commander's studies, as long as the player is in a guild. A later study replaces what an earlier one gives. */
export function getStudyProAdded({ race }: Pick<HeroRecord, 'race'>): AttrMap {
  const { guildId, commandKnowledgeData = {} } = Invoke.userData.getUserInfo();
  if (!guildId) return {};
  const { Config } = Invoke;
  const knowledge: AttrMap = {};
  for (const [type, level] of Object.entries(commandKnowledgeData.knowledgeTypeMap ?? {})) {
    const row = Config.getRow('command_knowledge', { key: 'type', value: type, key2: 'lev', value2: level });
    // Object.assign overwrites rather than adds: if one study gives atk 5 and a later one atk 8, 8
    // is kept. A missing row is undefined, which Object.assign ignores.
    Object.assign(knowledge, row?.getValFromColName('atr', true)?.[0]);
  }
  const commands: AttrMap = {};
  const levels = commandKnowledgeData.commandTypeMap?.[race] ?? {};
  const ofRace = Config.get('command_upgrade')?.getRowsFromColName('camp', race) ?? [];
  // A command that was never studied is undefined here, and undefined > 0 is false, so it drops
  // out too.
  for (const type of COMMANDS.filter((command) => levels[command]! > 0)) {
    const row = ofRace.find(
      (one) => one.getValFromColName('type') === type && Number(one.getValFromColName('lev')) === Number(levels[type]),
    );
    Object.assign(commands, row?.getValFromColName('atr', true)?.[0]);
  }
  // Replacing ends within each kind of study; between the two the amounts add up. Knowledge with
  // atk 8 and commands with atk 3 give 11.
  return toUnitAttr(mergeAttr(knowledge, commands));
}

/** The honour titles: the highest valid one of each group. With `isLeaderOnly` what they give to the carrier. */
export function getHonorAdded(isLeaderOnly = false): AttrMap {
  const titles = Invoke.userData.getUserInfo().titleMap ?? {};
  const now = Invoke.userData.getServerTime();
  const rows = Object.keys(titles).flatMap((id) => Invoke.Config.getRowInfo('honorConfig', 'id', id) ?? []);
  const sum: AttrMap = { hp_max: 0, hp_max_per: 0, atk: 0, atk_per: 0, speed: 0 };
  for (const group of Object.values(groupBy(rows, (row) => row.group))) {
    // The number stored for a title is compared with the server time, so a timed title counts
    // until that moment; with `time` 0 the number only has to exist.
    const isValid = ({ id, time }: HonorRow): boolean =>
      typeof titles[id] === 'number' && (time === 0 || titles[id] > now);
    const [highest] = group.filter(isValid).sort((a, b) => b.id - a.id);
    // The flag is checked after the choice, not before. If titles 3 and 5 of a group are valid and
    // only 3 has the flag, the carrier gets nothing from that group.
    if (!highest || (isLeaderOnly && !highest.is_add_leader_attr)) continue;
    for (const key of HONOR_BONUS) sum[key]! += Number(highest[key]);
  }
  return toUnitAttr(sum);
}

export const getHonorCarrierAdded = (): AttrMap => getHonorAdded(true);

/** The level of the reinforcement base. */
export function getReinforceAttrAdded(): AttrMap {
  const level = Invoke.userData.getUserInfo().reinforceData?.level ?? 0;
  // The table is asked for first, so that without it the result is simply empty. Level 0 is looked
  // up like any other level.
  const row = Invoke.Config.get('reinforce_lev') && Invoke.Config.getRow('reinforce_lev', { key: 'lev', value: level });
  return row ? toUnitAttr(row.getObj(['atk_per', 'hp_max_per', 'speed'])) : {};
}

/** The levels of the reinforcement robots. */
export function getReinforceHeroAttrAdded(): AttrMap {
  const sum: AttrMap = {};
  for (const { reinforceId, level } of Object.values(Invoke.bagData.getBagData().reinforceMap ?? {})) {
    const query = { key: 'id', value: reinforceId, key2: 'lev', value2: level, isAllowRowNull: true } as const;
    const row = Invoke.Config.getRow('reinforce_robot_lev', query);
    mergeAttr(sum, row?.getValFromColName('value', true)?.[0] ?? {});
  }
  return toUnitAttr(sum);
}

/** The skills of the merit rank. */
export function getMeritoriousAttrAdded(): AttrMap {
  const level = Invoke.userData.getUserInfo().meritoriousData?.level;
  if (!level) return {};
  const { Config } = Invoke;
  const sum: AttrMap = {};
  for (const skill of Config.getRowAttr('meritorious_lev', 'lev', level, 'skill_id', true, true) || []) {
    const row = skill ? Config.getRow('meritorious_skill', { key: 'skill_id', value: skill }) : null;
    // A skill counts from its unlock level on, that level included. Those in the captain's slot
    // are left out here, as they are no bonus of units.
    if (!row || row.getValFromColName('unlock_lev') > level || row.getValFromColName('skill_pos') === CAPTAIN_SLOT) {
      continue;
    }
    mergeAttr(sum, getSkillPassiveProperty(skill, 1));
  }
  return toUnitAttr(sum);
}

bonusSource('studyPro', getStudyProAdded, 'race');
// The arrow keeps an argument passed to the source from being taken as `isLeaderOnly`.
bonusSource('heroAttr', () => getHonorAdded(), 'all');
bonusSource('heroAttr', getReinforceAttrAdded, 'all');
bonusSource('heroAttr', getReinforceHeroAttrAdded, 'all');
bonusSource('heroAttr', getMeritoriousAttrAdded, 'all');
addToShip(() => {
  const { hpMax = 0, hpMaxPer = 0, atk = 0, atkPer = 0, speed = 0 } = getHonorCarrierAdded();
  // The rates raise only the amounts of the titles themselves, not the whole ship: 1000 hp at a
  // rate of 0.05 gives 1050. The keys go back to those of the tables.
  return { hp_max: hpMax * (1 + hpMaxPer), atk: atk * (1 + atkPer), speed };
});
