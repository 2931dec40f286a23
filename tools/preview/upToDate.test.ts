import { DAY } from '@demo/durations';
import { DELETED } from '@demo/merge';
import { rowsOf } from '@demo/raises';
import { mapValues, omitBy } from 'es-toolkit';
import { expect, test } from 'vitest';
import { SINGLES } from '@/bag/countOwned';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { personalHelper } from '@/social/personalHelper';
import { cardHelper } from '@/units/data/cardHelper';
import { CLOCK } from './lostAnswers';
import { demo, enterGame, open, run, screens, textsOn } from './play';
import { compareStayed } from './stayed';

const NO_WAY = 'Nothing leads from there to what would change it.';
const MOMENT = 'It tells of a moment.';
const GIVEN = 'It shows what it was given.';
const CHOICE = 'It opens on what concerns the player now; his own choice stays.';
const PARENT = 'The page around it draws it anew.';

const EXCEPTIONS: Record<string, string> = {
  assemble3d: 'Its seconds run down.',
  battleEndWin: MOMENT,
  buildDisplayHero: MOMENT,
  buildDisplayHeroItem: MOMENT,
  card_star_success: MOMENT,
  card_step_up: MOMENT,
  carrierCaptainSuccPrefab: MOMENT,
  carrierPageScienceSkillSuccPrefab: MOMENT,
  carrierPageSuccPrefab: MOMENT,
  embattleHeroSelect: PARENT,
  embattleHeroUnity: PARENT,
  equip_details: NO_WAY,
  equip_resonate: NO_WAY,
  equipWakeDetails: NO_WAY,
  guildAdventureBoxEntrancePrefab: MOMENT,
  guildAdventureMapPrefab: MOMENT,
  guildWarRecordPrefab: NO_WAY,
  heroItem: PARENT,
  huntHerosDetailsPrefab: NO_WAY,
  plotTipsPrefab: NO_WAY,
  pveMFResulttPrefab: MOMENT,
  pvpColstarLog: NO_WAY,
  pvpDuelHall: PARENT,
  pvpDuelInteract: PARENT,
  pvpDuelSchedule: PARENT,
  pvpDuelTip: NO_WAY,
  pvpEliteInteract: 'The match keeps the coins of its viewers.',
  rankSinglePrefab: GIVEN,
  remainsPreviewPrefab: NO_WAY,
  revStudyPrefab: CHOICE,
  userHeroInfo: GIVEN,
  varkonAwakeEqpActInfoPrefab: NO_WAY,
  varkonExUpJudgePrefab: NO_WAY,
  varkonHeroAttrPrefab: NO_WAY,
  varkonHeroSelectPrefab: 'The hub around it gives it the units.',
  varkonItem: PARENT,
  varkonSelectHeroLayerPrefab: 'The hub around it gives it the units.',
  vipPrefab: CHOICE,
  vipUpgradePrefab: MOMENT,
  wonderfulActivities: CHOICE,
  workShopGetItems: MOMENT,
};
/** Each change takes a while, so that some pages share it. */
const AT_ONCE = 6;
const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

// ---- What the player does elsewhere

const player = demo.player('demo');
const { bagData, userData } = player.data;

let names = 0;
/** On his card, which his head opens wherever it is shown. */
async function rename(): Promise<void> {
  player.changeUser({ renameCount: 0 });
  const nickname = `Newly${++names}`;
  personalHelper.modifyUserData({ nickname }, () => Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFO));
  await run(2, 8);
}

const [heroId, { wearEquipMap }] = Object.entries(bagData.heroMap).find(([, unit]) => unit.wearEquipMap)!;
const equipIds = Object.keys(wearEquipMap);
/** Of each kind of thing that stands for itself, one that the player hasn't got. */
const news = Object.keys(SINGLES).flatMap((type) => {
  const row = rowsOf('item').find(({ id, itemType }) => `${itemType}` === type && !player.has(Number(id)));
  return row ? [{ id: Number(row.id), num: 1 }] : [];
});
const singles = (): Record<string, object> =>
  Object.fromEntries(Object.values(SINGLES).map((map) => [map, { ...(bagData[map] as object) }]));
const owned = singles();

const { level } = userData;
const levels = mapValues(bagData.heroMap, (unit) => unit.level);

let isMore = true;
/** By turns he goes on with less than he had, and with more. */
async function live(): Promise<void> {
  isMore = !isMore;
  player.changeUser({
    vip: isMore ? 8 : 3,
    privilegeTime: isMore ? Date.now() + 9 * DAY : 0,
    level: isMore ? level : level - 1,
  });
  player.changeBag({ propMap: mapValues(bagData.propMap, () => ({ num: isMore ? 60_000 : 50_000 })) });
  player.changeBag({ heroMap: mapValues(levels, (was) => ({ level: isMore ? was + 1 : was })) });
  if (isMore) player.gain(news);
  else
    player.changeBag(
      mapValues(singles(), (records, map) =>
        mapValues(
          omitBy(records, (_, key) => key in owned[map]),
          () => DELETED,
        ),
      ),
    );
  cardHelper.wearEquip(heroId, isMore ? 0 : 1, equipIds);
  // By then the server has heard how strong he is, and has answered those who ask for it.
  await run(2, 4);
}

// ---- What his pages say then

/** The server tells of players' levels with their cards. */
const onCards = [level - 1, level].map((shown) => `Lv.${shown}`);
const textsOf = (page: Node | null): string[] =>
  page?.isValid ? textsOn(page).filter((text) => !CLOCK.test(text) && !onCards.includes(text)) : [];

/** Opens pages one above the other, and gives what they say after life has gone on. */
async function stay(paths: readonly string[]): Promise<Map<string, string[]>> {
  const pages = new Map<string, Node>();
  for (const path of paths) {
    const page = await open(path);
    // What depends on the player has figures, as has his name.
    if (textsOf(page).some((text) => /\d/.test(text))) pages.set(path, page!);
    else page?.destroy();
  }
  await live();
  const stayed = [...pages]
    .filter(([, page]) => page.isValid)
    .map(([path, page]) => ({ path, page, texts: textsOf(page) }));
  const { nickname } = userData;
  const named = (texts: readonly string[]): string[] => texts.filter((text) => text.includes(nickname));
  // Last, as it has many pages drawn anew.
  if (stayed.some(({ texts }) => named(texts).length > 0)) await rename();
  for (const one of stayed) {
    const renamed = one.texts.map((text) => text.replaceAll(nickname, userData.nickname));
    one.texts = [...renamed, ...(userData.nickname === nickname ? [] : named(textsOf(one.page)))];
  }
  return new Map(stayed.map(({ path, texts }) => [path, texts]));
}

await rename();
const paths = screens().filter(isTried);
const compare = compareStayed(paths, AT_ONCE, textsOf, stay);

test.each(paths)('%s shows what it would if it were opened anew', async (path) => {
  const [old, missing] = await compare(path);
  expect(old).toEqual(missing);
});
