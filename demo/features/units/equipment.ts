/*
 * Develops a player's equipment and builds the tables and texts that describe it. A route looks up
 * the piece, works out experience or fodder, pays through the player, and writes the result back
 * with one patch to the bag. Blessings and suits add nothing to the piece itself; the two fight
 * hooks derive their gains from what a unit wears. Costs must be worked out before fodder is used
 * up, because they are read from pieces still in the bag. Routes and tables draw on the same
 * constants, so both follow a change to a price, cap or formula.
 */
import { orderBy } from 'es-toolkit';
import { sumAttr } from '@/units/data/attributes';
import { count, int, listOf, oneOf, shape, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { added, type Effect } from '../../battle/effects';
import { feature, type Row, refuse } from '../../feature';
import { DELETED } from '../../merge';
import { GOLD, type Player } from '../../player';
import {
  type Equipment,
  fodderExp,
  forgeExp,
  gainsOf,
  givenBy,
  kindOf,
  NOT_THERE,
  nextOf,
  reformGain,
  starOf,
  takeFromStack,
} from './gear';

/*
 * How equipment is developed: pieces of suits are strengthened, refined, reformed and blessed, the others forged.
 */

/** As tables write it. */
type Cost = { id: number; num: number };

const LAST = 11201;
/**
 * The last entry is the highest star, which starUp reads with at(-1), so the list must stay
 * ascending. REFORMS works the same way for forgeSoul.
 */
const STARS = [0, 1, 2, 3, 4, 5];
const REFORMS = [0, 1, 2];
const PLACES = [1, 2, 3, 4];
/**
 * Highest strength level that a star allows: 5 at star 0, 10 at star 1, 30 at star 5.
 */
const capOf = (star: number): number => (star + 1) * 5;
/**
 * Experience for the step from the level below, not a running total: levels 1, 2 and 3 take 60,
 * 120 and 180, so 360 together.
 */
const needOf = (level: number): number => level * 60;
/**
 * The argument is the star being reached. Star 3 takes 6 of item 1022, and star 0, where a piece
 * starts, takes nothing.
 */
const refineCost = (star: number): Cost[] => (star ? [{ id: 1022, num: star * 2 }] : []);
/** The pieces that a reform uses up, by place. */
const REFORM_FODDER: Record<number, number> = { 1: 5001, 2: 5011, 3: 5021, 4: 5031 };
/**
 * The level is the one being reached: level 2 at place 3 takes 6 pieces of 5021. Level 0 gives an
 * empty list, so a caller that reads the first cost must ask for level 1 or above.
 */
const reformCost = (level: number, place: number): Cost[] =>
  level ? [{ id: REFORM_FODDER[place], num: level * 3 }] : [];

/**
 * Each row charges 5 gold per point of experience. The first row must stay the smallest, since
 * levelUp pays surplus experience back in that item.
 */
const MATERIALS = [
  // item, experience, price in gold
  [1011, 20, 100],
  [1012, 100, 500],
  [1013, 400, 2_000],
  [1014, 4_000, 20_000],
] as const;
/**
 * Gold per point of experience gathered from fodder, so 50 points cost 1,000 gold.
 */
const FORGE_PRICE = 20;

/**
 * The second column is the lowest blessing level at which a group can be offered, and places are
 * the equipment places it suits. The percentages added are a hundred times the figure shown: at
 * level 2 the first group shows 3 and adds 300. Formulas must keep the form x*factor or
 * x*factor+rest, because valueAt reads nothing but their numbers.
 */
const BLESSINGS = [
  // group, blessing level, places, names, descriptions, what they show, what they add
  [1, 0, PLACES, '坚韧', 'Tenacity', '生命提升{0}%。', 'Hull rises by {0}%.', 'x*1+1', { hp_max_per: 'x*100+100' }],
  [2, 1, PLACES, '锋芒', 'Keenness', '攻击提升{0}%。', 'Attack rises by {0}%.', 'x*1+1', { atk_per: 'x*100+100' }],
  [3, 2, [1, 3], '致命', 'Lethality', '暴击率提升{0}%。', 'Critical hits rise by {0}%.', 'x*2', { crit: 'x*200' }],
  [4, 2, [2, 4], '屏障', 'Barrier', '受到的伤害降低{0}%。', 'Takes {0}% less damage.', 'x*2', { damage_r: 'x*200' }],
  [5, 4, PLACES, '疾驰', 'Swiftness', '速度提升{0}点。', 'Speed rises by {0}.', 'x*3+2', { speed: 'x*3+2' }],
] as const;
const LEVELS = [1, 2, 3];
/**
 * The last digit holds the level, so group 1 at level 2 is 8012. Other code gets the level back
 * with % 10, which works for levels below 10 only.
 */
const skillId = (group: number, level: number): number => 8000 + group * 10 + level;

/**
 * A suit has one row for each number of pieces that unlocks something. The rows are independent,
 * so four pieces bring the two-piece effect as well.
 */
const SUITS = [
  // skill, suit, pieces, names, descriptions, what it adds
  [8901, 1, 2, '恒星·汇聚', 'Stellar focus', '攻击提升{0}%。', 'Attack rises by {0}%.', { what: 'atk', by: 8 }],
  [
    8902,
    1,
    4,
    '恒星·爆发',
    'Stellar burst',
    '技能伤害提升{0}%。',
    'Skills deal {0}% more damage.',
    { what: 'skillDamage', by: 15 },
  ],
  [8903, 2, 2, '泰坦·壁垒', 'Titan wall', '生命提升{0}%。', 'Hull rises by {0}%.', { what: 'hull', by: 12 }],
  [
    8904,
    2,
    4,
    '泰坦·不屈',
    'Titan will',
    '受到的伤害降低{0}%。',
    'Takes {0}% less damage.',
    { what: 'damageR', by: 10 },
  ],
] as const;

/** What a suit adds, for those who have its skill otherwise. */
export const suitEffect = (skill: number): Effect => SUITS.find(([id]) => id === skill)![7];

/** What such a formula gives at a level. */
const valueAt = (formula: string, level: number): string => {
  // Takes the first number as the factor and the second as what is added; the operators are not
  // evaluated. A missing number counts as 0, so 'x*2' at level 3 gives 6 and 'x*3+2' gives 11.
  const [factor = 0, rest = 0] = formula.match(/\d+/g)?.map(Number) ?? [];
  return `${level * factor + rest}`;
};

/**
 * Suits have no levels, yet their ids end in digits that the texts read as one. The factor 0 in
 * their formula cancels that digit: 8904 gives 4 * 0 + 10 = 10.
 */
const ALL_SKILLS = [
  ...BLESSINGS.flatMap(([group, , , cn, en, cnText, enText, shown]) =>
    LEVELS.map((level) => ({ id: skillId(group, level), art: group, name: [cn, en], text: [cnText, enText], shown })),
  ),
  ...SUITS.map(([id, , , cn, en, cnText, enText, { by }]) => ({
    id,
    art: id,
    name: [cn, en],
    text: [cnText, enText],
    shown: `x*0+${by}`,
  })),
];

/** What the blessings of worn pieces give. */
addsInFights('equipAttr', ({ wearEquipMap }, player) => {
  // The skills come from the bag, found by the keys of the worn map, so a key without a piece in
  // the bag adds nothing. A skill that sits in both slots is listed twice and gives its gain
  // twice.
  const skills = Object.keys(wearEquipMap).flatMap((key) => player.data.bagData.equipMap[key]?.skill ?? []);
  const gains = skills.flatMap((skill) => {
    // The group is found by rebuilding the id from the skill's own last digit. An empty slot holds
    // 0, which matches no group and falls back to no gains.
    const value: Readonly<Record<string, string>> =
      BLESSINGS.find(([group]) => skillId(group, skill % 10) === skill)?.[8] ?? {};
    return Object.entries(value).map(([name, formula]) => ({ [name]: Number(valueAt(formula, skill % 10)) }));
  });
  return sumAttr(gains);
});

/** So do the suits of which a unit wears enough pieces. */
addsInFights('equipAttr', ({ wearEquipMap }) => {
  // The kind is read from the id in the worn map, not from the bag. That is why forge has to write
  // a new id there too.
  const suits = Object.values(wearEquipMap).map(({ id }) => kindOf(id)[9]);
  // Reaching the number is enough, so three pieces of suit 1 activate 8901 but not 8902.
  const active = SUITS.filter(([, suit, pieces]) => suits.filter((one) => one === suit).length >= pieces);
  return sumAttr(active.map(([, , , , , , , does]) => added([does])));
});

/**
 * Finds a piece or refuses the request, so what follows can rely on having one.
 */
const pieceOf = (player: Player, idAlias: string): Equipment =>
  player.data.bagData.equipMap[idAlias] ?? refuse(NOT_THERE);

/** Changes a piece and what it gives. */
function grow(player: Player, piece: Equipment, change: Partial<Equipment>): void {
  // The piece is looked up again by its alias, because fodder used up just before may have changed
  // the bag since the caller read it.
  takeFromStack(player, pieceOf(player, piece.idAlias));
  // What the piece gives is computed from the old piece with the change laid over it, so it
  // matches the new state. The patch holds the changed fields and these results, not the whole
  // piece.
  player.changeBag({ equipMap: { [piece.idAlias]: { ...change, ...givenBy({ ...piece, ...change }) } } });
}

/**
 * An amount to take from one stack in the bag; num is how many to use, not how many there are.
 */
interface Fodder {
  idAlias: string;
  num: number;
}

/**
 * Each entry is checked against the bag as the entries before it left it, so the same stack may be
 * named twice as long as enough remains.
 */
function useUp(player: Player, fodder: readonly Fodder[]): void {
  for (const { idAlias, num } of fodder) {
    const piece = pieceOf(player, idAlias);
    // Worn pieces can't be used up. The range is written as a negated condition so that NaN, which
    // fails both comparisons, is refused too.
    if (piece.isWear || !(num > 0 && num <= piece.num)) refuse(NOT_THERE);
    const left = piece.num - num;
    // An emptied stack is removed rather than kept with num 0, so later lookups refuse it.
    player.changeBag({ equipMap: { [idAlias]: left ? { num: left } : (DELETED as never) } });
  }
}

/**
 * Experience that the fodder yields, for each piece in a stack. It reads the bag, so it has to run
 * before useUp removes the stacks.
 */
const gatheredFrom = (player: Player, fodder: readonly Fodder[]): number =>
  fodder.reduce((sum, { idAlias, num }) => sum + fodderExp(pieceOf(player, idAlias).id) * num, 0);

/**
 * Pays gold, uses up the fodder and turns its experience into as many steps to better kinds as it
 * covers. Both the routes forge and quickForge end here.
 */
function forge(player: Player, piece: Equipment, fodder: readonly Fodder[]): void {
  const gathered = gatheredFrom(player, fodder);
  player.spend([{ id: GOLD, num: gathered * FORGE_PRICE }]);
  useUp(player, fodder);
  let { id } = piece;
  let strongExp = piece.strongExp + gathered;
  // One forging can pass several kinds. If the next needs 100 and the one after it 300, then 450
  // points move the piece two kinds on and leave 50. The loop also ends at a kind with no next
  // one, and the rest stays on the piece.
  for (let next = nextOf(id); next && strongExp >= forgeExp(next); next = nextOf(id)) {
    strongExp -= forgeExp(next);
    id = next;
  }
  // The stars shown depend on the quality of the kind reached, so they are set together with the
  // id.
  grow(player, piece, { id, strongExp, equipStar: starOf(kindOf(id)[1]) });
  const { toHeroIdAlias, idAlias } = piece;
  // The unit's worn map keeps its own copy of the id, from which suits are counted. Without this
  // patch it would still name the old kind.
  if (toHeroIdAlias) player.changeBag({ heroMap: { [toHeroIdAlias]: { wearEquipMap: { [idAlias]: { id } } } } });
}

/** The pieces that nobody wears, the least first: what has been worked on is used up last. */
const spare = ({ data }: Player): Equipment[] =>
  orderBy(
    Object.values(data.bagData.equipMap).filter(({ isWear }) => !isWear),
    [({ id }) => kindOf(id)[1], 'strongExp'],
    ['asc', 'asc'],
  );

/** Spare pieces for the next kind, in the order in which the player sees them listed; fewer than needed give none. */
function fodderFor(player: Player, piece: Equipment): Fodder[] {
  // Positions 1, 2 and 9 of a kind are its quality, place and suit.
  const [, quality, place, , , , , , , suit] = kindOf(piece.id);
  const next = nextOf(piece.id);
  // Zero for pieces of suits and for those with no next kind, which makes the loop below skip
  // every candidate.
  let missing = next && !suit ? forgeExp(next) - piece.strongExp : 0;
  const found: Fodder[] = [];
  for (const { id, idAlias, num } of spare(player)) {
    const [, color, pos, , , , , , , ofSuit] = kindOf(id);
    // Leaves alone what is worth keeping or doesn't fit: pieces of suits, kinds that can't be
    // forged further, other places and higher qualities.
    if (missing <= 0 || ofSuit || !nextOf(id) || pos !== place || color > quality) continue;
    // Rounds up, since pieces can't be split. With 250 missing and 100 per piece, a large stack
    // gives 3 and overshoots by 50, while a stack of 2 gives both and leaves 50 for the next
    // stack.
    const count = Math.min(num, Math.ceil(missing / fodderExp(id)));
    missing -= count * fodderExp(id);
    found.push({ idAlias, num: count });
  }
  // All or nothing: a partial list would use up pieces without reaching the next kind.
  return missing <= 0 ? found : [];
}

/**
 * Slot 0 is the first skill and slot 1 the second. These two helpers name the fields that hold a
 * slot's pending offers and its count of blessings.
 */
const offered = (slot: number) => (slot ? 'skill2SelArr' : 'skill1SelArr');
const blessed = (slot: number) => (slot ? 'blessing2Lev' : 'blessing1Lev');

/**
 * The tables apply the same cost and cap functions that the routes charge by. For equip_upgrade,
 * star 1 gives 10 rows, one for each level up to its cap.
 */
export default feature({
  // Starts with skill 8012 in the first slot, the second slot empty, and offers 8023 and 8041
  // waiting for a choice.
  sample: () => ({
    bagData: {
      equipMap: {
        e_5013: { skill: [skillId(1, 2), 0], blessing1Lev: 2, skill1SelArr: [skillId(2, 3), skillId(4, 1)] },
      },
    },
  }),

  routes: {
    'game.equipHandler.levelUp': takes(
      { idAlias: text, costArr: listOf(shape({ id: int, num: int })) },
      (player, { idAlias, costArr }) => {
        const piece = pieceOf(player, idAlias);
        // Entries of zero or less are dropped, so they can lower neither the price nor the
        // experience.
        const used = costArr.filter(({ num }) => num > 0);
        // Accepts only listed materials. The price is summed before spend is called, so an unknown
        // id is refused before anything is paid.
        const rowOf = (id: number) => MATERIALS.find(([own]) => own === id) ?? refuse(NOT_THERE);
        player.spend([...used, { id: GOLD, num: used.reduce((sum, { id, num }) => sum + rowOf(id)[2] * num, 0) }]);
        let strongExp = piece.strongExp + used.reduce((sum, { id, num }) => sum + rowOf(id)[1] * num, 0);
        let { strong } = piece;
        // The level tested is the level paid for, because strong is raised inside the call. At
        // star 0, 200 points from level 0 pay 60 and 120, ending at level 2 with 20 left, as level
        // 3 needs 180.
        while (strong < capOf(piece.star) && strongExp >= needOf(strong + 1)) strongExp -= needOf(++strong);
        // Only a piece at its cap has a surplus; below it, the rest stays on the piece and counts
        // towards the next level.
        const remainExp = strong === capOf(piece.star) ? strongExp : 0;
        grow(player, piece, { strong, strongExp: strongExp - remainExp });
        const [id, each] = MATERIALS[0];
        // Surplus comes back in whole items: 250 points give 12 of item 1011, worth 20 each. With
        // less than 20 there is nothing to gain, so the list stays empty.
        const num = Math.floor(remainExp / each);
        return { remainExp, returnCostArr: num ? player.gain([{ id, num }]) : [] };
      },
    ),

    'game.equipHandler.starUp': takes({ idAlias: text }, (player, { idAlias }) => {
      const piece = pieceOf(player, idAlias);
      // Checked before paying, so a piece at the top star costs nothing.
      if (piece.star >= STARS.at(-1)!) refuse(LAST);
      player.spend(refineCost(piece.star + 1));
      grow(player, piece, { star: piece.star + 1 });
    }),

    'game.equipHandler.forgeSoul': takes({ idAlias: text }, (player, { idAlias }) => {
      const piece = pieceOf(player, idAlias);
      if (piece.soulLev >= REFORMS.at(-1)!) refuse(LAST);
      // The level asked for is at least 1 here, so there is a cost to destructure.
      const [cost] = reformCost(piece.soulLev + 1, kindOf(piece.id)[2]);
      let missing = cost.num;
      // Takes from the matching spare stacks in their order until enough is found. For 6 pieces,
      // stacks of 4 and 5 give 4 and 2; the callback lowers missing as it goes.
      const fodder = spare(player).flatMap(({ id, idAlias: key, num }) => {
        const count = id === cost.id ? Math.min(num, missing) : 0;
        missing -= count;
        return count ? [{ idAlias: key, num: count }] : [];
      });
      // Nothing has been used up yet, so a shortage leaves the bag as it was.
      if (missing) refuse(NOT_THERE);
      useUp(player, fodder);
      grow(player, piece, { soulLev: piece.soulLev + 1 });
    }),

    'game.equipHandler.forge': takes(
      { idAlias: text, costArr: listOf(shape({ idAlias: text, num: count })) },
      (player, { idAlias, costArr }) => {
        forge(player, pieceOf(player, idAlias), costArr);
        return { rewardArr: [] };
      },
    ),

    'game.equipHandler.quickForge': takes({ heroIdAlias: text }, (player, { heroIdAlias }) => {
      const worn = player.data.bagData.heroMap[heroIdAlias]?.wearEquipMap ?? refuse(NOT_THERE);
      // Fodder and gold are worked out anew for each piece, because forging the one before may
      // have used up both.
      for (const { idAlias } of Object.values(worn)) {
        const piece = pieceOf(player, idAlias);
        const fodder = fodderFor(player, piece);
        // Pieces that the gold doesn't suffice for are left out.
        const isPaid = player.count(GOLD) >= gatheredFrom(player, fodder) * FORGE_PRICE;
        // No fodder would cost no gold and so count as paid, hence the separate check of the
        // length.
        if (fodder.length && isPaid) forge(player, piece, fodder);
      }
      return { rewardArr: [] };
    }),

    'game.equipHandler.blessing': takes({ idAlias: text, slotPos: oneOf(0, 1) }, (player, { idAlias, slotPos }) => {
      const piece = pieceOf(player, idAlias);
      // Counts from 1, so groups with a limit of 0 or 1 are open at the first blessing.
      const level = (piece[blessed(slotPos)] ?? 0) + 1;
      const place = kindOf(piece.id)[2];
      const open = BLESSINGS.filter(
        ([, limit, places]) => limit <= level && (places as readonly number[]).includes(place),
      );
      // Three in turn, so that none stays away.
      const offers = open
        .slice(0, 3)
        .map((_, i) => skillId(open[(level + i) % open.length][0], LEVELS[(level + i) % LEVELS.length]));
      // New offers replace those still waiting in this slot. The skill in use stays until
      // selectBlessing changes it.
      player.changeBag({ equipMap: { [idAlias]: { [blessed(slotPos)]: level, [offered(slotPos)]: offers } } });
    }),

    'game.equipHandler.clearBlessing': takes(
      { idAlias: text, slotPos: oneOf(0, 1) },
      (player, { idAlias, slotPos }) => {
        // Called only for its refusal, so that no patch is written for an alias that isn't in the
        // bag.
        pieceOf(player, idAlias);
        player.changeBag({ equipMap: { [idAlias]: { [offered(slotPos)]: [] } } });
      },
    ),

    'game.equipHandler.selectBlessing': takes(
      { idAlias: text, slotPos: oneOf(0, 1), selectPos: int },
      (player, { idAlias, slotPos, selectPos }) => {
        const piece = pieceOf(player, idAlias);
        // Fills both places, with 0 for an empty slot, so choosing for the second slot first still
        // leaves a full pair.
        const skill = [piece.skill?.[0] ?? 0, piece.skill?.[1] ?? 0];
        // A position outside the offers, or a slot with none waiting, gives undefined and is
        // refused.
        skill[slotPos] = piece[offered(slotPos)]?.[selectPos] ?? refuse(NOT_THERE);
        // Emptying the offers along with the choice means that one blessing yields at most one
        // skill.
        player.changeBag({ equipMap: { [idAlias]: { skill, [offered(slotPos)]: [] } } });
      },
    ),
  },

  tables: {
    equip_config: [
      {
        id: 1,
        equip_forge: [[GOLD, FORGE_PRICE]],
        equip_upgrade: MATERIALS.map(([id, experience]) => [id, experience]),
        equip_upgrade_gold: MATERIALS.map(([, , price]) => [GOLD, price]),
        recast_openlev3: 4,
        recast_openlev4: 3,
      },
    ],
    equip_upgrade: STARS.flatMap((star) =>
      Array.from(
        { length: capOf(star) },
        (_, i): Row => ({ star, lev: i + 1, need_exp: needOf(i + 1), ...gainsOf(i + 1) }),
      ),
    ),
    equip_star: STARS.map((lev) => ({
      lev,
      expend: refineCost(lev),
      equipLvlimit: capOf(lev),
      reformLvLimit: Math.max(0, lev - 3),
      ...gainsOf(lev * 10),
    })),
    equip_reform: PLACES.flatMap((pos) =>
      REFORMS.map((reformLv) => ({
        reformLv,
        pos,
        attrUp: reformGain(reformLv, pos),
        expend: reformCost(reformLv, pos),
      })),
    ),
    equip_skill_group: BLESSINGS.flatMap(([group, blessingLvLimit, pos]) =>
      LEVELS.map((skill_lv) => ({
        group,
        skill_id: skillId(group, skill_lv),
        skill_lv,
        pos: [...pos],
        blessingLvLimit,
      })),
    ),
    equip_skill_score: BLESSINGS.flatMap(([group]) =>
      LEVELS.map((level) => ({ id: skillId(group, level), ability_type: 2, val: level * 150 })),
    ),
    attrConfigBase: [
      { name: 'add_atk', scoreEquip: 2 },
      { name: 'add_hp', scoreEquip: 0.2 },
      { name: 'add_def', scoreEquip: 2.5 },
    ],
    equip_suit: SUITS.map(([skill, pos, condition]) => ({ pos, skill, condition })),
    skillPassive: [
      ...BLESSINGS.flatMap(([group, , , , , , , , value]) =>
        LEVELS.map((level) => ({ id: skillId(group, level), value })),
      ),
      ...SUITS.map(([id, , , , , , , does]) => ({ id, value: added([does]) })),
    ],
    equip_skill_desc: ALL_SKILLS.map(({ id, art }) => ({
      id,
      icon: `${art}`,
      name: `equipSkill_${id}`,
      desc: `equipSkill_${id}_desc`,
    })),
    skill_desc: ALL_SKILLS.map(({ id, art, shown }) => ({
      id,
      name: `equipSkill_${id}`,
      icon: `${art}`,
      label: '',
      base_desc: `equipSkill_${id}_text`,
      value_desc: shown ? [{ value: shown }] : [],
      affix_id: '',
    })),
    equip_star_res: [1, 2, 3, 4, 5].flatMap((type) =>
      [2, 3, 4].map((star) => ({
        type: `${type}`,
        star,
        atk: star * 120,
        hp_max: star * 1_500,
        res: star * 100,
        dam: star * 100,
        speed: star * 2,
      })),
    ),
    equip_upgrade_res: [1, 2, 3, 4, 5].flatMap((type) =>
      [5, 10, 15, 20].map((lev) => ({
        type: `${type}`,
        lev,
        atk: lev * 30,
        hp_max: lev * 400,
        atk_per: lev * 10,
        hp_max_per: lev * 10,
        speed: lev / 5,
      })),
    ),
  },

  codes: { [LAST]: ['已达到最高等级', 'Highest level reached'] },

  texts: {
    ...Object.fromEntries(
      ALL_SKILLS.flatMap(({ id, name, text, shown }) => [
        [`equipSkill_${id}`, [name[0], name[1]]],
        [`equipSkill_${id}_text`, [text[0], text[1]]],
        [`equipSkill_${id}_desc`, text.map((one) => one.replace('{0}', valueAt(shown, id % 10))) as [string, string]],
      ]),
    ),
    res: ['韧性', 'Toughness'],
    pos1: ['武器', 'Weapon'],
    pos2: ['装甲', 'Armour'],
    pos3: ['模块', 'Module'],
    pos4: ['推进器', 'Thruster'],
    pos5: ['核心', 'Core'],
    pos6: ['天线', 'Antenna'],
    equip_10: ['锻造', 'Forge'],
    equip_11: ['强化', 'Strengthen'],
    equip_26: ['精炼材料不足', 'Not enough materials to refine it'],
    equip_32: ['精炼至 {0} 星后开启祝福技能', 'Its skills open with refine star {0}'],
    equip_43: ['祝福 {0} 级解锁', 'Opens at blessing level {0}'],
    equip_47: ['需要精炼 {0} 星', 'Needs refine star {0}'],
    equip_48: ['改造等级 {0}', 'Rework level {0}'],
    equip_49: ['穿戴 {0} 件生效', 'With {0} pieces'],
    equip_50: [
      '强化已达上限，多余的 {0} 点经验已返还为 {1}×{2}。',
      '{0} EXP was left over and comes back as {1} ×{2}.',
    ],
    equip_52: ['当前强化上限：{0} 级', 'Strength up to {0} with these stars'],
    equip_56: ['强化上限提升至 {0} 级', 'Strength up to {0}'],
    equip_58: ['已达到当前强化上限', 'That is as strong as its stars allow'],
    equip_59: ['已达到最高等级', 'Highest level reached'],
    equip_69: ['多余的材料已返还', 'What was left over comes back'],
    '10_equipPromote_10005': ['消耗 {0}<color={1}>{2}</color>', 'Costs {0}<color={1}>{2}</color>'],
    '10_equipPromote_10006': ['{0}{1}\\n{2}{3}\\n{4}{5}', '{0}{1}\\n{2}{3}\\n{4}{5}'],
    '10_equipPromote_10008': ['{0}{1}\\n{2}{3}\\n{4}{5}', '{0}{1}\\n{2}{3}\\n{4}{5}'],
    '10_equipPromote_10009': ['消耗 {0}<color={1}>{2}</color>', 'Costs {0}<color={1}>{2}</color>'],
    '10_equipPromote_10010': ['强化 {0}/{1}', 'Strength {0}/{1}'],
    '10_equipPromote_10011': ['{0}{1}/{2}', '{0}{1}/{2}'],
    '10_equipPromote_10012': ['请先选择材料', 'Choose materials first'],
    '10_equipPromote_10013': ['材料不足', 'Not enough materials'],
    '10_equipPromote_10016': ['{0}\\n{1}\\n{2}', '{0}\\n{1}\\n{2}'],
    '10_equipPromote_10017': ['{0} {1}', '{0} {1}'],
    '10_equipPromote_10022': ['{0}{1}\\n{2}{3}\\n{4}{5}', '{0}{1}\\n{2}{3}\\n{4}{5}'],
    '10_equipPromote_10026': ['{0} {1} 级', '{0} Lv.{1}'],
    '10_equipPromote_10027': ['{0} 级', 'Lv.{0}'],
    '10_equipPromote_10031': ['该装备已达到最高等级', 'Highest level reached'],
    '2_10086': ['当前强化共鸣', 'Strength resonance'],
    '2_10088': ['当前星级共鸣', 'Star resonance'],
    '2_10090': ['六件装备的最低强化等级决定共鸣', 'The weakest of six pieces sets the tier'],
    '2_10091': ['六件装备的最低星级决定共鸣', 'The lowest star of six pieces sets the tier'],
    '6_varkon_10103': ['一星：', 'Star 1: '],
    '6_varkon_10104': ['二星：', 'Star 2: '],
    '6_varkon_10105': ['三星：', 'Star 3: '],
  },
});
