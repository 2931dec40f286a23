import { mapValues } from 'es-toolkit';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { onBagData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openScreen } from '@/ui/screens/openScreen';
import { mergeAttr, raise, sumAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { strengthen } from '@/units/strengthen';
import './collectData';
import {
  type CollectRow,
  clubRow,
  collectRow,
  groupRow,
  SCORE_KINDS,
  type ScoreKind,
  type Scores,
  starRow,
} from './collectTables';
import type { collectCPUpStarSucc } from './room/collectCPUpStarSucc';
import type { collectUpStarSucc } from './room/collectUpStarSucc';

type Callback = (reply: RouteResponse) => void;

interface Words {
  key: string;
  params: TextParams;
}

export const COLLECTION = 1113;
const HANDLER = 'game.collectHandler.';
const ROOM = 'mainScene/prefabs/collect/collectRoom/';
const PLAIN = 1;

/** The amounts that a group's bonus raises among the pieces of a room, and by which of its rates. */
const RAISED = [
  ['add_hp', 'hp_max_per'],
  ['add_atk', 'atk_per'],
  ['add_def', 'def_per'],
] as const;

const rows = (): CollectRow[] => Invoke.Config.getRowInfos('collect');
const membersOf = (group: number): CollectRow[] => rows().filter((row) => row.group === group);
const inWords = (pram: AttrMap | ''): string[] =>
  Object.entries(pram || {}).map(([key, value]) => Invoke.PropertyMgr.getDatasByAttrRate(key, value));

/** The rules of the collection: its pieces with their stars and scores, the bonuses of complete groups, and the club. */
export class collectHelper {
  // ---- The pieces

  static isCollectById(id: number): boolean {
    return collectHelper.getStarById(id) > 0;
  }

  /** 0 for pieces that aren't put up. */
  static getStarById(id: number): number {
    const { collectData } = Invoke;
    return collectData.getDataByIdAlias(collectData.idToAlias(id), true)?.star ?? 0;
  }

  static getMaxStar(id: number): number {
    return Math.max(0, ...Invoke.Config.getRowInfos('collect_star', 'id', id).map(({ star }) => star));
  }

  static isMaxStar(id: number): boolean {
    return collectHelper.isCollectById(id) && collectHelper.getStarById(id) >= collectHelper.getMaxStar(id);
  }

  static getActiveNeed(id: number): readonly ItemAmount[] {
    return collectHelper.getUpStarNeed(id, 0);
  }

  static getUpStarNeed(id: number, star: number): readonly ItemAmount[] {
    return starRow(id, star + 1)?.need ?? [];
  }

  static getMaxStarResolveItems(id: number): readonly ItemAmount[] {
    return collectRow(id)?.resolve ?? [];
  }

  static getCollectStarSkillDesc(id: number, star: number): Words {
    const { desc = '', star_pram = '', skill } = starRow(id, star) ?? {};
    const { params = [] } = skill ? Invoke.Card.getSkillDescI18n(skill, 1) : {};
    return { key: desc, params: [`${star}`, ...inWords(star_pram), ...params] };
  }

  // ---- The scores

  static getScoreByStar(id: number, star: number): Scores {
    const row = starRow(id, star);
    return { art: row?.art || 0, culture: row?.culture || 0, practical: row?.practical || 0 };
  }

  static statisticsScore(): Scores {
    const none: Scores = { art: 0, culture: 0, practical: 0 };
    const owned = rows().map(({ id }) => collectHelper.getScoreByStar(id, collectHelper.getStarById(id)));
    return owned.reduce((sum, score) => mapValues(sum, (value, kind) => value + score[kind]), none);
  }

  static getScoreShowInfo(key: ScoreKind): { iconPath: string; name: string } {
    return { iconPath: `mainScene/img/collect/score_${key}`, name: `collect_${key}` };
  }

  // ---- Complete groups

  static isActiveCP(group: number): boolean {
    return collectHelper.getCPStar(group) >= 0;
  }

  /** The piece with the fewest stars counts: 0 when all have one, -1 while one is missing. */
  static getCPStar(group: number): number {
    return Math.min(...membersOf(group).map(({ id }) => collectHelper.getStarById(id))) - 1;
  }

  static getCPStarDesc(group: number, star: number): Words {
    const { desc = '', pram = '' } = groupRow(group, star) ?? {};
    return { key: desc, params: inWords(pram) };
  }

  /** Tells the player when a group was completed or has risen since. */
  static checkCPUp(before: number, group: number): void {
    const star = collectHelper.getCPStar(group);
    if (star > before) openScreen<collectCPUpStarSucc>(`${ROOM}collectCPUpStarSucc`, 'Canvas', { group, star });
  }

  // ---- What all units gain

  private static activeGroups() {
    const groups = new Set(rows().map(({ group }) => group));
    return [...groups].flatMap((group) => groupRow(group, collectHelper.getCPStar(group)) ?? []);
  }

  static getCollectCPHerosAttr(): AttrMap {
    return sumAttr(collectHelper.activeGroups().flatMap(({ target_type, pram }) => (target_type ? [] : [pram])));
  }

  static getCollectCPTypeAttr(): Record<number, AttrMap> {
    const byRoom: Record<number, AttrMap> = {};
    for (const { target_type, pram } of collectHelper.activeGroups())
      if (target_type) byRoom[target_type] = mergeAttr(byRoom[target_type] ?? {}, pram);
    return byRoom;
  }

  /** What the pieces give; groups may raise the amounts of a room. */
  static getCollectAttr(): AttrMap {
    const byRoom: Record<number, AttrMap> = {};
    for (const { id, type } of rows()) {
      const { star_pram } = starRow(id, collectHelper.getStarById(id)) ?? {};
      if (star_pram) byRoom[type] = mergeAttr(byRoom[type] ?? {}, star_pram);
    }
    for (const [room, bonus] of Object.entries(collectHelper.getCollectCPTypeAttr())) {
      const pieces = byRoom[Number(room)];
      for (const [amount, rate] of RAISED)
        if (pieces?.[amount] && bonus[rate]) pieces[amount] = raise(pieces[amount], bonus[rate] / 10_000);
    }
    return sumAttr(Object.values(byRoom));
  }

  /** All that the collection gives; with `ofUnits` in their keys and rates. */
  static getAllAttr(ofUnits = false): AttrMap {
    const clubs = clubTypes().map((type) => clubRow(type, collectHelper.getClubLvByType(type))?.pram || {});
    const all = sumAttr([collectHelper.getCollectAttr(), collectHelper.getCollectCPHerosAttr(), ...clubs]);
    return ofUnits ? toUnitAttr(all) : all;
  }

  // ---- The club

  static getClubLvByType(type: number): number {
    return Invoke.userData.getUserInfo().collectData?.clubMap?.[type]?.level ?? 0;
  }

  static getClubLvSum(): number {
    return clubTypes().reduce((sum, type) => sum + collectHelper.getClubLvByType(type), 0);
  }

  static isMaxLvClubType(type: number): boolean {
    return clubRow(type, collectHelper.getClubLvByType(type) + 1) === null;
  }

  static getClubUpNeed(type: number): Scores & { need: readonly ItemAmount[] } {
    const row = clubRow(type, collectHelper.getClubLvByType(type) + 1);
    return {
      need: row?.need || [],
      art: row?.need_art ?? 0,
      culture: row?.need_culture ?? 0,
      practical: row?.need_practical ?? 0,
    };
  }

  static getClubTypeDesc(type: number, lev: number): Words[] {
    const row = clubRow(type, lev);
    if (!row?.pram) return [];
    const lines = inWords(row.pram).map((value, i): Words => ({ key: row.pram_desc[i] ?? '', params: [value] }));
    if (!row.special_pram) return lines;
    const [kind, value] = row.special_pram;
    return [...lines, { key: row.special_pram_desc, params: [kind === PLAIN ? value : value / 100] }];
  }

  /** The kind of score that the next level still lacks. */
  static lacksScore(type: number): boolean {
    const [need, have] = [collectHelper.getClubUpNeed(type), collectHelper.statisticsScore()];
    return SCORE_KINDS.some((kind) => have[kind] < need[kind]);
  }

  // ---- Requests

  /** Puts a piece up, or gives it a star; then its group may have risen too. */
  static starUp(args: { collectId: number; bActive: boolean }, callback?: Callback): void {
    const { collectId: id, bActive } = args;
    const group = collectRow(id)?.group ?? 0;
    const before = collectHelper.getCPStar(group);
    strengthen(`${HANDLER}starUp`, args, (reply) => {
      const checkGroup = (): void => collectHelper.checkCPUp(before, group);
      if (bActive) checkGroup();
      else openScreen<collectUpStarSucc>(`${ROOM}collectUpStarSucc`, 'Canvas', { id, cbClose: checkGroup });
      callback?.(reply);
    });
  }

  static clubLevelUp(args: { type: number }, callback?: Callback): void {
    strengthen(`${HANDLER}clubLevelUp`, args, callback);
  }

  // ---- Red dots

  static getRedActive(id: number): boolean {
    return !collectHelper.isCollectById(id) && Invoke.Bag.isHaveNeed(collectHelper.getActiveNeed(id));
  }

  static getRedUpStar(id: number): boolean {
    if (!collectHelper.isCollectById(id) || collectHelper.isMaxStar(id)) return false;
    return Invoke.Bag.isHaveNeed(collectHelper.getUpStarNeed(id, collectHelper.getStarById(id)));
  }

  /** Of all rooms, if none is named. */
  static getRedCollectRoom(type?: number): boolean {
    const pieces = rows().filter((row) => !type || row.type === type);
    return pieces.some(({ id }) => collectHelper.getRedActive(id) || collectHelper.getRedUpStar(id));
  }

  static getRedClubUp(type: number): boolean {
    if (collectHelper.isMaxLvClubType(type) || collectHelper.lacksScore(type)) return false;
    return Invoke.Bag.isHaveNeed(collectHelper.getClubUpNeed(type).need);
  }

  static getRedClubUpAllType(): boolean {
    return clubTypes().some(collectHelper.getRedClubUp);
  }

  static registerReminder(): void {
    const whenOpen = (type: Red, count: (param: number) => boolean): void =>
      ReminderProxy.registerCommand(
        type,
        (param: number) => UnlockManager.getInstance().isUnlockByCfgId(COLLECTION) && count(param),
      );
    whenOpen(Red.collectRed, () => collectHelper.getRedClubUpAllType() || collectHelper.getRedCollectRoom());
    whenOpen(Red.collectType, collectHelper.getRedCollectRoom);
    whenOpen(Red.collectActive, collectHelper.getRedActive);
    whenOpen(Red.collectUpStar, collectHelper.getRedUpStar);
    whenOpen(Red.collectClubUp, collectHelper.getRedClubUpAllType);
    whenOpen(Red.collectClubUpByType, collectHelper.getRedClubUp);
  }
}

const clubTypes = (): number[] => [...new Set(Invoke.Config.getRowInfos('collect_club').map(({ type }) => type))];

const REDS = [
  Red.collectRed,
  Red.collectType,
  Red.collectActive,
  Red.collectUpStar,
  Red.collectClubUp,
  Red.collectClubUpByType,
];
const recount = (): void => {
  for (const type of REDS) ReminderProxy.changeValue(type);
};

ReminderManager.getInstance().add(collectHelper.registerReminder);
onBagData('propMap', recount);
onBagData('collectMap', recount);
recountWith('collectData', ...REDS);
bonusSource('collectAttr', () => collectHelper.getAllAttr(true), 'all');
