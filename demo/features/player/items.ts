import { count, int, listOf, oneOf, optional, orNull, shape, takes, text } from '../../args';
import { type Cell, feature, type Row, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { COMPANION_DRAWS } from '../fleet/supplies';
import { remakeReturns } from '../units/remake';
import { UNITS } from '../units/units';

/*
 * Stackable items: the tables that describe them, what the sample player owns, and their use.
 */

const [CANNOT_USE, IS_OWNED] = [1101, 1102];
/** Asks what a remake would give back. */
const REMAKE = 6;

/** How a kind of item behaves: `useType`, `bagType`, and where all of it can be got. */
const KINDS = {
  resource: { useType: 0, bagType: 0 },
  material: { useType: 0, bagType: 4 },
  /** Gives all its rewards. */
  crate: { useType: 1, bagType: 2 },
  /** Gives the one reward that the player chooses. */
  choice: { useType: 1, bagType: 2 },
  /** So many pieces make one unit. */
  piece: { useType: 4, bagType: 3 },
  /** So many parts make another thing. */
  relicPart: { useType: 20, bagType: 3 },
  robotPart: { useType: 21, bagType: 3, obtain: [COMPANION_DRAWS] },
  /** So many fragments make the item that the player chooses. */
  fragment: { useType: 14, bagType: 3 },
  /** Posted to the player. */
  goods: { useType: 16, bagType: 2 },
  /** Gives the choice of an instructor in the academy. */
  collegeCard: { useType: 18, bagType: 2 },
} as const;

interface Item {
  id: number;
  kind: keyof typeof KINDS;
  color: number;
  img: string;
  name: readonly [cn: string, en: string];
  text: readonly [cn: string, en: string];
  owned: number;
  /** What its use gives: one list for all rewards, or one for each choice. */
  gives: readonly (readonly ItemAmount[])[];
  /** How many are consumed by one use. */
  cost: number;
}

const items: Item[] = [];

/** Adds items of one kind: id, quality, picture, names, number owned, and what a use gives. */
function add(
  kind: Item['kind'],
  text: Item['text'],
  rows: readonly (readonly [number, number, string, string, string, number, Item['gives']?, number?])[],
): void {
  for (const [id, color, img, cn, en, owned, gives = [], cost = 1] of rows) {
    items.push({ id, kind, color, img, name: [cn, en], text, owned, gives, cost });
  }
}

const all = (...pairs: [id: number, num: number][]) => [pairs.map(([id, num]) => ({ id, num }))];
const choice = (...pairs: [id: number, num: number][]) => pairs.map(([id, num]) => [{ id, num }]);

/** The units of the highest rarity. */
const FINEST = UNITS.flatMap(([id, , , rarity]) => (rarity === 5 ? [[id, 1] as [number, number]] : []));

const CURRENCIES = [
  [
    [1, 3, 'exp', '指挥官经验', 'Commander EXP', 0],
    ['提升指挥官的等级。', 'Raises your level.'],
  ],
  [
    [GOLD, 4, 'gold', '金币', 'Gold', 3_482_600],
    ['用于强化、制造与购买。', 'Pays for upgrades and goods.'],
  ],
  [
    [DIAMOND, 5, 'diamond', '星钻', 'Diamonds', 12_840],
    ['用于招募与稀有商品。', 'Pay for draws and rare goods.'],
  ],
  [
    [4, 3, 'energy', '能量', 'Energy', 186_400],
    ['用于提升机体等级。', 'Raises the levels of units.'],
  ],
  [
    [5, 4, 'medal_merit', '功勋', 'Merit', 5_320],
    ['用于舰长晋升与功勋等级，也可在功勋商店使用。', 'For promotions and merit levels; the merit shop takes it, too.'],
  ],
  [
    [6, 4, 'badge_guild', '公会贡献', 'Guild contribution', 2_150],
    ['为公会出力所得，可在公会商店使用。', 'Earned in work for the guild, whose shop takes it.'],
  ],
  [
    [7, 4, 'badge_arena', '竞技徽记', 'Arena mark', 860],
    ['可在竞技场的商店使用。', 'The shops of the arenas take it.'],
  ],
] as const;
for (const [row, text] of CURRENCIES) add('resource', text, [row]);

add(
  'material',
  ['飞行员从中学习，提升等级。', 'Pilots learn from it and gain levels.'],
  [
    [1001, 1, 'data1', '初级作战记录', 'Basic combat record', 842],
    [1002, 2, 'data2', '中级作战记录', 'Field combat record', 391],
    [1003, 3, 'data3', '高级作战记录', 'Elite combat record', 127],
    [1004, 4, 'data4', '王牌作战记录', 'Ace combat record', 36],
  ],
);

add(
  'material',
  ['用于强化装备。', 'Strengthens equipment.'],
  [
    [1011, 2, 'metal1', '轻型合金', 'Light alloy', 1_260],
    [1012, 3, 'metal2', '复合装甲板', 'Composite plate', 418],
    [1013, 4, 'metal3', '记忆合金', 'Memory alloy', 96],
    [1014, 5, 'metal4', '恒星钢', 'Stellar steel', 14],
  ],
);

add(
  'material',
  ['机体突破所需的材料。', 'Units need it to break through.'],
  [
    [1021, 3, 'reactor1', '突破核心', 'Breakthrough core', 233],
    [1022, 4, 'reactor2', '高能突破核心', 'High-energy core', 71],
    [1023, 5, 'reactor3', '奇点核心', 'Singularity core', 9],
    [1024, 6, 'reactor4', '创世核心', 'Genesis core', 2],
  ],
);

add(
  'material',
  ['用于芯片的重铸与升星。', 'For recasting chips, and for their stars.'],
  [
    [1031, 2, 'chip1', '逻辑电路', 'Logic circuit', 655],
    [1032, 3, 'chip2', '神经电路', 'Neural circuit', 204],
    [1033, 4, 'chip3', '量子电路', 'Quantum circuit', 48],
  ],
);

add(
  'material',
  ['五星至九星的机体升星所需的材料。', 'Units of five to nine stars need it for their next star.'],
  [[1061, 5, 'star1', '升星晶体', 'Ascension crystal', 18]],
);

add(
  'material',
  ['十星及以上的机体升星所需的材料。', 'Units of ten stars and more need it for their next star.'],
  [[1062, 7, 'star2', '幻彩星核', 'Prismatic star core', 1]],
);

add(
  'material',
  [
    '升星时可代替同星级、任意阵营的材料机体。',
    'Stands in for a unit of any race with so many stars, when another one gains a star.',
  ],
  [
    [1072, 3, 'reactor6', '三星通用机架', 'Universal frame of 3 stars', 0],
    [1073, 4, 'reactor7', '四星通用机架', 'Universal frame of 4 stars', 0],
    [1074, 5, 'reactor8', '五星通用机架', 'Universal frame of 5 stars', 0],
  ],
);

add(
  'material',
  ['可在重构商店使用。', 'The salvage shop takes it.'],
  [[1071, 4, 'gear3', '机体残片', 'Unit salvage', 0]],
);

add(
  'material',
  ['用于招募。', 'Used for recruiting.'],
  [
    [1101, 3, 'ticket1', '普通招募券', 'Recruitment ticket', 64],
    [1102, 5, 'ticket2', '高级招募券', 'Premium recruitment ticket', 23],
    [1103, 6, 'ticket3', '限定招募券', 'Limited recruitment ticket', 4],
  ],
);

add('material', ['用于遗物招募。', 'For relic draws.'], [[1109, 3, 'key_silver', '储藏室密钥', 'Storeroom key', 14]]);

add(
  'material',
  ['可用于遗物招募、宾果拼图和密钥兑换。', 'For relic draws, bingo and the key trade.'],
  [[1105, 4, 'key1', '指挥室密钥', 'Command room key', 12]],
);

add(
  'material',
  ['在个人资料中更改一次名字。', 'Changes your name once, in your profile.'],
  [[1104, 4, 'card_rename', '改名卡', 'Rename card', 1]],
);

add(
  'crate',
  ['打开后获得其中的全部物品。', 'Gives everything inside.'],
  [
    [2001, 2, 'crate1', '补给箱', 'Supply crate', 37, all([GOLD, 5_000], [1001, 5])],
    [2002, 3, 'crate2', '精良补给箱', 'Fine supply crate', 16, all([GOLD, 20_000], [1002, 5], [1011, 10])],
    [2003, 4, 'crate3', '军备箱', 'Armament crate', 8, all([1012, 10], [1021, 5], [1031, 10])],
    [2004, 5, 'crate4', '指挥官特供箱', 'Commander’s crate', 3, all([DIAMOND, 100], [1102, 1], [1022, 3])],
    [2005, 3, 'bag_gold', '金币袋', 'Bag of gold', 22, all([GOLD, 50_000])],
    [2006, 4, 'box_diamond', '星钻匣', 'Diamond case', 2, all([DIAMOND, 300])],
    [2007, 3, 'cell_energy', '能量电池', 'Energy cell', 11, all([4, 6_000])],
    [2008, 5, 'gift_new', '远征礼包', 'Expedition pack', 1, all([GOLD, 100_000], [1004, 5], [1013, 5], [3001, 10])],
  ],
);

add(
  'choice',
  ['打开后从中选择一种。', 'Lets you choose one of the things inside.'],
  [
    [2101, 4, 'box_select1', '核心自选箱', 'Core selection box', 6, choice([1021, 30], [1022, 4], [1023, 1])],
    [2102, 4, 'box_select2', '材料自选箱', 'Material selection box', 9, choice([1012, 20], [1032, 10], [10020, 40])],
    [2105, 5, 'box_pilot', '驾驶员自选箱', 'Driver selection box', 1, choice([7001, 1], [7002, 1], [7003, 1])],
    [2103, 5, 'box_card', '史诗机体自选箱', 'Epic unit selection box', 2, choice([21403, 1], [22401, 1], [23403, 1])],
    [
      2104,
      6,
      'box_star',
      '传说机体自选箱',
      'Legendary unit selection box',
      1,
      choice([20405, 1], [21401, 1], [22406, 1], [23401, 1]),
    ],
  ],
);

add(
  'piece',
  ['集齐后可以合成一台机体。', 'Collect enough to assemble one unit.'],
  [
    [3001, 4, 'piece_23401', '夜枭碎片', 'Night Owl piece', 74, all([23401, 1]), 50],
    [3002, 4, 'piece_20405', '天穹守望碎片', 'Skywarden piece', 31, all([20405, 1]), 50],
    [3003, 4, 'piece_21401', '霜狼碎片', 'Frostwolf piece', 112, all([21401, 1]), 50],
    [3004, 4, 'piece_23406', '星弦碎片', 'Starstring piece', 8, all([23406, 1]), 50],
    [3005, 3, 'piece_22401', '潮汐碎片', 'Tidecaller piece', 46, all([22401, 1]), 30],
    [3006, 3, 'piece_21403', '白昼碎片', 'Daybreak piece', 65, all([21403, 1]), 30],
    [3007, 3, 'piece_23403', '锻炉碎片', 'Forge piece', 12, all([23403, 1]), 30],
    [3008, 2, 'piece_20401', '磐石碎片', 'Bedrock piece', 58, all([20401, 1]), 20],
    [3009, 2, 'piece_22402', '蜂鸟碎片', 'Hummingbird piece', 19, all([22402, 1]), 20],
    [3010, 2, 'piece_21404', '回声碎片', 'Echo piece', 27, all([21404, 1]), 20],
  ],
);

add(
  'fragment',
  ['集齐后可以从中选择一台机体。', 'Collect enough to choose one unit.'],
  [
    [3101, 4, 'shard_elite', '史诗机体残片', 'Epic unit fragment', 83, choice([21403, 1], [22401, 1], [23403, 1]), 30],
    [
      3102,
      5,
      'shard_legend',
      '传说机体残片',
      'Legendary unit fragment',
      46,
      choice([20405, 1], [21401, 1], [23406, 1]),
      60,
    ],
    [3103, 6, 'shard_prism', '幻彩残片', 'Prismatic fragment', 7, choice(...FINEST), 20],
  ],
);

add(
  'fragment',
  [
    '空间站生产的资源，集齐后可以从中选择一种物资。',
    'Made by the space station. Trade enough of it for supplies that you choose.',
  ],
  [
    [29905, 3, 'plan3', '生产许可', 'Production permit', 27, choice([1031, 20], [2018, 20], [1022, 1]), 20],
    [10020, 4, 'gear1', '工业零件', 'Industrial parts', 112, choice([1011, 20], [1012, 8], [1032, 5]), 20],
    [25, 5, 'fuel1', '航行燃料', 'Fuel', 64, choice([4, 12_000], [9851, 200], [9751, 30]), 20],
  ],
);

add(
  'relicPart',
  ['集齐后可以还原一件遗物。', 'Collect enough to restore the whole.'],
  [[3201, 5, 'plan_relic', '遗物拓片', 'Relic rubbing', 26, all([8107, 1]), 40]],
);

add(
  'robotPart',
  ['集齐后可以组装一台伴随机器人，升星也需要它。', 'Collect enough to build a companion. Its stars take them, too.'],
  [
    [3301, 4, 'gear_robot1', '圆圆零件', 'Pip’s parts', 75, all([9801, 1]), 30],
    [3302, 4, 'gear_robot2', '铆钉零件', 'Rivet’s parts', 12, all([9802, 1]), 30],
    [3303, 5, 'gear_robot3', '萤火零件', 'Firefly’s parts', 41, all([9803, 1]), 40],
    [3304, 5, 'gear_robot4', '铃铛零件', 'Chime’s parts', 8, all([9804, 1]), 40],
    [3305, 6, 'gear_robot5', '守望零件', 'Sentinel’s parts', 20, all([9805, 1]), 50],
    [3306, 7, 'gear_robot6', '创世零件', 'Genesis’s parts', 3, all([9806, 1]), 60],
  ],
);

add(
  'goods',
  ['兑换后将按你填写的地址寄出实物。', 'The real thing: use it and it will be posted to you.'],
  [[9001, 6, 'box_figure', '夜枭合金模型', 'Night Owl alloy figure', 1, all()]],
);

add(
  'collegeCard',
  [
    '立即聘请军事学院的一位教官。雷恩须任教至晋升院长。',
    'Hires an instructor at the academy at once. Rayne then stays until promoted to President.',
  ],
  [[9002, 5, 'card_college', '院长聘书', 'President’s letter', 1, all()]],
);

const byId = new Map(items.map((item) => [item.id, item]));

/**
 * What storage and recycling give for what stations make by the thousand: all of it has to be worth little beside the
 * gold that they make.
 */
export const PLENTY: Readonly<Record<number, number>> = { 1001: 5, 1002: 50, 1011: 10 };

/** What one piece is sold for in gold. Nothing else can be sold: it is worth more than anybody would give for it here. */
const priceOf = ({ id, kind, color }: Item): number => PLENTY[id] ?? (kind === 'piece' ? 1_000 * color : 0);
const soldFor = (id: number): number => priceOf(byId.get(id) ?? refuse(CANNOT_USE)) || refuse(CANNOT_USE);

const rowOf = (item: Item): Row => {
  const { id, kind, color, img } = item;
  const price = priceOf(item);
  const sales: Cell = price ? [{ id: GOLD, num: price }] : [];
  return {
    id,
    name: `item_${id}`,
    text: `item_${id}_text`,
    img,
    itemType: 1,
    color,
    ...KINDS[kind],
    maxLimit: 0,
    ...(color === 7 && { colorspine: 'loop' }),
    sales,
  };
};

/** Every list that a use may give is a drop, and every choice a group of one drop. Both have the same id. */
const drops = items.flatMap(({ id, gives }) => gives.map((rewards, i) => ({ id: id * 10 + i, rewards })));
const groupsOf = ({ id, gives }: Item) => gives.map((_, i) => id * 10 + i);
const groupOfAll = ({ id }: Item) => id * 10 + 9;
const fragments = items.filter(({ kind }) => kind === 'fragment');

/** With the chosen drop group. */
const use = shape({ id: int, num: count, dropId: optional(orNull(int)) });

/** What a use takes and what it gives. */
function outcome(
  player: Player,
  { id, num, dropId }: ItemAmount & { dropId?: number | null },
  choiceId?: number,
): { cost: ItemAmount; rewards: ItemAmount[] } {
  const item = byId.get(id);
  if (!item) return refuse(CANNOT_USE);
  const times = Math.floor(num / item.cost);
  let rewards: readonly ItemAmount[] | undefined = item.gives[0];
  if (item.kind === 'choice') rewards = item.gives[groupsOf(item).indexOf(Number(dropId))];
  if (item.kind === 'fragment') rewards = item.gives.find(([reward]) => reward.id === choiceId);
  if (!rewards || times < 1) return refuse(CANNOT_USE);
  // A second one would fall into the same parts again.
  if (item.kind === 'robotPart' && player.has(rewards[0].id)) return refuse(IS_OWNED);
  return {
    cost: { id, num: times * item.cost },
    rewards: rewards.map((reward) => ({ id: reward.id, num: reward.num * times })),
  };
}

const counted = (amounts: readonly (readonly [id: number, num: number])[]) => ({
  bagData: { propMap: Object.fromEntries(amounts.map(([id, num]) => [id, { id, idAlias: String(id), num }])) },
});

export default feature({
  begin: () =>
    counted([
      [GOLD, 2_000],
      [DIAMOND, 100],
      [4, 600],
    ]),

  routes: {
    'game.bagHandler.use': takes({ useList: listOf(use), choiceId: optional(int) }, (player, { useList, choiceId }) => {
      const uses = useList.map((entry) => outcome(player, entry, choiceId));
      player.spend(uses.map(({ cost }) => cost));
      return { rewards: player.gain(uses.flatMap(({ rewards }) => rewards)) };
    }),

    /** The selection names records by instance key, which for an item is its id as text. */
    'game.bagHandler.ceil': takes({ ceilList: listOf(shape({ id: text, num: count })) }, (player, { ceilList }) => {
      const sold = ceilList.map(({ id, num }) => ({ id: Number(id), num }));
      const gold = sold.reduce((sum, { id, num }) => sum + soldFor(id) * num, 0);
      player.spend(sold);
      return { rewards: player.gain([{ id: GOLD, num: gold }]) };
    }),

    /** What a use may give beyond its tables: here nothing. */
    'game.commonViewHandler.back': takes(
      { type: oneOf(4, 6), id: optional(int), params: optional(listOf(text)) },
      (player, { type, params: [idAlias = ''] = [] }) => {
        const unit = player.data.bagData.heroMap[idAlias];
        return { rewards: type === REMAKE && unit ? remakeReturns(unit) : [] };
      },
    ),
  },
  sample: () => counted(items.flatMap(({ id, owned }) => (owned ? [[id, owned] as const] : []))),

  tables: {
    item: items.filter(({ kind }) => kind !== 'resource').map(rowOf),
    resources: items.filter(({ kind }) => kind === 'resource').map(rowOf),
    itemUse: items
      .filter(({ kind }) => kind === 'crate' || kind === 'choice')
      .map((item) => ({ id: item.id, type: item.kind === 'crate' ? 1 : 2, drop: groupsOf(item) })),
    itemPiece: items
      .filter(({ kind }) => KINDS[kind].bagType === 3)
      .map((item) => ({
        id: item.id,
        heroCostNum: item.cost,
        drop: item.kind === 'fragment' ? groupOfAll(item) : groupsOf(item)[0],
      })),
    dropGroup: [
      ...drops.map(({ id }) => ({ id, drop: [10_000, id] })),
      ...fragments.map((item) => ({ id: groupOfAll(item), drop: groupsOf(item).flatMap((id) => [10_000, id]) })),
    ],
    drop: drops.map(({ id, rewards }) => ({ id, drop: rewards.flatMap((reward) => [10_000, reward.id, reward.num]) })),
    public: [{ name: 'backpack_one_touch_item', value: [2007] }],
  },

  texts: {
    ...Object.fromEntries(
      items.flatMap(({ id, name, text }) => [
        [`item_${id}`, name],
        [`item_${id}_text`, text],
      ]),
    ),
    '3_10011': ['道具', 'Item'],
    '3_10012': ['物资', 'Supplies'],
    '3_10013': ['机体与材料', 'Units and materials'],
    '3_10014': ['材料', 'Material'],
    '3_10015': ['增援机器人', 'Support robot'],
    '3_10016': ['机体', 'Unit'],
    '3_10017': ['飞行员与遗物', 'Pilots and relics'],
    '3_10020': ['驾驶员', 'Driver'],
    '2_10325': ['头像', 'Avatar'],
    '2_10077': ['道具', 'Item'],
    '2_10078': ['装备', 'Equipment'],
    '2_10079': ['机体', 'Unit'],
    '2_10080': ['芯片', 'Chip'],
    '1_carrier_10020': ['使用', 'Use'],
    '3_rechargeGift2': ['剩余 {0}', '{0} left'],
    '3_commonMoney': ['￥{0}', '￥{0}'],
    '1_activity_100006': ['已售罄', 'Sold out'],
  },

  codes: {
    [CANNOT_USE]: ['该物品无法使用', 'This item cannot be used'],
    [IS_OWNED]: ['你已拥有这台伴随机器人', 'You have this companion already'],
  },
});
