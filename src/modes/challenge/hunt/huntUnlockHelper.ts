import { difference, minBy, range, shuffle } from 'es-toolkit';
import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Vec2 } from '@/engine';
import type { FogPoint } from '@/ui/effects/SpriteFog';
import { huntData, huntNumber } from './huntData';
import { huntRules } from './huntRules';

/** Where everything lies on a map, by numbers of cells; the cells of a line follow each other. */
export interface HuntLayout {
  createTime: number;
  /** In the order in which events get them. */
  eventPosList: readonly number[];
  finalEventPos: number;
  logicVersion: number;
}

export const HUNT_MAP = { width: 2048, height: 720 } as const;

const columnCount = 16;
const rowCount = 4;
/** How many events lie in one column, as long as there is room elsewhere. */
const columnLimit = 2;
/** Layouts of another version are made anew. */
const logicVersion = 1;

const HOLE = { radius: 152, feather: 40 } as const;

/** The cells of these columns and lines, the last ones included. */
const cells = (left: number, right: number, low: number, high: number): number[] =>
  range(low, high + 1).flatMap((row) => range(left, right + 1).map((column) => row * columnCount + column));

const pointOf = (cell: number): Vec2 => ({
  x: ((cell % columnCount) * HUNT_MAP.width) / columnCount,
  y: (Math.floor(cell / columnCount) * HUNT_MAP.height) / rowCount,
});

const distance = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);

/**
 * Places the events of the maps, anew in each period, and uncovers them step by step: first some of them, and then
 * those around each that is done. Points count from the lower left corner of the map.
 */
export class huntUnlockHelper {
  static randomPositonList(): HuntLayout {
    const [column, row] = [Math.floor(columnCount / 4), Math.floor(rowCount / 4)];
    const finalEventPos = shuffle(cells(column, columnCount - column, row, rowCount - row))[0];
    const others = shuffle(cells(1, columnCount - 1, 1, rowCount - 1)).filter((cell) => cell !== finalEventPos);
    // First the cells that leave room between them. Nothing lies in the first column, so lines don't touch.
    const kept: number[] = [];
    for (const cell of others) {
      const inColumn = kept.filter((other) => other % columnCount === cell % columnCount).length;
      if (inColumn < columnLimit && !kept.includes(cell - 1) && !kept.includes(cell + 1)) kept.push(cell);
    }
    const eventPosList = [...kept, ...difference(others, kept)];
    return { createTime: Invoke.userData.getServerTime(), eventPosList, finalEventPos, logicVersion };
  }

  /** Has `huntData` know where everything lies on the map. */
  static getLocalPosition(mapIndex: number): void {
    const map = huntData.getMap(mapIndex);
    if (!map) return;
    const { eventPosList, finalEventPos } = storedLayout(mapIndex) ?? newLayout(mapIndex);
    const events = Object.entries(map.eventMap).filter(([, { eventId }]) => eventId !== map.finalEventId);
    const placed = events.slice(0, eventPosList.length).map(([id], i) => [id, pointOf(eventPosList[i])] as const);
    huntData.huntEventPosition[mapIndex] = {
      eventMap: Object.fromEntries(placed),
      finalEvent: pointOf(finalEventPos),
    };
  }

  static clearLocalPosition(mapIndex: number): void {
    StorageEx.set(keyOf(mapIndex), {});
  }

  static getEventPosition(mapIndex: number, eventIncId: number, isFinal: boolean): Vec2 {
    const { eventMap, finalEvent } = huntData.huntEventPosition[mapIndex] ?? { eventMap: {} };
    return (isFinal ? finalEvent : eventMap[eventIncId]) ?? { x: 0, y: 0 };
  }

  /** In the order in which they were uncovered. */
  static getUnlockEvent(mapIndex: number): number[] {
    const places = huntData.huntEventPosition[mapIndex]?.eventMap ?? {};
    const events = huntData.getMap(mapIndex)?.eventMap ?? {};
    const [first, ...locked] = Object.keys(places);
    if (!first) return [];
    const unlocked = [first];
    const unlockAround = (center: string, count: number): void => {
      const at = places[center];
      for (let i = 0; i < count; i++) {
        const others = locked.filter((id) => distance(places[id], at) > 0);
        const next = minBy(others, (id) => distance(places[id], at));
        if (!next) return;
        locked.splice(locked.indexOf(next), 1);
        unlocked.push(next);
      }
    };
    unlockAround(first, huntNumber('first_in_event_num'));
    const done = Object.keys(places).filter((id) => events[id]?.bFinished);
    done.sort((a, b) => events[a].finishTime - events[b].finishTime);
    for (const id of done) unlockAround(id, huntNumber('after_in_event_num'));
    return unlocked.map(Number);
  }

  /** The holes in the fog. */
  static getOpenAreaPoints(mapIndex: number, eventIncIds: readonly number[], withFinal: boolean): FogPoint[] {
    const points = eventIncIds.map((id) => huntUnlockHelper.getEventPosition(mapIndex, id, false));
    if (withFinal) points.push(huntUnlockHelper.getEventPosition(mapIndex, 0, true));
    return points.map((point) => ({ ...point, ...HOLE }));
  }
}

const keyOf = (mapIndex: number): string =>
  `${StorageName.HUNTMAPPOSITIONS}${Invoke.userData.getUserInfo().userId}_${mapIndex}`;

function newLayout(mapIndex: number): HuntLayout {
  const layout = huntUnlockHelper.randomPositonList();
  StorageEx.set(keyOf(mapIndex), layout);
  return layout;
}

/** Nothing if it is from another period, or can't be used. */
function storedLayout(mapIndex: number): HuntLayout | undefined {
  const stored = StorageEx.getObject<Partial<HuntLayout>>(keyOf(mapIndex));
  const { createTime = 0, eventPosList } = stored ?? {};
  const { startTime, endTime } = huntRules.getTimeInfo();
  const isCurrent = stored?.logicVersion === logicVersion && createTime >= startTime && createTime <= endTime;
  return isCurrent && Array.isArray(eventPosList) ? (stored as HuntLayout) : undefined;
}
