/*
 * Turns the stored study levels into attributes for a hero and registers this as a bonus source.
 * The knowledge counts for any race, the camp only for the hero's own; each is collected in a map
 * of its own before the two are merged.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';

const COMMANDS = [1, 2, 3, 4, 5, 6];

/** The commander's studies, as long as the player is in a guild. A later study replaces what an earlier one gives. */
export function getStudyProAdded({ race }: Pick<HeroRecord, 'race'>): AttrMap {
  const { guildId, commandKnowledgeData = {} } = Invoke.userData.getUserInfo();
  if (!guildId) return {};
  const { Config } = Invoke;
  const knowledge: AttrMap = {};
  for (const [type, level] of Object.entries(commandKnowledgeData.knowledgeTypeMap ?? {})) {
    const row = Config.getRow('command_knowledge', { key: 'type', value: type, key2: 'lev', value2: level });
    // A missing row has nothing to assign, so an unknown level adds nothing and doesn't fail.
    Object.assign(knowledge, row?.getValFromColName('atr', true)?.[0]);
  }
  const commands: AttrMap = {};
  const levels = commandKnowledgeData.commandTypeMap?.[race] ?? {};
  const ofRace = Config.get('command_upgrade')?.getRowsFromColName('camp', race) ?? [];
  // A type never studied has no level, and undefined > 0 is false, so it drops out here along with
  // level 0.
  for (const type of COMMANDS.filter((command) => levels[command]! > 0)) {
    const row = ofRace.find(
      (one) => one.getValFromColName('type') === type && Number(one.getValFromColName('lev')) === Number(levels[type]),
    );
    Object.assign(commands, row?.getValFromColName('atr', true)?.[0]);
  }
  return toUnitAttr(mergeAttr(knowledge, commands));
}

bonusSource('studyPro', getStudyProAdded, 'race');
