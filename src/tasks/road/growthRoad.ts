import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { Sprite } from '@/engine';
import '../taskData';

declare module '@/core/tables' {
  interface Tables {
    /** The levels of the growth road in their order; a level's id is that of its task. */
    zevro_road: { id: number; lev: number; desc: string; more_desc?: string };
  }
}

/** The road's id in `system_open`: from then on the map of the campaign leads there. */
export const ROAD_FEATURE = 81;

export type RoadLevel = RowOf<'zevro_road'>;

const IMAGES = 'mainScene/img/zevroRoad/';
const WOMAN = '1';

export const roadLevels = (): RoadLevel[] => Invoke.Config.getRowInfos('zevro_road');

/** The first level whose reward is still to come, or the last of all. */
export function currentLevel(): RoadLevel | undefined {
  const levels = roadLevels();
  return levels.find(({ id }) => !Invoke.taskData.isReceiveByTaskId(id)) ?? levels.at(-1);
}

export const isRoadDone = (): boolean => roadLevels().every(({ id }) => Invoke.taskData.isReceiveByTaskId(id));

/** A level's tasks: what can be claimed first, what was claimed last. */
export function levelTasks({ id }: RoadLevel): number[] {
  const { taskData } = Invoke;
  const rank = (task: number): number =>
    taskData.isEnableReceiveByTaskId(task) ? 0 : taskData.isReceiveByTaskId(task) ? 2 : 1;
  const tasks = Invoke.Config.getRowAttr('task', 'id', id, 'quest_unlock_num') || [];
  return tasks.toSorted((a, b) => rank(a) - rank(b) || a - b);
}

export const levelRewards = ({ id }: RoadLevel): readonly ItemAmount[] =>
  Invoke.Config.getRowAttr('task', 'id', id, 'reward') || [];

/** Ships and people take turns; the first ship is another one. */
const hasPerson = (lev: number): boolean => lev % 2 === 0;
const person = (): string => (Invoke.userData.getUserInfo().gender === WOMAN ? 'women' : 'men');
const ship = (lev: number): string => (lev === 1 ? 'ship1' : 'ship');

/** The large picture of what the level leads to. */
export function showLevelPicture(sprite: Sprite, lev: number): void {
  Invoke.Loader.loadSpriteFrame(`${IMAGES}reward_${hasPerson(lev) ? person() : ship(lev)}`, sprite);
}

/** The picture of the level in the bar, in its frame. */
export function showLevelIcon(icon: Sprite, frame: Sprite, lev: number, isOpen: boolean): void {
  const name = `${hasPerson(lev) ? person() : ship(lev)}_lock`;
  Invoke.Loader.loadSpriteFrame(`${IMAGES}${name}${isOpen ? '' : '_no'}`, icon);
  Invoke.Loader.loadSpriteFrame(`${IMAGES}${isOpen ? 'kuang_lock' : 'kunag_unlock'}`, frame);
}
