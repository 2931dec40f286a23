/*
 * Counts the stars a player's units reach, turns them into energy on request, and lets that energy
 * raise a level, three tracks and a link. reachStar writes the counts to heroStarMap,
 * receiveStarReward pays them out and clears them, and the other routes check their conditions,
 * spend, and then write the new state through change. The attribute source registered with
 * addsInFights reads that same state. Costs and gains come from small formulas that the routes and
 * the tables share, so what is shown and what is charged stay equal.
 */
import { range } from 'es-toolkit';
import { sumAttr } from '@/units/data/attributes';
import type { CloudSyncInfo } from '@/units/sync/cloud/cloudSyncData';
import { between, oneOf, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED } from '../../merge';
import type { ItemAmount, Player } from '../../player';
import { noteStar } from './units';

/*
 * Cloud sync: a level, three tracks and a link that strengthen all units, paid with the energy that new stars bring.
 */

declare module '../../player' {
  interface UserData {
    cloudSyncData: CloudSyncInfo;
  }
}

const NOT_NOW = 1503;
const [ENERGY, CORE] = [1521, 1522];
/**
 * These are caps for the routes as well as row counts for the tables, so raising one changes both
 * together.
 */
const [LEVELS, LINKS, STEPS] = [60, 30, 12];
const LINKED = ['add_hp', 'add_atk', 'add_def'] as const;
/** What the tracks raise; each step is worth 1 % more. */
const TRACKS = ['hp_max_per', 'atk_per', 'def_per'];

const stuff = materials(
  ['用于云同步。', 'For cloud sync.'],
  [
    [ENERGY, 4, 'cell_cloud', '云端能量', 'Cloud energy', 260],
    [CORE, 5, 'core_cloud', '云端核心', 'Cloud core', 12],
  ],
);

/** What the level and the links add to all units. */
const atLevel = (level: number) => ({ add_hp: 600 * level, add_atk: 55 * level, add_def: 18 * level });
/**
 * Level 0 gives zeros, which the attribute source needs while the first link level is still being
 * worked on.
 */
const linkAt = (level: number) => ({ add_hp: 400 * level, add_atk: 40 * level, add_def: 12 * level });
/**
 * Tracks count from 1, so the name sits one place lower: track 2 at step 3 gives atk_per 300,
 * which is 3 %.
 */
const trackAt = (track: number, step: number) => ({ [TRACKS[track - 1]]: 100 * step });

const levelCost = (level: number): ItemAmount => ({ id: ENERGY, num: 10 * level });
const linkCost = (level: number): ItemAmount => ({ id: ENERGY, num: 15 * level });
const stepCost = (step: number): ItemAmount[] => [
  { id: CORE, num: 2 * step },
  { id: ENERGY, num: 20 * step },
];
/**
 * Ties the tracks to the sync level: step 3 needs level 12, and the last step, 12, needs level 48.
 */
const levelOfStep = (step: number): number => step * 4;
const energyOf = (star: number): ItemAmount => ({ id: ENERGY, num: 5 * star });

const stateOf = (player: Player): CloudSyncInfo => player.data.userData.cloudSyncData;
/**
 * Callers hand over just the fields and map entries that change; clearing a whole map takes
 * EMPTIED instead of an empty object.
 */
const change = (player: Player, cloudSyncData: Partial<CloudSyncInfo>): void => player.changeUser({ cloudSyncData });

addsInFights('cloudAttr', (_unit, player) => {
  // The defaults describe a player who has not begun: level 0, no steps, and link level 1 with
  // nothing active.
  const { syncLevel = 0, syncStepMap = {}, linkLevel = 1, linkActiveMap = {} } = stateOf(player);
  // linkLevel is the level being filled, so an attribute that is not yet active still counts with
  // the level below. At link level 3 with add_hp active, hull gets 400 * 3 = 1200, while attack
  // gets 40 * 2 = 80.
  const links = LINKED.map((key) => ({ [key]: linkAt(linkActiveMap[key] ? linkLevel : linkLevel - 1)[key] }));
  const tracks = Object.entries(syncStepMap).map(([track, step]) => trackAt(Number(track), step));
  return sumAttr([atLevel(syncLevel), ...links, ...tracks]);
});

/** Stars that were taken back, which earn nothing when they come again. */
const takenBack = new WeakMap<Player, string[]>();

/** A unit has lost its stars down to one. */
export function loseStars(player: Player, heroId: number, from: number, to: number): void {
  // The end of range is exclusive, hence the + 1 on both sides: falling from 4 to 1 notes stars 2,
  // 3 and 4.
  const lost = range(to + 1, from + 1).map((star) => `${heroId}_${star}`);
  takenBack.set(player, [...(takenBack.get(player) ?? []), ...lost]);
}

/** A unit has got a star: the first of its kind counts for its record, and each one earns energy. */
export function reachStar(player: Player, heroId: number, star: number): void {
  // Comes before the check for stars taken back, so a star that returns is still noted even though
  // it earns nothing.
  noteStar(player, heroId, star);
  const key = `${heroId}_${star}`;
  const lost = takenBack.get(player) ?? [];
  if (lost.includes(key)) {
    // Removes one entry, not all equal ones: two units of a kind that lost the same star leave two
    // entries, and each cancels one return.
    takenBack.set(player, lost.toSpliced(lost.indexOf(key), 1));
    return;
  }
  // Units of the same kind share a key, so num tells how often this star is still to be paid.
  const num = (stateOf(player).heroStarMap[key]?.num ?? 0) + 1;
  change(player, { heroStarMap: { [key]: { heroId, star, num } } });
}

export default feature({
  // The link starts at 1 because this field names the level in progress, not the last one
  // completed.
  begin: () => ({ userData: { cloudSyncData: { linkLevel: 1 } } }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      cloudSyncData: {
        syncLevel: 9,
        syncStepMap: { 1: 2, 2: 1 },
        linkLevel: 3,
        linkActiveMap: { add_hp: 1 },
        heroStarMap: { '23401_9': { heroId: 23401, star: 9, num: 1 }, '20405_8': { heroId: 20405, star: 8, num: 2 } },
      },
    },
  }),

  routes: {
    'game.cloudSyncHandler.receiveStarReward'(player) {
      const earned = Object.values(stateOf(player).heroStarMap);
      if (earned.length === 0) refuse(NOT_NOW);
      // Star 9 reached once and star 8 reached twice give 5 * 9 + 5 * 8 * 2 = 125 energy.
      const num = earned.reduce((sum, { star, num: units }) => sum + energyOf(star).num * units, 0);
      // Without clearing the counts, the next request would pay the same stars again.
      change(player, { heroStarMap: EMPTIED });
      return { rewardArr: player.gain([{ id: ENERGY, num }]) };
    },

    'game.cloudSyncHandler.levelUp'(player) {
      const level = stateOf(player).syncLevel + 1;
      if (level > LEVELS) refuse(NOT_NOW);
      player.spend([levelCost(level)]);
      change(player, { syncLevel: level });
    },

    'game.cloudSyncHandler.stepUp': takes({ type: between(1, TRACKS.length) }, (player, { type }) => {
      const { syncStepMap, syncLevel } = stateOf(player);
      const step = (syncStepMap[type] ?? 0) + 1;
      // A track at step 2 with sync level 9 is refused, as step 3 needs 12; one at step 1 may go
      // on, as step 2 needs 8.
      if (step > STEPS || syncLevel < levelOfStep(step)) refuse(NOT_NOW);
      player.spend(stepCost(step));
      change(player, { syncStepMap: { [type]: step } });
    }),

    'game.cloudSyncHandler.linkActive': takes({ attrKey: oneOf(...LINKED) }, (player, { attrKey }) => {
      const { linkLevel, linkActiveMap } = stateOf(player);
      // After the last link is filled the level stands at 31, which ends activation while the
      // fights still count 30 for each attribute.
      if (linkLevel > LINKS || linkActiveMap[attrKey]) refuse(NOT_NOW);
      player.spend([linkCost(linkLevel)]);
      // The map was read before this activation, so the attribute being paid for has to be counted
      // in by hand. The third one raises the level and empties the map for the next round.
      const isFull = LINKED.every((key) => key === attrKey || linkActiveMap[key]);
      change(
        player,
        isFull ? { linkLevel: linkLevel + 1, linkActiveMap: EMPTIED } : { linkActiveMap: { [attrKey]: 1 } },
      );
    }),
  },

  tables: {
    ...stuff.tables,
    sync_lev: Array.from({ length: LEVELS }, (_, i) => ({
      lev: i + 1,
      ...atLevel(i + 1),
      need: [{ ...levelCost(i + 1) }],
    })),
    sync_link: Array.from({ length: LINKS }, (_, i) => ({
      lev: i + 1,
      ...linkAt(i + 1),
      need: [{ ...linkCost(i + 1) }],
    })),
    sync_steps: TRACKS.flatMap((_, track) =>
      Array.from({ length: STEPS }, (_, i) => ({
        id: track * 100 + i + 1,
        type: track + 1,
        steps_lev: i + 1,
        hall_lev: levelOfStep(i + 1),
        need: stepCost(i + 1),
        attr: trackAt(track + 1, i + 1),
      })),
    ),
    sync_exp: Array.from({ length: 16 }, (_, i) => ({ star: i + 1, item: [{ ...energyOf(i + 1) }] })),
    system_open: [{ id: 102, condition: 'level=20', icon: '', text: 'unlock_tip_level' }],
  },

  codes: { [NOT_NOW]: ['当前无法进行该操作', 'This is not possible now'] },

  texts: {
    ...stuff.texts,
    '13_sync_2': ['Lv.{0}', 'Lv.{0}'],
    '10_pveBattle_10008': ['道具不足', 'Not enough items'],
    sync_4: ['还需{0}级解锁', 'Levels until it opens: {0}'],
    sync_5: ['还需{0}级进阶', 'Levels to the next step: {0}'],
    sync_15: ['激活', 'Activate'],
    sync_33: ['云端链接等级', 'Cloud link level'],
  },
});
