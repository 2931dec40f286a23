/*
 * Turns the path of a picture into SVG text by finding the first matching row in one long table.
 * drawPicture takes the path apart into a Subject, tests the rows from top to bottom and calls the
 * function of the row that fits, which passes what it needs on to the drawing modules. Small
 * tables translate words or numbers in names into signs, colours and kinds of things. The
 * generator in the Subject is made anew for each call, so drawing one picture doesn't shift the
 * chance of another. The order of the rows is part of the logic, as many patterns overlap.
 */
import { ACCENT, QUALITY, quality } from '../draw/color';
import { pick, type Random, random } from '../draw/random';
import { attributeIcon } from '../icons/attributes';
import {
  campIcon,
  counterWheel,
  formationIcon,
  gradeBadge,
  jobIcon,
  MEDALS,
  rankBadge,
  scoreBadge,
  signIcon,
  skillIcon,
  starIcon,
  TIERS,
} from '../icons/emblems';
import { eventSign } from '../icons/events';
import { itemIcon } from '../icons/item';
import { activityHead } from './activityHeads';
import { adventureCell, adventureFoe, adventureGround, adventureMark, adventureSquare } from './adventure';
import { campaignDot, campaignMap } from './campaign';
import { collectionPicture } from './collection';
import { colstarPicture } from './colstar';
import { colstarPage } from './colstarGuide';
import {
  chestRail,
  depthTab,
  headFrame,
  itemCard,
  plateButton,
  qualityBanner,
  qualityFrame,
  shade,
  shine,
} from './frames';
import {
  hitPoint,
  warArrow,
  warBase,
  warBuilding,
  warBurst,
  warDay,
  warGround,
  warPlate,
  warPreview,
  warSign,
  warTier,
} from './guildWar';
import { heroAssemblePicture, partBox } from './heroAssemble';
import { huntPicture } from './hunt';
import { idleLand } from './idleLand';
import { bingoField, jigsaw } from './jigsaw';
import { letterTile } from './letters';
import { ore } from './ores';
import { banner, logo, mapTile, ribbon, titlePlate } from './panels';
import { OUTFITS, personBust, personHead, suitOf } from './people';
import { placeSign } from './places';
import { background, planetPicture, starMap } from './scenes';
import { shipPicture } from './ships';
import { tradePicture } from './trade';
import { travelPicture } from './travel';
import { unitBust, unitCard, unitHead, unitPicture } from './units';

/**
 * What drawPicture reads from a path before the rows see it. Rows take just the fields they use,
 * so a new field needs no change in them. The generator moves on with each draw and is shared
 * within a row: where pick takes a colour from it first, the drawing goes on from the value after
 * that.
 */
interface Subject {
  /** The file's name without its ending. */
  name: string;
  /** The last number in the name: a grade, a camp, a rank … */
  number: number;
  /** Follows the name alone, so that a pilot's head and bust, or an item's large and small icon, agree. */
  r: Random;
  /**
   * The full path as it was given. Jigsaws need it, and the last row names and seeds its icon with
   * it: 'shop/a/gem' asks for the icon 'a/gem' with a seed of the whole path, so equal names in
   * different folders may look different there.
   */
  path: string;
}

/** Draws every picture whose path its words are found in. The first kind that fits is taken. */
type Kind = readonly [words: RegExp, draw: (subject: Subject) => string];

/**
 * Found by the last three letters of the name: 'img_reformAtk' gives 'Atk' and so the sign attack.
 * The row's pattern lists the same three words, so a new one has to be added in both places. The
 * name must also end with the word, as the cut is made from the end.
 */
const REFORMS: Record<string, string> = { Atk: 'attack', Def: 'defend', Sup: 'heal' };

/**
 * Found by what follows the last underscore: 'img_skill_hp' gives 'hp' and so heal. Keys are lower
 * case and must match exactly. The row's pattern asks for 'img_' alone, so a new ending needs an
 * entry here and nothing else.
 */
const CLOUD_SIGNS: Record<string, string> = { hp: 'heal', atk: 'attack', def: 'defend' };

/**
 * Places plus one are grades: 'tag_white' has place 0 and takes quality(1), 'tag_red' has place 4
 * and takes quality(5). A word that isn't listed has place -1 and ends at quality(0). The order is
 * therefore fixed, and a colour put in between would shift those after it.
 */
const TAGS = ['white', 'blue', 'purple', 'orange', 'red'];

/** Buffs of the dimension war by their quality, as their names are coloured. */
const BUFFS = [2, 3, 5].map(quality);

/** The places that stand for the rooms of art, history and nature. */
const COLLECTION_ROOMS = ['hall', 'city', 'land'];

/** What relics and artefacts are, by their numbers; the others are seals. */
const RELICS: Record<number, string> = {
  81: 'crystal',
  8101: 'crystal',
  8102: 'core',
  8103: 'medal',
  8104: 'key',
  8105: 'gear',
  8106: 'map',
  8107: 'sword',
  8108: 'lamp',
  8109: 'module',
  8611: 'bell',
  8612: 'sword',
  8613: 'compass',
  8614: 'crystal',
  8615: 'ring',
  8616: 'badge',
  8617: 'gear',
  8618: 'book',
};

/**
 * Where patterns overlap, the narrow row has to stand above the wide one. 'itemIcon/robot_1' must
 * meet the row for robots before the one for the whole of itemIcon, and 'gameMiner/box' its own
 * before that of gameMiner. Short words in the lower rows, such as rank, skill, bg or card, match
 * pieces of many paths, so a new row below them may not be reached. Patterns carry no g flag,
 * which would make test remember its position from call to call. The last row takes whatever is
 * left and has to stay last.
 */
const KINDS: readonly Kind[] = [
  // The main line.
  [
    /mainLineMap1\//,
    ({ name }) => {
      // '2_7' is piece 7 of land 2. Both are read from the name, because number holds just the
      // last of the two. A name without an underscore leaves piece undefined, and a half that
      // isn't a number becomes NaN.
      const [land, piece] = name.split('_').map(Number);
      return campaignMap(land, piece);
    },
  ],
  [/littleGamePrefab\/[a-e](_\d)?$/, ({ name }) => letterTile(name[0], Number(name[2] ?? 0))],
  [/newWorld\/zhuxian_bg|newWorld\/zhixian_bg/, ({ name }) => campaignDot(name === 'zhixian_bg')],
  [/mainLine\/newWorld\/\w+$/, ({ name, r }) => signIcon(name, ACCENT, r)],
  [/activity\/puzzle\/group/, ({ path }) => jigsaw(path)],
  [/christmas\/bingo\//, ({ name }) => bingoField(name)],
  [/gameMiner\/box/, partBox],
  [/img\/heroAssemble\//, ({ name }) => heroAssemblePicture(name)],
  [/gameMiner\//, ({ name, r }) => ore(name, r)],
  [/huntPrefab\/hunt(Map|Main)Prefab\//, ({ name, number }) => huntPicture(name, number)],
  [/activity\/turntable\//, ({ name }) => unitPicture(name)],
  [/avtivity\/previewHero\//, ({ name, r }) => banner(520, 150, name, r, name)],
  [/activity\/springOuting\/contiCharge_bg/, ({ r }) => background('land', r, 994, 94)],
  [/activity\/head\//, ({ name }) => activityHead(name)],
  [/activity\/entry\//, ({ name, r }) => eventSign(name, pick(QUALITY.slice(2, 6), r))],
  [
    /activitiesTab\/|avtivity\/(qixi|lanternFestival)\//,
    ({ name, number }) => plateButton(212, 84, ACCENT, /_1$|sel$/i.test(name) || (number > 1 && number % 2 === 0)),
  ],
  [/nextChapter\/\d/, ({ name }) => background('land', random(`chapter ${name.replace('_lock', '')}`), 260, 380)],
  [/tradePrefab\/people\//, ({ name }) => unitPicture(`walker ${name}`)],
  [/tradePrefab\//, ({ name, number }) => tradePicture(name, number)],
  [/travelPrefab\/|itemIcon(Min)?\/die_/, ({ name, number, r }) => travelPicture(name, number, r)],

  // The modes.
  [/pveAbyss\/condition/, ({ name }) => plateButton(150, 96, name.endsWith('black') ? '#4a6478' : ACCENT, true)],
  [
    /pveAbyss\/tab_/,
    ({ name }) => depthTab(168, 64, name.endsWith('lock') ? '#4a5568' : '#d42bd1', name.endsWith('sel')),
  ],
  [/pveMAPrefab\/\d$/, ({ name }) => background('land', random(`anni ${name}`), 212, 454)],
  [/pveMAPrefab\//, ({ number }) => unitPicture(`anni_boss${number}`)],
  [/pveBattlePrefab\/bg_/, ({ name }) => unitCard(`trial ${name}`)],
  [/pveBattlePrefab\/sel_/, () => qualityFrame(228, 470, 5, false)],
  [/pveBossCampaign\/boss_/, ({ number }) => unitPicture(`fortress_boss${number}`)],
  [/pveSnowSecret\/bg/, () => background('land', random('snow'))],
  [/pveMemoryCorridor\/bg$/, () => background('space', random('memory'))],
  [
    /pveMemoryCorridor\/(bg|labBg)\d/,
    ({ number }) => plateButton(400, 116, number === 2 ? QUALITY[4] : '#4a6478', false),
  ],
  [/pveAbyss\/type/, ({ number }) => campIcon(number)],
  [/pveSpaceTimePrefab\/sp_BG/, ({ name }) => starMap(name, Number(name.split('_')[3]))],
  [/pveSpaceTimePrefab\/sp_jiedian/, ({ name }) => planetPicture(name)],
  // As large as their cards, so that planets are round.
  [/pvePrefab\/hub_/, ({ name }) => background('land', random(`mode ${name}`), 720, 532)],
  [/pvePrefab\/bg\/\w+_0/, ({ name }) => background('land', random(`mode ${name}`), 405, 726)],
  [/knightExpedition\/bg\//, ({ name, r }) => background(name, r, 720, 532)],
  [/pvePrefab\/bg\//, ({ name }) => unitPicture(`mode ${name}`)],
  [/pveDimensionWar\/node_1/, ({ name }) => unitHead(`war ${name}`)],
  [/pveDimensionWar\/(node_|pass_)/, ({ name, r }) => signIcon(name, quality(2 + (name.length % 4)), r)],
  [/pveDimensionWar\/color/, ({ name, number }) => skillIcon(random(`war ${name}`), '', BUFFS[number - 1])],
  [/dimensionWarReset\//, ({ name }) => background(`space ${name}`, random(name), 900, 270)],
  [/selectSkillColor\//, ({ number }) => qualityFrame(112, 112, number, true)],

  [/adventureMap\/map\//, ({ name }) => idleLand(name)],

  // The hunt.
  [/img_task_(blue|red)/, ({ name }) => plateButton(116, 92, name.endsWith('red') ? '#b8483e' : '#2f6fa8', true)],
  [/huntGradePrefab\/img_bg_grade/, ({ number }) => qualityFrame(440, 330, number, true)],
  [/huntGradePrefab\/img_grade/, ({ number }) => rankBadge(number, quality(number))],

  // The guild's adventure.
  [/guildAdventure\/bg\d/, ({ number }) => adventureGround(number)],
  [/guildAdventure\/bg_stage/, ({ name }) => background('land', random(name), 400, 232)],
  [/guildAdventure\/img_cell/, ({ name }) => adventureCell(name)],
  [/guildAdventure\/img_mini/, ({ name }) => adventureSquare(name)],
  [/guildAdventure\/img_(soilder|boss)/, ({ name }) => adventureFoe(name)],
  [/guildAdventure\/img_sign/, adventureMark],
  [/guildAdventure\/img_adventure/, ({ name, number, r }) => signIcon(name, quality(2 + (number % 5)), r)],

  [/pvpColstaricon\//, ({ name, number }) => colstarPicture(name, number)],
  [
    /pvpColstarTask\//,
    ({ name, r }) => (name.endsWith('gou') ? signIcon('check', QUALITY[2], r) : signIcon('command', '#4a6478', r)),
  ],
  [/pvpColstarHelp\/help/, ({ number }) => colstarPage(number)],
  [/crossServer\/game\//, ({ name, r }) => background(name, r, 210, 250)],

  // The wars of the guilds.
  [/guildwar2\/hp/, hitPoint],
  [/guildWar\/ground/, warGround],
  [/guildWar\/born/, ({ number }) => warBase(number)],
  [/guildWar\/cell/, ({ name, number }) => warPlate(number, name.startsWith('cellBig'))],
  [/guildWar\/build/, ({ name }) => warBuilding(name)],
  [/guildWar\/preview/, ({ number }) => warPreview(number)],
  [/guildWar\/(my|other)/, ({ name }) => warSign(name)],
  [/guildWar\/currentJiantou/, warArrow],
  [/guildWar\/burst/, warBurst],
  [/guildWar\/tier/, ({ number }) => warTier(number)],
  [/guildWar\/stage/, ({ number }) => warDay(number)],

  // Tasks, and the growth road.
  // What tasks of passes bring: the item `badge_points`.
  [/warOrderPrefab\/icon/, () => itemIcon('badge_points', random('badge_points'))],
  [/taskPrefab\/bg_/, ({ name }) => chestRail(name.endsWith('0'), name.endsWith('2'))],
  [/zevroRoad\/(reward_)?ship/, ({ name }) => shipPicture(`road ${name.includes('ship1') ? 1 : 2}`)],
  [/zevroRoad\/(wo)?men/, ({ name }) => personHead(random(name.split('_')[0]))],
  [/zevroRoad\/ku/, ({ name }) => qualityFrame(100, 100, name.endsWith('_unlock') ? 0 : 4, false)],

  // The recruitment.
  [/buildPrefab\/tabBg\//, ({ name, r }) => banner(216, 92, name, r)],
  [/buildPrefab\/img_Pilot_/, ({ name }) => plateButton(190, 56, ACCENT, name.endsWith('Sel'))],
  [/buildPrefab\/(bg\/|limitBg)/, ({ name, r }) => background(`space ${name}`, r)],

  // The packs of the week: for units, and for the player's growth.
  [/weeklyHero\/kuang/, ({ number }) => qualityFrame(228, 340, 2 * number + 2, true)],
  [/guildPrefab\/detail\d/, ({ number }) => qualityBanner(560, 170, number + 2)],
  [/heroReform\/img_reform(Atk|Def|Sup)/, ({ name }) => signIcon(REFORMS[name.slice(-3)], ACCENT, random(name))],
  [/heroReform\/img_skillUp/, ({ name }) => qualityFrame(260, 400, /Lock/.test(name) ? 1 : 4, true)],

  [
    /cloudSyncPrefab\/img_/,
    ({ name }) => signIcon(CLOUD_SIGNS[name.slice(name.lastIndexOf('_') + 1)], QUALITY[3], random(name)),
  ],

  [/collectBust\/88|collect\/(cpSkill|score_)/, ({ name, number }) => collectionPicture(name, number)],
  [/collect\/bg\/room_/, ({ number, r }) => background(COLLECTION_ROOMS[number - 1], r, 232, 312)],
  [/bgBarColor\//, ({ number }) => ribbon(1280, 260, quality(number))],

  // The academy.
  [/militaryCollege\/(select|skillStudy)/, ({ name }) => plateButton(250, 92, ACCENT, name.endsWith('1'))],
  [/militaryCollege\/img_\w+SkillBg/, () => shade(112, 112)],
  [/militaryCollege\/tag_/, ({ name }) => ribbon(8, 96, quality(TAGS.indexOf(name.slice(4)) + 1))],
  [/dispatchPrefab\/star(\d)/, ({ number }) => starIcon(number > 1 ? '#ffc94d' : '#6d7f90')],
  [/dispatchPrefab\/img(\d)/, ({ number }) => qualityFrame(130, 96, number > 3 ? 2 : 1, true)],

  [/revStudyPerfab\/revStudy_/, ({ number }) => qualityFrame(124, 158, number, true)],
  [/reserchPrefab\/icon/, ({ number }) => qualityFrame(20, 20, [1, 3, 2][number - 1] ?? 1, true)],

  // What units, pilots and ships look like.
  [/heroHead\/|bossHPHead\/|previewHero\/head|monsterHead/, ({ name }) => unitHead(name)],
  [/heroBust(Min)?\/|heroDraw\/|heroPictureFetter\//, ({ name }) => unitCard(name)],
  [/reinforceDraw\/(?!robot)/, ({ name, r }) => itemIcon(name, r)],
  [/reinforceDrawCard\/title/, ({ number }) => ribbon(420, 70, quality(number))],
  [/userImageBust\/|collectBust\/|reinforce(Draw|\/bigImg)\//, ({ name }) => unitBust(name)],
  [/heroPicture(Battle)?\/|previewHero\/|openWeekGift\/\d/, ({ name }) => unitPicture(name)],
  [/peopleHead\/|headFrame/i, ({ number }) => headFrame(number)],
  [/itemIcon(Min)?\/robot_/, ({ name }) => unitHead(name)],
  [/reinforce\/icon\//, ({ name }) => unitHead(`robot_${name}`)],
  [/artifact_8\d|pilotBust\/8\d/, ({ number }) => itemIcon(RELICS[number] ?? 'badge', random(`relic ${number}`))],
  [/peopleHeadMilitary/, ({ number, r }) => personHead(r, OUTFITS[number])],
  [/userImageP(vp|ortrait)/, ({ number, r }) => personBust(r, OUTFITS[number])],
  [/pilotHead|itemIcon\/(driver|97)/, ({ number, r }) => personHead(r, suitOf(number))],
  [/pilotBust|commander\/commander/, ({ number, r }) => personBust(r, suitOf(number))],
  [/instructorHead/, ({ r }) => personHead(r)],
  [/revStudyBust|instructorHalf|zevroRoad\/reward/, ({ r }) => personBust(r)],
  [/mother_?ship|carrierPic\d?\/_img|iconTech/i, ({ name }) => shipPicture(name)],
  [/tacticsIcon\//, ({ number }) => skillIcon(random(`tactics ${number}`))],

  // Signs and frames of grades, camps, jobs and ranks.
  [/guildPrefab\/win$/, ({ r }) => signIcon('check', '#3fae62', r)],
  [/guildPrefab\/fail$/, ({ r }) => signIcon('cross', '#c8473f', r)],
  [
    /commanderStudy\/|commander\/attribute/,
    ({ number }) => (number ? campIcon(number) : signIcon('knowledge', ACCENT, random('knowledge'))),
  ],
  [/itemInfoColorBg\//, ({ number }) => qualityBanner(420, 160, number)],
  [/common_frame\/item_big_/, ({ number }) => itemCard(122, 148, number)],
  [/common_frame\/item_|card_di_|labBg/, ({ number }) => qualityFrame(100, 100, number, true)],
  [/heroHonor\//, ({ number }) => titlePlate(quality(2 + (number % 5)))],
  [/exskill_mark\//, ({ number }) => campIcon(number)],
  [
    /varkonReMakePrefab\/UI_YX/,
    ({ name, number }) =>
      signIcon('talent', name.endsWith('x') ? '#4a6478' : quality(number + 1), random(`talent ${number}`)),
  ],
  [/img_awakeQuaUI/, ({ number }) => shine(300, 300, 5 + (number % 3))],
  [/img_awakeQuaEq/, ({ number }) => qualityFrame(100, 100, 5 + (number % 3), true)],
  [/img_color_min_/, ({ number }) => qualityFrame(100, 100, number, false)],
  [/img_color_|drawCard|DrawCard\/card/i, ({ number }) => qualityFrame(200, 260, number, false)],
  [/img_grade_/, ({ number }) => gradeBadge(number)],
  [/battleScore\/score_/, ({ name }) => scoreBadge(name.slice('score_'.length))],
  [
    /annihilationWin\/card_/,
    ({ name }) => qualityFrame(150, 210, ['B', 'A', 'S', 'SS', 'SSS'].indexOf(name.slice(5)) + 2, true),
  ],
  [/img_line_/, ({ number }) => ribbon(200, 6, quality(number))],
  [/race/i, ({ number }) => campIcon(number)],
  [/job|prof(ession)?/i, ({ number }) => jobIcon(number)],
  [/battleQueue\/dw/, () => plateButton(76, 28, '#4a6478', false)],
  [/rank\/rank[123]\b/, ({ number }) => rankBadge(number, MEDALS[number - 1])],
  [/\/pvp\w+\/img\/dw\d/, ({ number }) => rankBadge(number, TIERS[number - 1])],
  // Careers: three badges of each colour.
  [/carrierJx\d|meritorious\/rank/, ({ number }) => rankBadge(number - 1, quality(1 + Math.ceil(number / 3)))],
  [/rank|\/dw\d|[Ll]evelIcon/, ({ number }) => rankBadge(number)],
  [/\/star1?\/|xingxing/i, ({ name }) => starIcon(/hong/.test(name) ? QUALITY[6] : '#ffc94d')],

  // Things and abilities.
  [/itemIcon(Min)?\//, ({ name, r }) => itemIcon(name, r)],
  // Places without a skill.
  [/chipIcon_Lv0|heroReformIcon\/1000$/, () => qualityFrame(100, 100, 0, false)],
  // Attributes of skills look like all others.
  [/\/property\//, ({ name, r }) => attributeIcon(name) ?? signIcon(name, pick(QUALITY.slice(2, 6), r), r)],
  // A skill of chips keeps its sign at each level.
  [/chipSkillIcon\//, ({ name }) => skillIcon(random(`chip ${name.split('_')[0]}`))],
  [/skill|tactics|reformIcon/i, ({ r, name }) => skillIcon(r, name)],
  [/formation_/, ({ number }) => formationIcon(number)],
  [/productLogo\//, ({ name, r }) => signIcon(name, pick(QUALITY.slice(2), r), r)],
  [/(jumpIcon|unlockPrefab)\//, ({ name, r }) => placeSign(name) ?? signIcon(name, pick(QUALITY.slice(2, 6), r), r)],
  [/buff|property|attr|condition|lock|gou|check/i, ({ name, r }) => signIcon(name, pick(QUALITY.slice(2, 6), r), r)],

  [/recommendedLineup\/banner_counter/, counterWheel],

  // Places.
  [/mapTile|tile|block|diamond_/i, ({ r }) => mapTile(128, 80, r)],
  [/logo/i, () => logo(400, 140)],
  [/(^|\/)bg\/|background|plotChartlet|adventureMap|newWorld\/\w*bg|\/map\//, ({ name, r }) => background(name, r)],
  [/giftPush|banner|activity\/\w+\/bg|_bg$|Bg$/, ({ name, r }) => banner(640, 260, name, r)],

  // Parts of screens.
  [/mask/i, () => shade(100, 100)],
  [/queue/i, ({ number }) => plateButton(64, 28, QUALITY[2 + (number % 5)], true)],
  [
    /(btn|button|tab|paging|pregress|select)/i,
    ({ name }) => plateButton(180, 56, ACCENT, /sel|_1$|lit|on$/i.test(name)),
  ],
  [/title|text|ribbon/i, () => ribbon(320, 44, ACCENT)],
  [/frame|cell|card|bg|di$/i, ({ number }) => qualityFrame(160, 160, number % QUALITY.length, true)],
  [/./, ({ path }) => itemIcon(path.split('/').slice(-2).join('/'), random(path))],
];

/**
 * Expects a path without a file ending; with one, patterns and checks that look at the end of a
 * name, such as endsWith('Sel'), would no longer fit. 'guildWar/cellBig3' shows the way: the name
 * is 'cellBig3', the number 3, the first row that fits is that of guildWar/cell, and it calls
 * warPlate(3, true) for the large plate in the third guild's colour.
 */
export function drawPicture(path: string): string {
  // Without a slash lastIndexOf gives -1 and the slice starts at 0, so a bare name stays whole.
  const name = path.slice(path.lastIndexOf('/') + 1);
  // The number is the last run of digits, whatever letters follow it: 'tab_12_sel' gives 12,
  // 'a3_b7' gives 7 and a name without digits 0. Several rows subtract 1 to look it up in a list,
  // and some have a fallback for 0. The seed is the name and not the path, so the same name in two
  // folders starts from the same chance.
  const subject = { name, number: Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0), r: random(name), path };
  // The ! holds because the last pattern matches any character, so a path with at least one letter
  // finds a row; an empty path would throw here. If the last row were removed or narrowed, paths
  // that fit nothing else would fail as well.
  const draw = KINDS.find(([words]) => words.test(path))![1];
  // Rows may ignore the subject: warGround and hitPoint take no argument, so the paths of their
  // rows share one picture. Others make a generator with a seed of their own so that relatives
  // match: '5_lock' and '5' in nextChapter both use 'chapter 5'.
  const svg = draw(subject);
  // A name may end with the size it is wanted in, as 'title_320x44' does. The measures need two to
  // four digits and a _ or - before them, so 'a_5x7' doesn't count.
  const size = /[_-](\d{2,4})x(\d{2,4})$/.exec(name);
  // Changes the outer measures alone; the coordinates inside stay as drawn. Without a g flag just
  // the first pair in the text is replaced, and rects further in keep theirs. This relies on the
  // outermost element having its width directly before its height, one space apart, in double
  // quotes and as plain numbers; in another form the pattern would hit a rect inside or nothing at
  // all.
  return size ? svg.replace(/width="[\d.]+" height="[\d.]+"/, `width="${size[1]}" height="${size[2]}"`) : svg;
}
