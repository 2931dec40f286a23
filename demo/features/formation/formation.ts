/*
 * Reads and writes the queues that players take into battle. Saved queues sit in `atkAndDefMap`
 * under keys of the form `scene-mode`, and each route works on one such key at a time. Reading
 * adds power, tactics level and unit data to the stored queues, while for another person the whole
 * answer is built from their combat value. Before a line-up is stored, the checks at the top make
 * sure that no unit is placed twice in what the client sends, and the handler then settles
 * conflicts with queues saved earlier.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { type Check, int, listOf, optional, orNull, shape, takes, text } from '../../args';
import { FRIENDS_BATTLES, UNIT_TIRED } from '../../battle/lentUnits';
import { lineUpPower } from '../../battle/power';
import { hasAnybody, otherTeam, unitKey, usualFor } from '../../battle/teams';
import { ownQueues } from '../../colstarFights';
import { feature, table } from '../../feature';
import { sceneTeams } from '../../guildWar/teams';
import { personBy } from '../../people';
import type { Player } from '../../player';
import { SUPPORT_LEVEL } from '../fleet/carrier';
import { tacticLevel } from '../fleet/tactics';

/*
 * Line-ups: what players save, and what they see of others.
 */

const placed = (queues: readonly (SavedQueue | null)[]) =>
  queues.flatMap((queue) => queue?.heroIdAliasList.filter(Boolean) ?? []);
/**
 * Empty places are dropped before counting, so any number of nulls is fine: `['h_1', null, null]`
 * passes, while `['h_1', 'h_1']` has two keys but a set of one and fails.
 */
const standOnce = (queues: readonly (SavedQueue | null)[]): boolean => {
  const units = placed(queues);
  return new Set(units).size === units.length;
};

/**
 * Nulls are let through so that an empty place keeps its index, as in `exSkillList: [1, null]` of
 * the sample.
 */
const places = listOf(orNull(int));
/** Some writers know of units only. */
const queueForm = shape({
  heroIdAliasList: listOf(orNull(text)),
  formationId: optional(int),
  techId: optional(orNull(int)),
  tacticsType: optional(orNull(int)),
  reinforceIdList: optional(places),
  exSkillList: optional(places),
  otherExSkillList: optional(listOf(orNull(shape({ type: int, positionLevel: int, idAliasList: listOf(text) })))),
});
/**
 * The shape has to be tested first, as `standOnce` reads `heroIdAliasList` and would break on a
 * value without it.
 */
export const queue: Check<SavedQueue> = (value): value is SavedQueue => queueForm(value) && standOnce([value]);
/**
 * Checks the units again across all queues, because two queues can each be valid and still share a
 * unit: `['h_1', 'h_2']` and `['h_2', 'h_3']` hold four keys, but only three different ones.
 */
const lineUp: Check<(SavedQueue | null)[]> = (value): value is (SavedQueue | null)[] =>
  listOf(orNull(queue))(value) && standOnce(value);

const SHIP = { techMap: { 1: { useSkillMap: { 1: 111, 2: 121, 3: 131, 4: 141 } } } };

/** By scene, where others defend with more than one queue. */
const QUEUES: Record<number, number> = { 28: 2, 30: 3, 37: 3 };

/** Those that fight for them, too. */
function othersLineUp(player: Player, userId: number, scene: number) {
  // The mode of the battle plays no part for other people; only the scene decides how many queues
  // there are.
  const person = personBy(player, userId);
  if (!person || scene === BATTLE_SCENE.SHOWCASE) return { list: [] };
  const inWar = sceneTeams.get(scene)?.(player, userId) ?? [];
  // Teams of the war set the number of queues, then `QUEUES`, then one. The `||` matters, since a
  // length of 0 must fall through as well: without war teams, scene 30 gives three queues and a
  // scene that isn't listed gives one.
  const list = Array.from({ length: inWar.length || (QUEUES[scene] ?? 1) }, (_, nth) => {
    // A war team brings its own combat value; without one, each queue is built from that of the
    // person.
    const combat = inWar[nth]?.combat ?? person.combat;
    const { heroes, formationId } = otherTeam({ userId, combat }, nth);
    const heroList = heroes.map(({ data: { heroId, star, level } }, i) => {
      // The alias is made from the queue and the place, so that units of different queues don't
      // share one.
      return { heroId, idAlias: unitKey(nth, i), star, level, syncLevel: 0, skin: 0 };
    });
    return { formationId, techId: 1, tacticsType: 1, tacticsLevel: 12, combat, heroList };
  });
  return { list, shipData: SHIP, battleLineup: { skillSort: [3, 1, 4, 2] } };
}

export default feature({
  // `h_1` stands in both `23-1` and `902-1`: a unit has to be unique within one key, not across
  // them. Names of presets are keyed with an underscore instead, as `902_1`.
  sample: () => ({
    userData: {
      battleDataNameData: { '902_1': 'Alpha' },
      commonCountData: {
        atkAndDefMap: {
          '23-1': [
            { formationId: 1, heroIdAliasList: ['h_1', 'h_2', 'h_3', 'h_4', 'h_5'], exSkillList: [1, null] },
            { formationId: 2, heroIdAliasList: ['h_6', 'h_7', null, null, null] },
          ],
          '901-1': [{ formationId: 1, heroIdAliasList: ['h_3', 'h_6', 'h_7', 'h_8', null] }],
          '902-1': [{ formationId: 3, heroIdAliasList: ['h_1', 'h_2', 'h_4', 'h_5', 'h_9'] }],
        },
      },
    },
  }),

  routes: {
    'game.currencyHandler.getBattleData': takes(
      { userId: int, mode: int, scene: int, defaultMode: optional(int), defaultScene: optional(int) },
      (player, { userId, mode, scene, ...fallback }) => {
        if (userId !== player.userId) return othersLineUp(player, userId, scene);
        const all = player.data.userData.commonCountData?.atkAndDefMap ?? {};
        // Who has saved nothing for a battle fights all the same.
        const usual = scene === BATTLE_SCENE.SHOWCASE ? [] : usualFor(scene);
        // The order is the priority: the battle asked for, the client's default, then the usual
        // ones. Without defaults the second key reads `undefined-undefined`, which finds nothing,
        // because the routes that save build their keys from integers.
        const keys = [`${scene}-${mode}`, `${fallback.defaultScene}-${fallback.defaultMode}`, ...usual];
        // The first key with somebody in any of its queues wins, so a line-up that was saved empty
        // is passed over like one that was never saved. The star-map war has queues of its own and
        // skips this search.
        const saved =
          scene === BATTLE_SCENE.PVP_COLSTAR
            ? ownQueues(player)
            : (keys.map((key) => all[key]).find((queues) => queues?.some(hasAnybody)) ?? []);
        // An empty place, or a key that is not in the bag, becomes null instead of being dropped,
        // which keeps `heroList` in step with `heroIdAliasList`.
        const unitOf = (key: string | null) => {
          const unit = key && player.data.bagData.heroMap[key];
          return unit ? { ...unit, heroId: unit.id } : null;
        };
        const list = saved.map((queue) => {
          // Null queues stay in the list, since the index of a queue tells which team it is.
          if (!queue) return null;
          const tacticsLevel = tacticLevel(player, queue.tacticsType ?? 0);
          // Power is worked out anew on each read, from the keys in the queue, so it need not be
          // updated when a queue is saved.
          const combat = lineUpPower(player, queue.heroIdAliasList);
          // The stored queue is spread first, so that the computed values win over fields of the
          // same name.
          return { ...queue, tacticsLevel, combat, heroList: queue.heroIdAliasList.map(unitOf) };
        });
        return { list, shipData: player.data.userData.shipData };
      },
    ),

    /** The unit leaves the arena's defence. */
    'game.currencyHandler.unlockBattleData': takes({ idAlias: text }, (player, { idAlias }) => {
      const key = '3-2';
      const saved = player.data.userData.commonCountData?.atkAndDefMap?.[key] ?? [];
      const queues = saved.map((one) => {
        // The place is emptied, not removed, so the others don't move up: without `h_3`, `['h_2',
        // 'h_3', 'h_4']` becomes `['h_2', null, 'h_4']`.
        const list = one?.heroIdAliasList.map((unit) => (unit === idAlias ? null : unit));
        return one && list ? { ...one, heroIdAliasList: list } : one;
      });
      player.changeUser({ commonCountData: { atkAndDefMap: { [key]: queues } } });
    }),

    /** Queues that are null stay as they are, but for the units that others take from them. */
    'game.currencyHandler.setBattleData': takes(
      { mode: int, scene: int, list: lineUp },
      (player, { mode, scene, list }) => {
        const key = `${scene}-${mode}`;
        const saved = player.data.userData.commonCountData?.atkAndDefMap?.[key] ?? [];
        // Units of the new queues only; those in queues that are kept don't count as taken.
        const taken = placed(list);
        // The check on `list` can't see what was saved before, so a kept queue gives up units
        // here. With `['h_1', 'h_2']` and `['h_3']` saved, sending `[null, ['h_2']]` results in
        // `['h_1', null]` and `['h_2']`.
        const without = (kept: SavedQueue) => {
          const heroIdAliasList = kept.heroIdAliasList.map((unit) => (taken.includes(unit) ? null : unit));
          return { ...kept, heroIdAliasList };
        };
        // The result is as long as the list that was sent. A null with nothing saved at its index
        // stays null.
        const queues = list.map((queue, i) => queue ?? (saved[i] ? without(saved[i]) : null));
        player.changeUser({ commonCountData: { atkAndDefMap: { [key]: queues } } });
      },
    ),
  },

  tables: {
    system_open: table(
      ['id', 'condition', 'icon', 'text'],
      [
        // Robots support line-ups once there is a base for them.
        [170, `level=${SUPPORT_LEVEL}`, '', 'unlock_tip_level'],
        // A team with free places is asked about from the start.
        [1011, 'level=1', '', ''],
      ],
    ),
    friendHelp: table(
      ['id', 'value'],
      [
        ['crackDash', [FRIENDS_BATTLES]],
        ['fort', [FRIENDS_BATTLES]],
        ['thunderSpace', [FRIENDS_BATTLES]],
        ...[1, 2, 3, 4, 5].map((type) => [`virtual_drill_floor_type${type}`, [FRIENDS_BATTLES]] as const),
      ],
    ),
  },

  codes: {
    [UNIT_TIRED]: ['编队中的助战或试用机体出战次数已用完', 'A borrowed unit of this team may not fight here any more'],
  },

  texts: {
    embattle_battle: ['出击', 'To battle'],
    embattle_switchQueue: ['队伍顺序', 'Team order'],
    '1_embattle_13': ['此玩法不触发阵营光环', 'Race halos have no effect here'],
    '1_embattle_14': ['生命+{0}%  攻击+{1}%', 'Hull +{0}%  Attack +{1}%'],
    '3_embattle3': ['上阵机体已满', 'The team is full'],
    '3_embattle6': ['{0}/{1}{2}', '{0}/{1}{2}'],
    '3_embattle7': ['请至少上阵一台机体', 'Place at least one unit'],
    '3_embattle8': ['阵容未满足上阵条件', 'The line-up lacks units that are asked for here'],
    '3_embattleHeroSelect15': ['{0}队', 'Team {0}'],
    '3_embattleHeroSelect16': ['同名机体已上阵', 'This unit is in the line-up already'],
    '5_embattle_1': ['上阵 {0}', 'Units {0}'],
    '5_embattle_5': ['第{0}队还没有机体', 'Team {0} has no unit yet'],
    '5_embattle_7': ['第{0}队未满{1}台机体，是否继续？', 'Team {0} has fewer than {1} units. Go on?'],
    '5_embattle_8': ['去上阵', 'Add units'],
    '5_embattle_9': ['直接出击', 'Go on'],
    '5_embattle_11': ['该机体必须出战', 'This unit has to take part'],
    '5_embattle_12': ['获得该机体后可上阵', 'Collect this unit to place it'],
    '5_embattle_14': ['每队只能上阵一台助战机体', 'Only one friend’s unit can join each team'],
    '5_embattle_15': ['助战次数已用完', 'Friends’ units cannot fight here any more today'],
    '5_embattle_17': ['第{0}队不能为空', 'Team {0} must not be empty'],
    '5_embattle_19': ['只能上阵一台试用机体', 'Only one trial unit can join'],
    '5_pveTactic_32': ['该机体在第{0}队，是否调入当前队伍？', 'This unit is in team {0}. Move it to this team?'],
    '5_pvpTop56': ['{0}秒后自动出击', 'The battle begins in {0}s'],
    '5_tryHero3': ['试用机体可出战{0}次（{1}/{2}）', 'Trial units may fight {0} times ({1}/{2})'],
    '5_pveFA_10': ['结算中，暂时无法挑战', 'Results are being calculated. Try again later'],
    '5_hunt2': ['该任务已无法挑战', 'This task is over'],
    '5_pvpDuel5': ['对决阵容已保存', 'The duel line-up is saved'],
    '5_pvpQualifying40': [
      '对手排名已由{0}变为{1}，是否继续挑战？',
      'Your opponent has moved from rank {0} to {1}. Go on?',
    ],
    '5_pvpQualifying41': ['离开', 'Leave'],
    '5_pvpQualifying42': ['继续挑战', 'Fight'],
    reinforce_69: ['保存成功', 'Saved'],
    Arraying_05: ['预设阵容一', 'Preset 1'],
    Arraying_06: ['预设阵容二', 'Preset 2'],
    Arraying_07: ['预设阵容三', 'Preset 3'],
    Arraying_08: ['预设阵容四', 'Preset 4'],
    Arraying_09: ['预设阵容五', 'Preset 5'],
    Arraying_23: ['还没有保存预设阵容', 'You have saved no preset yet'],
    Arraying_24: [
      '使用“{0}”会将以下内容从其他队伍移到第{2}队：{1}',
      '“{0}” takes the following from other teams into team {2}: {1}',
    ],
    Arraying_25: ['此玩法无法使用预设阵容', 'Presets cannot be used here'],
    Arraying_26: [
      '“{0}”中的以下内容其他队伍也在使用，不会从那里调出：{1}',
      'Other teams use this of “{0}”, and keep it: {1}',
    ],
  },
});
