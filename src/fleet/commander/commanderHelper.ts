import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { commanderStudyHelper, type StudyReply } from './commanderStudyHelper';
import type { CommandRow, KnowledgeRow, TypeLevels } from './commandTables';
import { CAMPS, campRow, TYPES } from './studyRows';

/** What the knowledge screen fetches: a commander has one level, the number of all steps made in his camp. */
export interface KnowledgeRecord {
  knowledgeTypeMap: TypeLevels;
  commandTypeMap: TypeLevels;
  resetNum: number;
}

export interface KnowledgeListEntry {
  type: number;
  lev: number;
  element: KnowledgeRow;
  /** The next level; nothing at the last one. */
  element1?: KnowledgeRow;
  select: boolean;
}

export interface CommanderListEntry {
  type: number;
  lev: number;
  element: CommandRow;
  element1?: CommandRow;
  /** The steps of the displayed level. */
  element2: CommandRow[];
  select: boolean;
  /** Where he first stands on the wheel. */
  pos: number;
}

type LevelRows<R> = Readonly<Record<number, readonly R[]>>;

const UNLOCK = 176;
const NO_MONEY = 2208;
const FIRST_COMMANDER = 0;

/** What the knowledge screen and its wheel of commanders list. */
@ofPlayer
export class commanderHelper {
  private static record: KnowledgeRecord = { knowledgeTypeMap: {}, commandTypeMap: {}, resetNum: 0 };
  private static knowledge: KnowledgeListEntry[] = [];
  private static commanders: CommanderListEntry[] = [];
  private static attributes: Record<number, AttrMap> = {};
  /** Null until the screen has its list. */
  private static selected: number | null = null;

  // ---- Requests

  /** Fetches the record and builds the lists. */
  static commandKnowledgeHandler(data: object, done: (reply: RouteResponse<KnowledgeRecord>) => void): void {
    Invoke.Net.request<KnowledgeRecord>('game.commandKnowledgeHandler.getData', data, (reply) => {
      if (reply.code !== 200 || !reply.result) return;
      commanderHelper.build(reply.result);
      done(reply);
    });
  }

  static readonly upgradeKnowledge = commanderStudyHelper.upgradeKnowledge;
  static readonly upgradeCommand = commanderStudyHelper.upgradeCommand;

  /** Also hands back the reply that the player lacks the price. */
  static resetCommand(data: { type: number }, done: (reply: StudyReply) => void): void {
    commanderStudyHelper.resetCommand(data, done, (reply) => {
      if (reply.code === NO_MONEY) done(reply);
    });
  }

  private static build(record: KnowledgeRecord): void {
    commanderHelper.record = record;
    const types = Object.keys(commanderHelper.getKnowledgeConfigureDatas()).map(Number);
    commanderHelper.knowledge = types.map((type) =>
      commanderHelper.knowledgeAt(type, record.knowledgeTypeMap?.[type] ?? 0),
    );
    // What can still be learnt comes first to the player's hand.
    const open = commanderHelper.knowledge.findIndex(({ element1 }) => element1);
    commanderHelper.setKnowledgeListDataById(commanderHelper.selected ?? Math.max(0, open));
    commanderHelper.commanders = CAMPS.map((type, pos) => ({
      ...commanderHelper.commanderAt(type, record.commandTypeMap?.[type] ?? 0),
      select: pos === FIRST_COMMANDER,
      pos,
    }));
    commanderHelper.attributes = Object.fromEntries(
      commanderHelper.commanders.map(({ type, element }) => [type, sumAttr(element.atr)]),
    );
  }

  // ---- Knowledge

  static getKnowledgeSerDatas(): KnowledgeRecord {
    return commanderHelper.record;
  }

  /** By type, from level 0 on. */
  static getKnowledgeConfigureDatas(): LevelRows<KnowledgeRow> {
    return Invoke.Config.get('command_knowledge')?.derive(levelsByType) ?? {};
  }

  static getKnowledgeListData(): KnowledgeListEntry[] {
    return commanderHelper.knowledge;
  }

  static getKnowledgeListDataByType(index: number): KnowledgeListEntry {
    return commanderHelper.knowledge[index];
  }

  static setKnowledListDatas(index: number, entry: KnowledgeListEntry): void {
    commanderHelper.knowledge[index] = entry;
  }

  /** The index of the selected entry. */
  static getKnowledgeListDataById(): number {
    return commanderHelper.selected ?? 0;
  }

  /** Null leaves the choice to the next fetch. */
  static setKnowledgeListDataById(index: number | null): void {
    commanderHelper.selected = index;
    for (const [i, entry] of commanderHelper.knowledge.entries()) entry.select = i === index;
  }

  /** A type as it is listed at a level. */
  static knowledgeAt(type: number, lev: number): KnowledgeListEntry {
    const [element, element1] = stepsFrom(commanderHelper.getKnowledgeConfigureDatas()[type], lev);
    return { type, lev, element: element!, element1, select: false };
  }

  // ---- Commanders

  /** By commander, from level 0 on. */
  static getCommanderConfigureDatas(): LevelRows<CommandRow> {
    return Invoke.Config.get('command_upgrade')?.derive(stepsByCamp) ?? {};
  }

  static getCommanderListData(): CommanderListEntry[] {
    return commanderHelper.commanders;
  }

  static getCommanderListDataByType(index: number): CommanderListEntry {
    return commanderHelper.commanders[index];
  }

  static setCommandeListDatas(index: number, entry: CommanderListEntry): void {
    commanderHelper.commanders[index] = entry;
  }

  /** A commander as he is listed at a level. */
  static commanderAt(type: number, lev: number): Omit<CommanderListEntry, 'select' | 'pos'> {
    const rows = commanderHelper.getCommanderConfigureDatas()[type];
    const [element, element1] = stepsFrom(rows, lev);
    const element2 = rows.filter(({ lev_show }) => lev_show === element!.lev_show);
    return { type, lev, element: element!, element1, element2 };
  }

  /** The level that players see, with the steps made in it; the last step already shows the next one. */
  static getShownLevel({ element, element1, element2 }: CommanderListEntry): {
    level: number;
    step: number;
    steps: number;
  } {
    const { lev_show: level, lev_min_show: step } = element;
    const steps = element2.length;
    return element1 && step === steps ? { level: element1.lev_show, step: 0, steps } : { level, step, steps };
  }

  /** Lists a commander at another level, with what he gives there. */
  static setCommanderLevel(type: number, lev: number): void {
    const index = commanderHelper.commanders.findIndex((entry) => entry.type === type);
    const { select, pos } = commanderHelper.getCommanderListDataByType(index);
    const entry = { ...commanderHelper.commanderAt(type, lev), select, pos };
    commanderHelper.setCommandeListDatas(index, entry);
    commanderHelper.attributes[type] = sumAttr(entry.element.atr);
  }

  /** The attributes that a commander raises, in their order. */
  static getShownAttributes(type: number): string[] {
    const rows = Invoke.Config.get('command_upgrade_atr')?.getRowsFromColName('type', type) ?? [];
    return rows.map((row) => row.getValFromColName('atr_show'));
  }

  /** What each commander gives at his level. */
  static getCommanderAtrDatas(): Readonly<Record<number, AttrMap>> {
    return commanderHelper.attributes;
  }

  // ---- Red dot

  /** 1 when the player can pay for a step: of a knowledge, an open camp, or a commander once all knowledge is complete. */
  static registerReminder(): number {
    const learning = Object.keys(commanderHelper.getKnowledgeConfigureDatas())
      .map(Number)
      .map((type) => commanderHelper.knowledgeAt(type, commanderStudyHelper.getCommanderStudyTypeLev(type)))
      .filter(({ element1 }) => element1);
    const { canRaise, getNextPrice } = commanderStudyHelper;
    if (learning.length === 0) return Number(CAMPS.some((camp) => isAffordable(getNextPrice(camp))));
    return Number(learning.some(({ element }) => isAffordable(element.cost)) || CAMPS.some(canRaise));
  }
}

const isAffordable = (price: readonly ItemAmount[]): boolean => price.length > 0 && Invoke.Bag.isHaveNeed(price);

/** The row of a level and the next one. */
function stepsFrom<R extends KnowledgeRow>(rows: readonly R[], lev: number): readonly (R | undefined)[] {
  const at = rows.findIndex((row) => row.lev === lev);
  return rows.slice(at, at + 2);
}

function levelsByType(rows: readonly JsonTableRow<KnowledgeRow>[]): LevelRows<KnowledgeRow> {
  const byType: Record<number, KnowledgeRow[]> = {};
  for (const row of rows.map((one) => one.getInfo())) {
    byType[row.type] ??= [];
    byType[row.type].push({ ...row, lev: Number(row.lev) });
  }
  for (const levels of Object.values(byType)) levels.sort((a, b) => a.lev - b.lev);
  return byType;
}

const stepsByCamp = (): LevelRows<CommandRow> => Object.fromEntries(CAMPS.map((camp) => [camp, stepsOf(camp)]));

/** A commander climbs through the types of his camp in turn; his bonus at each step is that of all types together. */
function stepsOf(camp: number): CommandRow[] {
  const steps: CommandRow[] = [];
  for (let lev = 0; ; lev++) {
    const [round, turn] = [Math.floor(lev / TYPES.length), lev % TYPES.length];
    const row = campRow(camp, TYPES[turn], round);
    if (!row) return steps;
    const bonuses = TYPES.map((type, i) => campRow(camp, type, i < turn ? round + 1 : round)?.atr?.[0] ?? {});
    steps.push({ ...row, lev, atr: [sumAttr(bonuses)] });
    if (!row.cost?.length) return steps;
  }
}

const { Event } = EventManager;
// Whoever shows prices and red dots of the knowledge hears only this.
Event.on(EventKeyEnum.change_bag_propertyList, () => Event.emit(EventKeyEnum.knowledge_update));
ReminderProxy.registerCommand(Red.CarrierCommander, () =>
  UnlockManager.getInstance().isUnlockByCfgId(UNLOCK) ? commanderHelper.registerReminder() : 0,
);
