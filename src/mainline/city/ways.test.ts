import { useDemo, winStage } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import '@/features';
import { Invoke } from '@/core/services';
import { type Component, engine, type Node } from '@/engine';
import { ABYSS_REDS, AREAS, MAIN_LINE } from '@/guidance/navigation/areas';
import { pveAbyssHelper } from '@/modes/pve/abyss/pveAbyssHelper';
import { leadsSomewhere, refusalOf } from '@/player/jumpRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { activityEntries } from './activityEntries';
import { cityEntries } from './cityEntries';
import { CITY_REDS } from './cityReds';

interface Way {
  node: string;
  reds?: readonly Red[];
  open(): void;
}

/** Where a screen shows by its cells what a button counts as a whole. */
const BY_CELL: Partial<Record<Red, Red>> = {
  [Red.formation]: Red.formationQueue,
  [Red.HeroWearSkin]: Red.HeroWearSkinByHeroIdAlias,
  [Red.MainHeroLevelUp]: Red.MainHeroLevelUpByHeroIdAlias,
  [Red.MainHeroEquip]: Red.MainHeroEquipByHeroIdAlias,
  [Red.MainHeroChip]: Red.MainHeroChipByHeroIdAlias,
  [Red.AddPilotByMainHero]: Red.AddPilotByMainHeroIdAlias,
  [Red.MailUnread]: Red.MailUnreadById,
  [Red.MailReceiveEnable]: Red.MailReceiveEnableById,
  [Red.mainHerosRemains]: Red.mainHeroRemainsByHeroIdAlias,
  [Red.MainHerosPibro]: Red.MainHeroPibroByHeroIdAlias,
  [Red.ONEKEYFORGEREDPOINTALL]: Red.ONEKEYFORGEREDPOINT,
};
/** These are seen there without a dot: the letters, what can be put together, rewards that say so themselves. */
const BY_LOOK: readonly Red[] = [
  Red.MailServerRed,
  Red.BagPieceEnableUse,
  Red.ChapterReward,
  Red.onlineReward,
  Red.FristPayRed,
  Red.TaskZevroRoad,
  Red.SyncDataLinkReward,
];

const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const demo = await useDemo({ log: () => {} });
beforeAll(() => login());

const pause = (): Promise<void> => new Promise((next) => setTimeout(next, 5));
const layersOf = (canvas: Node): Node[] => canvas.children.flatMap(({ children }) => children);

/** The bar counts on every screen what is behind its buttons. */
const isInBar = (node: Node | null): boolean =>
  node !== null && (node.$navigationPrefab !== null || isInBar(node.parent));

/** What opens, and the red dots that are counted there once it is complete. */
async function follow(way: Way): Promise<{ screens: string[]; said: unknown; lost: string[] }> {
  const canvas = await stage();
  const before = new Set(layersOf(canvas));
  const fresh = () => layersOf(canvas).filter((node) => !before.has(node) && node.name !== 'Wait');
  const due = (way.reds ?? []).filter((red) => !BY_LOOK.includes(red) && ReminderProxy.getReminderCount(red) > 0);
  toast.mockClear();
  const registered = vi.spyOn(ReminderProxy, 'registerReminder');
  way.open();
  const missing = (): Red[] => {
    const counts = registered.mock.calls.filter(([owner]) => !isInBar((owner as Component).node));
    const counted = new Set(counts.flatMap(([, types]) => types));
    return due.filter((red) => !counted.has(red) && !counted.has(BY_CELL[red]!));
  };
  for (let left = 2000; left > 0 && toast.mock.calls.length === 0; left--) {
    if (fresh().length > 0 && missing().length === 0) break;
    engine.step(0.05);
    await pause();
  }
  const screens = fresh().map(({ name }) => name);
  const lost = screens.length > 0 ? missing().map((red) => Red[red]) : [];
  registered.mockRestore();
  return { screens, said: toast.mock.calls[0]?.[0], lost };
}

/** The bar counts these at its button for units, whose screen leaves them to others. */
const ELSEWHERE: readonly Red[] = [Red.PILOTBAG_ALLREMINDER, Red.formation];
const areas = [...AREAS, MAIN_LINE].map(({ node, screen, reds }): Way => {
  const open = () => {
    const path = screen!();
    if (path) openWanted(path, 'TopFullScreen');
  };
  return { node: `area ${node}`, reds: reds?.filter((red) => !ELSEWHERE.includes(red)), open };
});
/** The academy waits behind the bar of the carrier's screen. */
const { reds: CARRIER } = AREAS.find(({ node }) => node === '_btnMujian')!;
const city = cityEntries.map((entry): Way => {
  return entry.node === '_btnMujian' ? { ...entry, reds: CARRIER } : entry;
});
/** Tasks wait in the view behind the map. */
const TASKS: readonly Red[] = [Red.TaskDay, Red.TaskWeek, Red.TaskAchievement, Red.WarOrderDaily];
const toMap: Way = {
  ...areas.at(-1)!,
  node: '_btnReversi',
  reds: CITY_REDS.mainline.filter((red) => !TASKS.includes(red)),
};
const activities = activityEntries.map(({ node, open, list }) => ({ node, open, list }));

test('every button of the city and the bars opens a screen that lists what its red dot counts, or says why not', async () => {
  const dead: string[] = [];
  const lost: Record<string, string[]> = {};
  const offered = activities.filter(({ list }) => list().length > 0);
  for (const way of [...city, ...offered, ...areas, toMap] as Way[]) {
    const found = await follow(way);
    const isSilent = found.screens.length === 0 && (!found.said || found.said === 'code_404');
    if (isSilent) dead.push(way.node);
    if (found.lost.length > 0) lost[way.node] = found.lost;
  }
  expect({ dead, lost }).toEqual({ dead: [], lost: {} });
});

test('what is gone the next day calls from the city', () => {
  const called = new Set([...cityEntries.flatMap(({ reds = [] }) => reds), ...CITY_REDS.mainline]);
  const lapsing = [
    Red.reinforceBuildFree,
    Red.GuildWaring,
    Red.MILITARYCOLLEGESTUDYTRAINFREE,
    Red.fortSweep,
    Red.PVESPACETIMESWEEP,
    Red.bossCampaign,
    Red.pveAbyssRewardCount,
  ];
  expect(lapsing.filter((red) => !called.has(red))).toEqual([]);
});

test('once the rewards of the day are won the abyss calls no more, though invitations stay', () => {
  const left = vi.spyOn(pveAbyssHelper, 'getRewardsLeft').mockReturnValue({ left: 0, total: 3 });
  expect([ABYSS_REDS, Red.pveAbyssBeInBvitedMap].map((reds) => ReminderProxy.getReminderCount(reds))).toEqual([0, 1]);
  left.mockRestore();
});

test('no jump of the tables is dead, or closed without a word', () => {
  const dead: number[] = [];
  Invoke.Config.forEachTable('jump', (row) => {
    const jump = row.getInfo();
    if (!leadsSomewhere(jump.id) || refusalOf(jump.id, jump) === true) dead.push(jump.id);
  });
  expect(dead).toEqual([]);
});

test('recruiting calls beginners as soon as it is open, and not before', async () => {
  const waits = async (): Promise<boolean> => {
    await login('newcomer');
    return ReminderProxy.getReminderCount(CITY_REDS.recruit) > 0;
  };
  expect(await waits()).toBe(false);
  winStage(demo.player('newcomer', 1));
  expect(await waits()).toBe(true);
});

test('rewards of the growth road call once the map shows it', async () => {
  const player = demo.player('newroad', 1);
  player.gain([21_403, 21_404].map((id) => ({ id, num: 1 })));
  const waits = async (): Promise<boolean> => {
    winStage(player);
    await login('newroad');
    return ReminderProxy.getReminderCount(Red.TaskZevroRoad) > 0;
  };
  expect([await waits(), await waits()]).toEqual([false, true]);
});
