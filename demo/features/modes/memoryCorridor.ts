import { count, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import { climb, npcGroup } from '../../battle/monsters';
import { teamWithLent } from '../../battle/teams';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';
import { isBeginner } from '../app/account';
import { metBy } from '../battle/starConditions';
import { UNITS } from '../units/units';

/*
 * The memory corridor: three big chapters with three normal chapters each and a hidden one behind them. One unit helps
 * in each chapter.
 */

const NOT_THERE = 26_231;

const SCENE = 104;
const [COMMON, HIDDEN] = [1, 2];
const BIG = 3;
const CHAPTERS = 3;
const [LEVELS, HIDDEN_LEVELS] = [4, 3];
/** The units that help, as monsters. */
const HELPERS = 38_000;
const helpers = [23401, 21401, 20405, 23406];
const HELP = { level: 60, star: 6 };
const helperPower = (big_chapter: number): number => 20_000 * (big_chapter + 1);

const NAMES = [
  ['旧港的黎明', 'Dawn over the old port'],
  ['沉默的航线', 'The silent lane'],
  ['最后的信标', 'The last beacon'],
] as const;
const PARTS = [
  ['初遇', 'First contact'],
  ['迷航', 'Off course'],
  ['决意', 'Resolve'],
  ['隐秘档案', 'Sealed file'],
] as const;

/** What is told of each part. */
const STORIES: readonly (readonly (readonly [string, string])[])[] = [
  [
    ['港口的灯塔再次亮起。', 'The port’s lighthouse burns again.'],
    ['航标一座接一座熄灭。', 'One buoy after another goes dark.'],
    ['舰队决定留下来。', 'The fleet decides to stay.'],
    ['有人删改过航行日志。', 'Somebody has changed the ship’s log.'],
  ],
  [
    ['没有人回应呼叫。', 'Nobody answers the calls.'],
    ['星图与天空对不上。', 'The map doesn’t match the sky.'],
    ['最后的燃料留给了返航。', 'The last fuel is kept for the way home.'],
    ['那艘船从未登记。', 'That ship was never registered.'],
  ],
  [
    ['信标指向未知的深空。', 'The beacon points into the unknown.'],
    ['回声比呼叫先到。', 'The echo comes before the call.'],
    ['他们一起穿过了大门。', 'They go through the gate together.'],
    ['门的另一侧也有灯塔。', 'There is a lighthouse behind the gate, too.'],
  ],
];

const chapters = Array.from({ length: BIG }, (_, i) => i + 1).flatMap((big_chapter) =>
  PARTS.map((_, i) => {
    const chapter = i + 1;
    const type = chapter > CHAPTERS ? HIDDEN : COMMON;
    const helper = (big_chapter + i) % helpers.length;
    return {
      big_chapter,
      chapter,
      type,
      chapter_name: `memory_part${chapter}`,
      chapter_des: `memory_story${big_chapter}_${chapter}`,
      head_id: String(helpers[helper]),
      max_lev: type === HIDDEN ? HIDDEN_LEVELS : LEVELS,
      reward: [{ id: DIAMOND, num: 40 * big_chapter + 20 * type }],
      hero_id: helpers[helper],
      unlock_des: type === HIDDEN ? 'memory_lockedHidden' : 'memory_locked',
      support_hero: HELPERS + helper,
      suppoer_power: helperPower(big_chapter),
    };
  }),
);

const levels = chapters.flatMap(({ big_chapter, chapter, type, max_lev }) =>
  Array.from({ length: max_lev }, (_, i) => {
    const strength = climb(PARTS.length * (big_chapter - 1) + chapter + i / LEVELS, PARTS.length * BIG + 1, [30, 110]);
    return {
      id: 1_000 * big_chapter + 100 * chapter + i + 1,
      big_chapter,
      chapter,
      type,
      nth: i + 1,
      unit_id: npcGroup(strength, i === max_lev - 1 ? 2 : 1),
      reward: [
        { id: GOLD, num: 3_000 * (big_chapter + chapter) },
        { id: 1103, num: big_chapter },
      ],
      clearance_info: [1, 2, i % 2 ? 4 : 12],
    };
  }),
);
const levelBy = (id: number) => levels.find((level) => level.id === id) ?? refuse(NOT_THERE);

/** The story talks at the start of a chapter, once each. */
const talkOf = ({ nth, chapter, big_chapter }: (typeof levels)[number]): number =>
  big_chapter === 1 && nth === 1 && chapter < 3 ? 100 + chapter : 0;

interface Known {
  memoryId: number;
  hideMemoryId: number;
  recodeMap: Record<number, { isPass: boolean; list: number[] }>;
}
const states = new WeakMap<Player, Known>();

function stateOf(player: Player): Known {
  const passed = isBeginner(player) ? [] : levels.filter(({ id }) => id < 1_400 || (id > 2_000 && id < 2_103));
  const state = states.get(player) ?? {
    memoryId: passed.length > 0 ? 2_103 : 1_101,
    hideMemoryId: passed.length > 0 ? 1_401 : 0,
    recodeMap: Object.fromEntries(
      passed.map(({ id, clearance_info }) => [id, { isPass: true, list: clearance_info.slice(0, 2) }]),
    ),
  };
  states.set(player, state);
  return state;
}

/** Goes on to the next level of each line; hidden chapters open behind the last normal one of their part. */
function pass(player: Player, id: number, list: number[]): void {
  const state = stateOf(player);
  const { recodeMap } = state;
  recodeMap[id] = { isPass: true, list: [...new Set([...(recodeMap[id]?.list ?? []), ...list])] };
  const nextOf = (line: number) => levels.find((level) => level.type === line && !recodeMap[level.id]?.isPass);
  const [next, hidden] = [nextOf(COMMON), nextOf(HIDDEN)];
  if (next) state.memoryId = next.id;
  if (hidden && recodeMap[1_000 * hidden.big_chapter + 304]?.isPass) state.hideMemoryId = hidden.id;
}

/** The unit that the chapter lends, where the player has placed it. */
function helperOf(alias: string, bigChapter: number) {
  const heroId = alias.startsWith('sh_') && helpers[Number(alias.slice(3)) - HELPERS];
  return heroId ? { heroId, combat: helperPower(bigChapter), ...HELP } : undefined;
}

export default feature({
  routes: {
    'game.memoryCorridorHandler.getList': (player) => stateOf(player),

    'game.memoryCorridorHandler.battleStart': takes(
      { type: oneOf(COMMON, HIDDEN), id: count },
      (player, { type, id }) => {
        const { memoryId, hideMemoryId, recodeMap } = stateOf(player);
        if (id !== (type === COMMON ? memoryId : hideMemoryId) || recodeMap[id]?.isPass) refuse(NOT_THERE);
        fightBattle(player, `${SCENE}_${type}_${id}`, levelBy(id).unit_id, [
          teamWithLent(player, SCENE, (alias) => helperOf(alias, levelBy(id).big_chapter)),
        ]);
      },
    ),

    'game.memoryCorridorHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      const level = levelBy(Number(mapId.split('_')[2]));
      const completeList = metBy(report, level.clearance_info);
      if (report.winTeamId !== 1) return { bWin: false, rewards: [], completeList };
      pass(player, level.id, completeList);
      const { reward, max_lev } = chapters.find(
        ({ big_chapter, chapter }) => big_chapter === level.big_chapter && chapter === level.chapter,
      )!;
      const rewards = player.gain([...level.reward, ...(level.nth === max_lev ? reward : [])]);
      return { bWin: true, rewards, event_id: level.id, completeList, memoryData: stateOf(player) };
    }),
  },

  tables: {
    memory_big_chapter: NAMES.map((_, i) => ({
      big_chapter: i + 1,
      big_chapter_name: `memory_big${i + 1}`,
      max_chapter: CHAPTERS,
      hero_id: helpers[i],
      unlock_des: 'memory_locked',
    })),
    memory_chapter: chapters,
    memory_lev: levels.map(({ id, big_chapter, chapter, reward, clearance_info }) => {
      return { id, big_chapter, chapter, event_id: id, reward, clearance_info, lev_pic: fieldOf(SCENE, big_chapter) };
    }),
    memory_event: levels.map((level) => {
      return { event_id: level.id, unit_id: level.unit_id, talk_id: talkOf(level), after_talk_id: 0 };
    }),
    monster: helpers.map((id, i) => {
      const [, race, job] = UNITS.find(([unit]) => unit === id)!;
      return {
        bid: HELPERS + i,
        name: `hero_${id}`,
        head: String(id),
        spine: String(id),
        model_scale: 1,
        lv: HELP.level,
        star: HELP.star,
        race,
        job,
      };
    }),
  },

  codes: { [NOT_THERE]: ['无法挑战这一关', 'This level can’t be fought'] },

  texts: {
    ...Object.fromEntries(NAMES.map((name, i) => [`memory_big${i + 1}`, name] as const)),
    ...Object.fromEntries(PARTS.map((name, i) => [`memory_part${i + 1}`, name] as const)),
    ...Object.fromEntries(
      STORIES.flatMap((parts, big) => parts.map((story, i) => [`memory_story${big + 1}_${i + 1}`, story] as const)),
    ),
    memory_tips: [
      '依次通关章节，重温往事。完成一个篇章后，开启其隐藏章节。',
      'Clear the chapters one by one to relive the past. Each part that you finish opens a hidden chapter.',
    ],
    memory_4: ['已完成', 'Complete'],
    memory_locked: ['完成前一章节后开启', 'Opens after the chapter before it'],
    memory_lockedHidden: ['完成前一隐藏章节后开启', 'Opens after the hidden chapter before it'],
  },
});
