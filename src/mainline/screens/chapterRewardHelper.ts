/*
 * Works out which stage rewards are claimed, claimable or still ahead, and serves the answer to
 * buttons, lists and the reminder. stateOf judges a single reward from the player's main line
 * data, nextReward picks the first unclaimed one in table order, and most of the class builds on
 * these two. No result is stored here, so callers have to ask again after progress. Loading the
 * module also registers the reminder.
 */
import { sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { openScreen } from '@/ui/screens/openScreen';
import { placeOf, placeOfPlayer } from '../core/stageEvents';

declare module '@/core/tables' {
  interface Tables {
    /** Rewards for passing stages of the main line, by the stage. */
    principal_chapter_reward: ChapterReward;
  }
}

export enum RewardType {
  heroWay = 1,
  common,
}

export interface ChapterReward {
  id: number;
  type: RewardType;
  reward: readonly ItemAmount[];
}

/** In the order of lists. */
export enum RewardState {
  claimable,
  ahead,
  claimed,
}

export interface RewardEntry {
  info: ChapterReward;
  sortIndex: RewardState;
}

const FOLDER = 'battleAuto/prefabs/chapterReward/';
const WAY_LENGTH = 4;

/**
 * Falls back to 0 when no stage is known, so that any positive id counts as ahead.
 */
const stageOfPlayer = (): number => Invoke.mainLineData.getThreadId() ?? 0;

const heroWay = (rows: readonly JsonTableRow<RowOf<'principal_chapter_reward'>>[]): number[] =>
  rows
    .filter((row) => row.getValFromColName('type') === RewardType.heroWay)
    .slice(0, WAY_LENGTH)
    .map((row) => row.getValFromColName('id'));

/** The rewards of the main line's stages. */
export class chapterRewardHelper {
  /** Null when all are claimed. */
  static getNextRewardId(): number | null {
    return nextReward()?.id ?? null;
  }

  static getRewardType(): RewardType | null {
    return nextReward()?.type ?? null;
  }

  /**
   * The next unclaimed reward decides which screen opens. When all are claimed the type is null,
   * and the common list opens.
   */
  static showRewardView(): void {
    if (chapterRewardHelper.getRewardType() === RewardType.heroWay) chapterRewardHelper.showHeroWay();
    else openScreen(`${FOLDER}chapterCommonRewardPrefab`, 'Canvas');
  }

  static showHeroWay(): void {
    openScreen(`${FOLDER}chapterFirstRewardPrefab`, 'Canvas');
  }

  /** What a button to the rewards shows: the next one, and how many stages lie before it, its own among them. */
  static getShowInfo(): { canGet: boolean; reward: ItemAmount | undefined; shortLev: number } | null {
    const next = nextReward();
    if (!next) return null;
    const canGet = stateOf(next.id) === RewardState.claimable;
    // Counted in table rows because ids leave gaps between chapters. The reward's own stage has to
    // be passed too, hence the + 1: with the player on row 10 and the reward on row 12, 12 - 10 +
    // 1 = 3.
    const shortLev = canGet ? 0 : rowOfStage(next.id) - rowOfStage(stageOfPlayer()) + 1;
    return { canGet, reward: next.reward[0], shortLev };
  }

  static getRewardList(type: RewardType): RewardEntry[] {
    const rows = Invoke.Config.get('principal_chapter_reward')?.getRowsFromColName('type', type) ?? [];
    const entries = rows.map((row): RewardEntry => {
      const info = row.getInfo();
      return { info, sortIndex: stateOf(info.id) };
    });
    // Common rewards go by state first, so claimable ones lead and claimed ones sink to the end,
    // with the id breaking ties. The hero's way gets the same key 0 throughout and so stays in
    // order of id.
    return sortBy(entries, [({ sortIndex }) => (type === RewardType.common ? sortIndex : 0), ({ info }) => info.id]);
  }

  /** The stage that the hero's way leads to and its place on the way from 1 to 4; both 0 behind the last. */
  static getHeroWayInfo(): { state: number; id: number } {
    const way = Invoke.Config.get('principal_chapter_reward')?.derive(heroWay) ?? [];
    // For a way of 10, 20, 30, 40 and a player on 20, the index is 2, which gives state 3 and id
    // 30. Past 40 it is -1, so the state becomes 0 and the id falls back to 0.
    const next = way.findIndex((id) => id > stageOfPlayer());
    return { state: next + 1, id: way[next] ?? 0 };
  }

  static getChapterRewardRed(): number {
    return chapterRewardHelper.getShowInfo()?.canGet ? 1 : 0;
  }

  /** The server gives all rewards of the type that the player has earned. */
  static receiveChapterReward(
    type: RewardType,
    callback: (reply: RouteResponse<{ rewards?: ItemAmount[] }>) => void,
  ): void {
    const route = 'game.threadHandler.receiveChapterReward';
    Invoke.Net.request<{ rewards?: ItemAmount[] }>(route, { type }, (reply) => {
      // The callback hears of success alone; any other code ends here without a word to the
      // caller.
      if (reply.code === 200) callback(reply);
    });
  }

  static registerReminder(): void {
    // The method can be passed without its class because it calls the helper by name and not
    // through this.
    ReminderProxy.registerCommand(Red.ChapterReward, chapterRewardHelper.getChapterRewardRed);
    EventManager.Event.on(EventKeyEnum.notify_updateThreadProgress, () => ReminderProxy.changeValue(Red.ChapterReward));
  }
}

function nextReward(): ChapterReward | undefined {
  let next: ChapterReward | undefined;
  Invoke.Config.forEachTable('principal_chapter_reward', (row) => {
    // The first unclaimed row turns the callback's result to false, which ends the walk, so the
    // order of the table decides what comes next.
    if (stateOf(row.getValFromColName('id')) !== RewardState.claimed) next = row.getInfo();
    return next === undefined;
  });
  return next;
}

function stateOf(id: number): RewardState {
  const { chapterRewardMap = {} } = Invoke.mainLineData.getMainLineInfo();
  // The key alone marks a claim, whatever value it holds. This comes first because the stage of a
  // claimed reward lies behind the player as well.
  if (id in chapterRewardMap) return RewardState.claimed;
  // Standing on the stage is not enough: it must lie behind the player.
  return placeOfPlayer() > placeOf(id) ? RewardState.claimable : RewardState.ahead;
}

const rowOfStage = (id: number): number =>
  Invoke.Config.getRow('principal_chapter', { key: 'id', value: id, isAllowRowNull: true })?.getRowIndex() ?? 0;

/** What texts name the reward's stage by. */
export function stageNumbers(id: number): [chapter: number, lev: number] {
  return Invoke.mainLineData.GetChapterLev(id) ?? [0, 0];
}

chapterRewardHelper.registerReminder();
