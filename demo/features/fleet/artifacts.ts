/*
 * Defines a set of collectable artifacts whose star and level turn into attributes for units in
 * fights. One table of artifacts and a few formulas on quality, star and level feed the bonus in
 * fights, the costs charged by the routes and the tables given to the client, so changing a
 * formula moves them together. The routes unlock an artifact, then raise its level or star in the
 * player's artifactMap; the fight callback reads that map, along with counters in the user data,
 * one of which is kept here by listening for fights.
 */
import { keyBy, mapValues, sum } from 'es-toolkit';
import type { ArtifactRecord } from '@/fleet/artifacts/revStudyData';
import { mergeAttr, raise, sumAttr } from '@/units/data/attributes';
import { int, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { Deed, whenTold } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { wayTo } from '../../sources';

/*
 * Artifacts of the revolution studies, which strengthen all units.
 */

declare module '../../player' {
  interface BagData {
    artifactMap: Record<string, ArtifactRecord>;
  }
  interface UserData {
    /**
     * Optional, so both readers fall back to 0 until a first fight has been told.
     */
    everydayBattleData?: { totalBattleCount: number };
  }
}

const NOT_POSSIBLE = 14_201;
/**
 * Ties the artifacts' obtain entry to the row of the jump table, so both must use the same number.
 */
const TO_STUDIES = 142;
const [SHARD, CORE] = [8601, 8602];
const MAX_STAR = 5;
const STARS = [1, 2, 3, 4, 5];
/** Each star lets an artifact rise so much further. */
const PER_STAR = 20;
/**
 * Level 0 is included, which is why the length has 1 added: 20 * 5 + 1 gives the levels 0 to 100.
 */
const LEVELS = Array.from({ length: PER_STAR * MAX_STAR + 1 }, (_, level) => level);

const stuff = materials(
  ['用于变革研究。', 'For the revolution studies.'],
  [
    [SHARD, 4, 'crystal_artifact', '遗迹碎片', 'Ruin shards', 620],
    [CORE, 5, 'core_artifact', '研究核心', 'Study core', 34],
  ],
);

/**
 * Kind 0 means no counted bonus: the star table then gets the plain text and no attr. Its divisor
 * is still 1, since 0 / 0 would give NaN in fights. A quality outside 3 to 5 would also need the
 * level table extended, as that lists just these three.
 */
const ARTIFACTS = [
  // id, quality, what its special bonus counts and for how much, names
  [8611, 5, 4, 10, '黎明之钟', 'Bell of dawn'],
  [8612, 5, 9, 5, '誓约之剑', 'Sword of oaths'],
  [8613, 4, 7, 10, '远征罗盘', 'Explorer’s compass'],
  [8614, 4, 8, 10, '灵感棱镜', 'Prism of insight'],
  [8615, 4, 0, 1, '静默之环', 'Silent ring'],
  [8616, 3, 11, 10, '斗士徽记', 'Fighter’s sign'],
  [8617, 3, 0, 1, '旧日齿轮', 'Gear of old'],
  [8618, 3, 13, 20, '航海日志', 'Logbook'],
] as const;
/**
 * The keys are the kinds used in the artifact rows and in countOf. The numbers in the words repeat
 * the fourth column of those rows, so change both together.
 */
const COUNTED: Record<number, readonly [string, string]> = {
  4: ['每登录10天', 'every 10 days in the game'],
  7: ['每完成10次空间站派遣', 'every 10 errands of the station'],
  8: ['每完成10次研究', 'every 10 experiments'],
  9: ['每借出或借用5次机体', 'every 5 units lent or borrowed'],
  11: ['每在巅峰竞技场获胜10场', 'every 10 wins in the Summit arena'],
  13: ['每进行20场战斗', 'every 20 battles'],
};
/**
 * The cast widens the key from the literal ids to number, so that ids from requests and records
 * can be looked up.
 */
const rowOf = new Map(ARTIFACTS.map((artifact) => [artifact[0] as number, artifact]));
/** Neighbours of one quality have a bond. */
const partnersOf = (quality: number): number[] =>
  quality > 3 ? ARTIFACTS.flatMap(([id, other]) => (other === quality ? [id] : [])) : [];

// ---- What artifacts add to all units

const ofStar = (quality: number, star: number): Record<string, number>[] => [
  { atk: 40 * quality * star },
  { hp_max: 300 * quality * star },
];
const ofLevel = (quality: number, level: number) => ({ atk: 2 * quality * level });
/**
 * Must stay ascending, because the fight bonus takes the last entry that is met as the highest.
 */
const BOND_STARS = [1, 3];
/** By how much a bond raises the attack of its artifacts' stars. */
const ofBond = (star: number): number => 200 * star;
/** From these levels on the stars count for more. */
const STEPS = [10, 30, 50, 80];
/**
 * Takes the number of steps reached, not the level, and answers in ten-thousandths: level 42 has
 * passed 10 and 30, so 2 steps give 1000, or 10%.
 */
const ofSteps = (steps: number): number => 500 * steps;
/** For each step of what the special bonus counts. */
const ofCount = (star: number) => ({ def: 10 * star });
const mostCounts = (star: number): number => 5 * star;
/** What a star's special bonus gains, by what it counts. */
const bonusTexts = (kind: string, [cn, en]: readonly [string, string]): [string, readonly [string, string]][] =>
  STARS.map((star) => {
    const [{ def }, most] = [ofCount(star), mostCounts(star)];
    // The key must match the one built for desc in the star table, or the client's row points to a
    // text that doesn't exist.
    return [
      `artifact_count${kind}_${star}`,
      [`${cn}：防御+${def}，最多${most}次`, `Armour +${def} for ${en}, up to ${most} times`],
    ];
  });

/** What the special bonuses of relics and artifacts count, by their kind, as far as this server does. */
export function countOf({ data: { userData } }: Player, kind: number): number {
  const { dispatchData, experimentData, loginDayCount, userArenaData, friendHelpData, everydayBattleData } = userData;
  // The default covers a map that is still undefined, which then counts as 0.
  const total = (counts: Readonly<Record<string, number>> = {}) => sum(Object.values(counts));
  const counts: Record<number, number | undefined> = {
    4: Number(loginDayCount),
    7: total(dispatchData.totalQualityClearMap),
    8: total(experimentData.typeCountMap),
    9: (friendHelpData.rentCount ?? 0) + (friendHelpData.borrowCount ?? 0),
    11: userArenaData.totalWinCount,
    13: everydayBattleData?.totalBattleCount,
  };
  // Kinds without an entry, 0 among them, and counters not yet set count as 0, so such a bonus
  // adds nothing.
  return counts[kind] ?? 0;
}

whenTold(Deed.fight, (player, times) => {
  const { totalBattleCount = 0 } = player.data.userData.everydayBattleData ?? {};
  player.changeUser({ everydayBattleData: { totalBattleCount: totalBattleCount + times } });
});

// The unit is ignored: what is added depends on the player's artifacts alone.
addsInFights('pilotAttr', (_unit, player) => {
  const owned = player.data.bagData.artifactMap ?? {};
  const bonuses = Object.values(owned).flatMap(({ id, star = 1, level = 0 }) => {
    // Relies on the map holding only ids from ARTIFACTS; an unknown one would fail at this
    // destructuring.
    const [, quality, kind, each] = rowOf.get(id)!;
    // The artifact itself is among its partners, and one not owned counts as 0 stars, which rules
    // out the bond.
    const partners = partnersOf(quality).map((partner) => owned[keyOf(partner)]?.star ?? 0);
    // Gives 3, 1 or undefined: partners with 3 and 2 stars reach the bond of 1. For quality 3 the
    // list is empty, so every() holds and this gives 3; the check of quality below keeps that from
    // counting.
    const bond = BOND_STARS.findLast((needed) => partners.every((one) => one >= needed));
    const rate = ofSteps(STEPS.filter((from) => from <= level).length);
    // Steps raise both attack and health, the bond just attack. At quality 5, 3 stars and level 42
    // the base is 600 attack and 4500 health with a share of 0.1; a bond of 3 would make it 0.16
    // for attack.
    const stars = mapValues(sumAttr(ofStar(quality, star)), (value, key) =>
      raise(value, (rate + (key === 'atk' && bond && quality > 3 ? ofBond(bond) : 0)) / 10_000),
    );
    // Only full portions count, up to the star's limit: 47 login days at 10 each give 4, and 3
    // stars allow at most 15.
    const counted = Math.min(Math.floor(countOf(player, kind) / each), mostCounts(star));
    // The attributes from levels stay outside the raise, so steps and bonds strengthen those of
    // stars alone.
    return [stars, ofLevel(quality, level), mergeAttr({}, ofCount(star), counted)];
  });
  return sumAttr(bonuses);
});

/**
 * Subtracting 2 makes the lowest quality, 3, pay the single price: 60 shards, against 180 for
 * quality 5.
 */
const unlockCost = (quality: number): ItemAmount[] => [{ id: SHARD, num: 60 * (quality - 2) }];
/**
 * Takes the star held now, not the one aimed at: going from 3 to 4 at quality 5 costs 360 shards
 * and 12 cores.
 */
const starCost = (quality: number, star: number): ItemAmount[] => [
  { id: SHARD, num: 40 * star * (quality - 2) },
  { id: CORE, num: 4 * star },
];
/**
 * Also priced by the present level, whatever the quality: the first rise costs 4 shards, the one
 * from 42 to 43 costs 46.
 */
const levelCost = (level: number): ItemAmount[] => [{ id: SHARD, num: 4 + level }];

/**
 * The key in artifactMap and the record's idAlias must both come from here, since the routes look
 * artifacts up by the alias they are sent.
 */
const keyOf = (id: number): string => `af_${id}`;
const record = (id: number, star = 1, level = 0): ArtifactRecord => ({
  id,
  num: 1,
  idAlias: keyOf(id),
  heroIdAlias: '',
  level,
  star,
});
const artifactOf = ({ data }: Player, key: string): ArtifactRecord =>
  data.bagData.artifactMap[key] ?? refuse(NOT_POSSIBLE);

export default feature({
  // Levels here keep within 20 per star, as the routes would enforce; the fighter's sign stands at
  // the very top with 5 stars and level 100.
  sample: () => ({
    bagData: {
      ...stuff.bag,
      artifactMap: keyBy(
        [record(8611, 3, 42), record(8613, 2, 18), record(8614, 2, 6), record(8616, 5, 100)],
        ({ idAlias }) => idAlias,
      ),
    },
  }),

  /** Others become what it takes to get them. */
  single(id) {
    const artifact = rowOf.get(id);
    // An id that is no artifact gives undefined. Only the first cost is taken as the replacement,
    // so a second item added to unlockCost would be dropped here.
    return artifact && { map: 'artifactMap', record: record(id), instead: unlockCost(artifact[1])[0] };
  },

  routes: {
    'game.artifactHandler.artifactUnlock': takes({ artifactId: int }, (player, { artifactId }) => {
      const artifact = rowOf.get(artifactId);
      // An owned artifact is refused before anything is spent, as a second one would merely turn
      // back into its price.
      if (!artifact || player.data.bagData.artifactMap[keyOf(artifactId)]) return refuse(NOT_POSSIBLE);
      player.spend(unlockCost(artifact[1]));
      player.gain([{ id: artifactId, num: 1 }]);
    }),

    'game.artifactHandler.upgradeLevel': takes({ artifactIdAlias: text }, (player, { artifactIdAlias }) => {
      const { level, star } = artifactOf(player, artifactIdAlias);
      // With 2 stars the step from 39 to 40 passes and the next is refused until a star is added.
      // Nothing is returned here, so the code counts on refuse not coming back; otherwise the
      // shards would still be spent.
      if (level >= star * PER_STAR) refuse(NOT_POSSIBLE);
      player.spend(levelCost(level));
      player.changeBag({ artifactMap: { [artifactIdAlias]: { level: level + 1 } } });
    }),

    'game.artifactHandler.upgradeStar': takes({ artifactIdAlias: text }, (player, { artifactIdAlias }) => {
      const { id, star } = artifactOf(player, artifactIdAlias);
      if (star >= MAX_STAR) refuse(NOT_POSSIBLE);
      player.spend(starCost(rowOf.get(id)![1], star));
      // Just the star is handed over, so changeBag has to merge it into the record. The level
      // stays, and its limit rises by 20.
      player.changeBag({ artifactMap: { [artifactIdAlias]: { star: star + 1 } } });
    }),
  },

  tables: {
    item: [
      ...stuff.tables.item,
      ...ARTIFACTS.map(([id, quality]) => ({
        id,
        name: `artifact_${id}`,
        text: 'artifact_text',
        img: `artifact_${id}`,
        itemType: 9,
        color: quality,
        useType: 0,
        bagType: 0,
        maxLimit: 0,
        sales: [],
        obtain: [TO_STUDIES],
      })),
    ],
    jump: [wayTo(TO_STUDIES, 'revStudyPrefab/revStudyPrefab', 'station', 'revStudy_title', 222)],
    artifact_research: ARTIFACTS.map(([id, quality]) => ({
      id,
      name: `artifact_${id}`,
      quality,
      show: 1,
      max_star: MAX_STAR,
      skill: 0,
      sound: '0',
      sound_ex: '0',
      step_type: 1,
      lev_type: quality,
      fetterid: quality,
      fetter_pilot_id: partnersOf(quality),
      unlock_cost: unlockCost(quality),
    })),
    artifact_research_star: ARTIFACTS.flatMap(([id, quality, effect_type, param2]) =>
      STARS.map(
        (star): Row => ({
          id,
          star,
          star_cost: star < MAX_STAR ? starCost(quality, star) : [],
          pram: ofStar(quality, star),
          desc: effect_type ? `artifact_count${effect_type}_${star}` : 'artifact_plain',
          effect_type,
          param1: 1,
          param2,
          attr: effect_type ? [ofCount(star)] : [],
          max_num: mostCounts(star),
        }),
      ),
    ),
    artifact_research_max_lev: STARS.map((star) => ({ star, lev: star * PER_STAR })),
    artifact_research_lev: [3, 4, 5].flatMap((type) =>
      LEVELS.map((lev): Row => ({ type, lev, cost: levelCost(lev), base_attr: [ofLevel(type, lev)] })),
    ),
    artifact_research_lev_step: STEPS.map((lev, i) => ({ id: 1, lev, percent: ofSteps(i + 1) })),
    artifact_research_fetter: [4, 5].flatMap((id) =>
      BOND_STARS.map((star) => ({ id, star, attr_up: `atk,${ofBond(star)}`, desc: `artifact_bond${star}` })),
    ),
  },

  codes: { [NOT_POSSIBLE]: ['该研究暂时无法进行', 'This study isn’t possible now'] },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(ARTIFACTS.map(([id, , , , cn, en]) => [`artifact_${id}`, [cn, en]])),
    ...Object.fromEntries(Object.entries(COUNTED).flatMap(([kind, words]) => bonusTexts(kind, words))),
    artifact_plain: ['蕴含着古老的力量。', 'It holds the power of another age.'],
    artifact_text: ['变革研究中修复的造物。', 'An artefact restored in the revolution studies.'],
    artifact_bond1: [
      '羁绊造物全部达到1星：其星级攻击提升2%',
      'All partners with 1 star: their stars give 2% more attack',
    ],
    artifact_bond3: [
      '羁绊造物全部达到3星：其星级攻击提升6%',
      'All partners with 3 stars: their stars give 6% more attack',
    ],
    '6_pilot_10003': ['已拥有 {0}/{1}', '{0} of {1}'],
    '6_pilot_10011': ['最高{0}星', 'Up to {0} stars'],
    '6_pilot_10016': ['<color=#7be495>{0}</color><br/>', '<color=#7be495>{0}</color><br/>'],
    '6_pilot_10017': ['<color=#8ba5ba>{0}</color><br/>', '<color=#8ba5ba>{0}</color><br/>'],
    '6_pilot_10019': ['强化', 'Raise'],
    '6_pilot_10021': ['星级属性+{0}%', 'Stars: +{0}%'],
    '6_pilot_10025': ['{0}（{1}）<br/>{2}', '{0} ({1})<br/>{2}'],
    '6_pilot_10026': ['{0}', '{0}'],
  },
});
