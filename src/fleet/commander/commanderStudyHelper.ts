import '@/core/ConfigManager';
import { type ItemAmount, sumCosts } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { strengthen } from '@/units/strengthen';
import type { CommandKnowledgeInfo, CommandSetting, TypeLevels } from './commandTables';
import { KNOWLEDGE, studyRow, TYPES } from './studyRows';

/** The type that was raised or reset, with its new level. */
export interface StudyResult {
  type: number;
  level: number;
}
export type StudyReply = RouteResponse<StudyResult>;
type Done = (reply: StudyReply) => void;

const ROUTES = 'game.commandKnowledgeHandler.';
/** The level of the knowledge at which the camps open. */
const CAMPS_OPEN = 8;
const RATE = 10_000;

const NAMES = [
  '10_commanderstudy_10005',
  '3_embattleHeroSelect4',
  '3_embattleHeroSelect5',
  '3_embattleHeroSelect6',
  '3_embattleHeroSelect8',
  '3_embattleHeroSelect9',
];
const SHORT_NAMES = [
  '10_commanderstudy_10007',
  '10_commanderstudy1',
  '10_commanderstudy2',
  '10_commanderstudy3',
  '10_commanderstudy5',
  '10_commanderstudy6',
];

/**
 * The rules of what the commander studies. An entry is the knowledge (0) or the camp of a race (1 to 5); its six types
 * are raised in turn, and a full round makes a level of the entry.
 */
export class commanderStudyHelper {
  // ---- Levels

  static getCommanderStudyCampUnLock(): number {
    return CAMPS_OPEN;
  }

  static isOpen(entry: number): boolean {
    return entry === KNOWLEDGE || commanderStudyHelper.getCommanderStudyLevel() >= CAMPS_OPEN;
  }

  static getCommanderStudyLevel(): number {
    return rounds(levelsOf(KNOWLEDGE));
  }

  static getCommanderStudyCampLevel(camp: number): number {
    return rounds(levelsOf(camp));
  }

  /** The type whose turn it is. */
  static getCommanderStudyType(): number {
    return nextType(levelsOf(KNOWLEDGE));
  }

  static getCommanderStudyCampType(camp: number): number {
    return nextType(levelsOf(camp));
  }

  static getCommanderStudyTypeLev(type: number): number {
    return commanderStudyHelper.getTypeLevel(KNOWLEDGE, type);
  }

  static getCommanderStudyCampTypeLev(camp: number, type: number): number {
    return commanderStudyHelper.getTypeLevel(camp, type);
  }

  /** All steps made in the camp. */
  static getCommanderStudyCampTypeLevCount(camp: number): number {
    return total(levelsOf(camp));
  }

  static getCommanderStudyByTypeLevel(entry: number): { studyCampLev: number; studyCampMaxLev: number } {
    // The knowledge screen adds the levels of all types up, and shows the setting as their sum.
    const top = entry === KNOWLEDGE ? commandSetting('max_knowledge_lev') / TYPES.length : undefined;
    return { studyCampLev: rounds(levelsOf(entry)), studyCampMaxLev: top ?? commandSetting('lev_min_show_max') };
  }

  /** The same by entry. */
  static getNextType(entry: number): number {
    return nextType(levelsOf(entry));
  }

  static getTypeLevel(entry: number, type: number): number {
    return levelsOf(entry)[type] ?? 0;
  }

  // ---- Names

  static getCommanderStudyText(entry: number): string {
    return NAMES[entry];
  }

  static getCommanderStudyTextTips(entry: number): string {
    return SHORT_NAMES[entry];
  }

  // ---- Prices

  /** What the next step of an entry takes; nothing at the end. */
  static getNextPrice(entry: number): ItemAmount[] {
    const type = nextType(levelsOf(entry));
    return studyRow(entry, type, levelsOf(entry)[type] ?? 0)?.cost || [];
  }

  /** The next step can be made and paid for. */
  static canRaise(entry: number): boolean {
    const price = commanderStudyHelper.getNextPrice(entry);
    return commanderStudyHelper.isOpen(entry) && price.length > 0 && Invoke.Bag.isHaveNeed(price);
  }

  /** All that a camp has cost, by item id. */
  static getDataByCommanderStudyTypeCost(camp: number): ItemAmount[] {
    const levels = levelsOf(camp);
    const steps = TYPES.flatMap((type) => Array.from({ length: levels[type] ?? 0 }, (_, lev) => [type, lev] as const));
    return sumCosts(steps.map(([type, lev]) => studyRow(camp, type, lev)?.cost)).sort((a, b) => a.id - b.id);
  }

  /** What a reset gives back of that. */
  static getReturns(spent: readonly ItemAmount[]): ItemAmount[] {
    const pairs = Invoke.Config.getRowAttr('command_config', 'name', 'return_resource', 'value') ?? [];
    const rateOf = (item: number) => pairs.find((_, i) => i % 2 === 1 && Number(pairs[i - 1]) === item) ?? 0;
    return spent.map(({ id, num }) => ({ id, num: (num * rateOf(id)) / RATE }));
  }

  /** The first reset has a price of its own, later ones cost by the steps made. */
  static getResetPrice(steps: number, resetNum = infoOf().resetNum ?? 0): number {
    return resetNum === 0 ? commandSetting('first_reset_consume') : commandSetting('reset_consume_var') * steps;
  }

  // ---- Requests

  static upgradeKnowledge(data: { type: number }, done: Done): void {
    strengthen(`${ROUTES}upgradeKnowledge`, data, done);
  }

  static upgradeCommand(data: { camp?: number; type: number }, done: Done): void {
    strengthen(`${ROUTES}upgradeCommand`, data, done);
  }

  static resetCommand(data: { camp: number } | { type: number }, done: Done, refused?: Done): void {
    askOr<StudyResult>(`${ROUTES}resetCommand`, data, done, refused);
  }
}

export const commandSetting = (name: CommandSetting): number =>
  Number(Invoke.Config.getRowAttr('command_config', 'name', name, 'value')?.[0] ?? 0);

const infoOf = (): CommandKnowledgeInfo => Invoke.userData.getUserInfo().commandKnowledgeData ?? {};

function levelsOf(entry: number): TypeLevels {
  const { knowledgeTypeMap, commandTypeMap } = infoOf();
  return (entry === KNOWLEDGE ? knowledgeTypeMap : commandTypeMap?.[entry]) ?? {};
}

const total = (levels: TypeLevels): number => TYPES.reduce((sum, type) => sum + (levels[type] ?? 0), 0);
const rounds = (levels: TypeLevels): number => Math.floor(total(levels) / TYPES.length);

/** The first that lags behind. Those ahead wait: on the knowledge screen the player chooses freely. */
function nextType(levels: TypeLevels): number {
  const first = levels[TYPES[0]] ?? 0;
  return TYPES.find((type) => (levels[type] ?? 0) < first) ?? TYPES[0];
}
