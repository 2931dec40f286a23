import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { familyOf, MAIN_LINE } from './passFamilies';
import type { PassRewardRow, PassRow } from './passRow';

/** What can be done with the rewards of one line of a level. */
export enum SlotState {
  /** The level isn't reached, or the line is locked. */
  closed = 0,
  claimed = 1,
  claimable = 2,
}

/** A level of a pass with its rewards. */
export interface PassSlot {
  line: PassRewardRow;
  id: string;
  level: number;
  /** Of the base reward, and of the advanced ones. */
  itemType: SlotState;
  itemType1: SlotState;
}

/** What the server keeps of a player's pass; its fields take the place of those from the table. */
export interface PassRecord {
  exp?: number;
  /** By the place of a level among all of the pass: something where the reward was claimed. */
  exchangeList?: readonly unknown[];
  exchangeList2?: readonly unknown[];
  startTime?: number;
  /** 0 while this week's experience waits. */
  weekExpTime?: number;
  unLock?: boolean;
  unLock2?: boolean;
  level?: number;
}

export interface PassModel extends Pick<PassRow, CopiedColumn>, PassRecord {
  unLock: boolean;
  unLock2: boolean;
  unlockParam: readonly ItemAmount[];
  unlock2Param: readonly number[];
  startTime: number;
  endTime?: number;
  exp: number;
  task: readonly number[];
  /** Where the list of levels begins: at the last one whose base reward was claimed. */
  index: number;
  /** The level that is reached and how far the player is in it; missing before the first. */
  nowLine?: PassRewardRow;
  nowLev?: number;
  nowExp?: number;
  nextLine?: PassRewardRow | null;
  nextLev?: number | null;
  maxExp?: number;
  /** All levels but the last, which is shown apart. */
  arr: PassSlot[];
  lastData?: PassSlot;
  /** The passes that share its tab. */
  tab: readonly PassModel[];
  /** The tab to begin with. */
  select: boolean;
}

type CopiedColumn = (typeof COPIED)[number];
const COPIED = [
  'id',
  'weekly_exp',
  'level_cost',
  'switch_time',
  'switch_name',
  'is_oneself',
  'unlock_system',
  'sort',
] as const;

export const levelsOf = (id: string): PassRewardRow[] => Invoke.Config.getRowInfos('passRewardConfig', 'id', id);

/** All base rewards were claimed; one that was passed over is a gap in the list. */
export function isFinished({ id, exchangeList = [] }: PassModel): boolean {
  const levels = levelsOf(id);
  const isLeft = (place: number): boolean => levels[place].reward_0.length > 0 && !isMarked(exchangeList, place);
  return exchangeList.length >= levels.length && !levels.some((_, place) => isLeft(place));
}

/** Names the time for which a pass runs; nothing once that is over. */
export function runOf({ id, startTime, endTime }: PassModel): string | undefined {
  return endTime && endTime <= Invoke.userData.getServerTime() ? undefined : `${id} ${startTime}`;
}

export const slotsOf = ({ arr, lastData }: PassModel): PassSlot[] => (lastData ? [...arr, lastData] : arr);

export function makePass(row: PassRow, record: PassRecord): PassModel {
  const pass: PassModel = {
    ...(Object.fromEntries(COPIED.map((column) => [column, row[column]])) as Pick<PassRow, CopiedColumn>),
    unLock: row.unlock_type_0 === 0,
    unlockParam: row.unlock_param_0,
    unLock2: row.unlock_type_1 === 0,
    unlock2Param: row.unlock_param_1,
    startTime: 0,
    index: 0,
    exp: 0,
    task: row.quest_show,
    arr: [],
    tab: [],
    select: false,
    ...record,
  };
  if (pass.startTime > 0 && row.lasts) pass.endTime = pass.startTime + row.lasts * DAY;
  measure(pass);
  return pass;
}

/** Works out the level and the state of all rewards from the experience and what was claimed. */
export function measure(pass: PassModel): void {
  const isMainLine = familyOf(pass.id) === MAIN_LINE;
  if (isMainLine && pass.exp <= 0) pass.exp = lastStage();
  const levels = levelsOf(pass.id);
  const slots = levels.flatMap((line, place): PassSlot[] => {
    const isReached = pass.exp >= line.needed_exp && (!isMainLine || line.needed_exp > 0);
    if (isReached) reach(pass, line, levels[place + 1], isMainLine);
    const isClaimed = isMarked(pass.exchangeList, place);
    if (isClaimed) pass.index = line.level - 1;
    const slot = {
      line,
      id: pass.id,
      level: line.level,
      itemType: stateOf(isClaimed, isReached && pass.unLock),
      itemType1: stateOf(isMarked(pass.exchangeList2, place), isReached && pass.unLock2),
    };
    return line.reward_0.length > 0 ? [slot] : [];
  });
  pass.lastData = slots.pop();
  pass.arr = slots;
}

const isMarked = (claimed: readonly unknown[] | undefined, place: number): boolean =>
  claimed?.[place] !== undefined && claimed[place] !== null;

const stateOf = (isClaimed: boolean, isOpen: boolean): SlotState =>
  isClaimed ? SlotState.claimed : isOpen ? SlotState.claimable : SlotState.closed;

function reach(pass: PassModel, line: PassRewardRow, next: PassRewardRow | undefined, isMainLine: boolean): void {
  pass.nowLine = line;
  pass.nowLev = line.level;
  pass.nowExp = isMainLine ? line.needed_exp : pass.exp - line.needed_exp;
  pass.nextLine = next ?? null;
  if (!next) return;
  pass.nextLev = next.level;
  pass.maxExp = next.needed_exp - line.needed_exp;
}

/** The stage of the main line that the player has passed last. */
function lastStage(): number {
  const { mainLineData, Config } = Invoke;
  const query = { key: 'id', value: mainLineData.getThreadId(), isAllowRowNull: true } as const;
  const stage = Config.getRow('principal_chapter', query);
  if (stage && mainLineData.isAtEnd()) return stage.getValFromColName('id');
  if (!stage || stage.getRowIndex() === 0) return mainLineData.getFirstThreadId();
  return Config.getRow('principal_chapter', { ...query, addIndex: -1 })!.getValFromColName('id');
}
