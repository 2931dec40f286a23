import { isEqual, pick, pickBy, range, sample, sortBy } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { GuildMemberEntry, GuildPlayerBrief, GuildRecord, GuildSummary, Position } from '@/guild/core/GuildRecord';
import type { GuildCommand } from '@/guild/core/guildHelper';
import { either, int, listOf, oneOf, shape, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { runningBattles } from '../../battle/battles';
import { DAY, HOUR, MINUTE } from '../../durations';
import { type DeepPartial, feature, refuse, table } from '../../feature';
import { strengthInGuilds } from '../../guildWar/measure';
import { later } from '../../later';
import { endMembership, forMembers, NO_GUILD } from '../../members';
import { DELETED, merge } from '../../merge';
import { levelAt, OTHERS, oneOfMany } from '../../others';
import { meets, type Person, personBy } from '../../people';
import { daily, forever, keptFor } from '../../periods';
import { DIAMOND, type Player } from '../../player';
import { type Contestant, entrantOf, lookOf, profileOf } from '../../rankings';
import { refreshWeek, weekday } from '../../refreshDay';
import { combatNow } from '../app/account';
import { levelFor } from '../player/unlocks';
import { mentionedIn } from '../social/mentions';
import { joinAdventure, runningAdventure } from './guildAdventure';
import { note } from './guildLog';
import { firstGifts } from './guildWelfare';

/*
 * The sample player's guild, some others to join, and what members do in theirs. Every player has a copy of all of them.
 */

const NOT_ALLOWED = 2301;
const TOO_LATE = 2302;
const FULL = 2305;
const NAME_TAKEN = 2306;
const TOO_SOON = 2307;
const ENOUGH = 2308;

/** The feature that leads to guilds. */
const GUILDS_OPEN = 118;
export const OWN = 1001;
const PRICE = { id: DIAMOND, num: 500 };
const FOUNDER_VIP = 2;
/** They end with the membership. */
const BATTLES = [BATTLE_SCENE.GUILD_BOSS, BATTLE_SCENE.GUILD_ADV, BATTLE_SCENE.GUILD_WAR_NEW];
const command = either<GuildCommand>(
  shape({ cmd: oneOf(1), param: shape({ toUserId: int, position: oneOf(2, 3, 4) }) }),
  shape({ cmd: oneOf(2, 3), param: shape({ text }) }),
  shape({ cmd: oneOf(4), param: shape({ limitLevel: int }) }),
  shape({ cmd: oneOf(5), param: shape({ flag: text }) }),
  shape({ cmd: oneOf(7), param: shape({ outo: int }) }),
);

/** When the parts of the guild open. */
const UNLOCKS = [
  [206, 'level=40'],
  [223, 'level=20'],
  [224, 'level=30'],
  [225, 'level=25'],
] as const;

// ---- Who is in which guild

const POSITIONS: Position[] = [1, 2, 3, 3];
const FIRST = 7_000;
/** The members of each guild have numbers of their own; after those of a guild come who want to be in it. */
const SEATS = 40;

const GUILDS = [
  // id, name, flag, exp, members, activity, lowest level, server, who is known from elsewhere
  [OWN, '曙光先遣队', '1-1', 6_450, 15, 2_350, 1, 1, [0, 2]],
  [1002, '银河拓荒者', '2-3', 9_600, 24, 4_310, 1, 1, [4, 14]],
  [1003, 'Blue Meridian', '4-2', 4_200, 17, 2_980, 30, 1, [6, 10]],
  [1004, '深空信标', '3-5', 21_000, 28, 5_650, 60, 2, []],
  [1005, '第九舰队', '5-1', 1_300, 9, 860, 1, 2, [1, 3, 5, 7]],
  [1006, 'Night Harbour', '6-4', 300, 3, 120, 1, 1, [12]],
  [1007, '不眠灯塔', '', 2_700, 12, 1_540, 70, 1, [8]],
] as const;

/** Guilds stay on their servers, whoever joins them. The first one is at home wherever the player is, as are founded ones. */
const serverOf = (player: Player, guildId: number): number =>
  GUILDS.find(([id]) => id === guildId && id !== OWN)?.[7] ?? Number(player.gameId);

/** One of those who are in guilds or want to be: they do something for theirs every day. */
export const oneInGuilds = (i: number) => {
  return { ...oneOfMany(FIRST + i, i), logoutTime: Date.now() - (1 + (i % 20)) * HOUR };
};

/** Who is in which guild without the player's doing; nobody is in two of them. */
const homes = new Map<number, readonly number[]>(
  GUILDS.map(([guildId, , , , num, , , , known], nth) => {
    const many = Array.from({ length: num - known.length }, (_, i) => FIRST + SEATS * nth + i);
    return [guildId, [...many, ...known.map((place) => OTHERS[place].userId)]];
  }),
);

/** The guilds that the player has left, as they were then: whoever comes back finds them so. */
const leftBehind = keptFor(forever, () => new Map<number, GuildRecord>());

/** Who is in a guild that isn't the player's. */
export function idsIn(player: Player, guildId: number): readonly number[] {
  const left = leftBehind(player).get(guildId);
  if (!left) return homes.get(guildId) ?? [];
  return sortBy(Object.values(left.userMap), ['position']).map(({ userId }) => userId);
}

/** What a guild's list tells of somebody; it is told again when it has changed. */
const briefOf = ({ combat, logoutTime, flag, gender, ...person }: Person): GuildPlayerBrief => {
  const { userId, nickname, level, headFrame, title, online } = person;
  const looks = { flag: `${flag}`, headFrame, gender: `${gender}`, title };
  return { userId, nickname, level, ...looks, combatArr: [combat], online, loginTime: logoutTime };
};

const memberOf = (player: Player, userId: number, i: number, position = POSITIONS[i] ?? 4): GuildMemberEntry => {
  return { userId, position, userActive: 5200 - (i % 20) * 230, userData: briefOf(personBy(player, userId)!) };
};

/** The level that the player's guild took when somebody wanted to be in it. */
const tookLevel = keptFor(forever, () => new Map<number, number>());

/** The level that commanders have with so much combat, or that guilds and somebody's own take. */
function levelIn(player: Player, i: number, combat: number): number {
  const userId = FIRST + i;
  const [guildId, , , , , , limitLevel] = GUILDS[Math.floor(i / SEATS)];
  const least = homes.get(guildId)!.includes(userId) ? limitLevel : (tookLevel(player).get(userId) ?? 1);
  return Math.max(levelFor(GUILDS_OPEN), least, Math.min(oneInGuilds(i).level, levelAt(combat)));
}

meets((player, userId) => {
  const i = userId - FIRST;
  if (i < 0 || i >= SEATS * GUILDS.length) return undefined;
  const [guildId] = GUILDS[Math.floor(i / SEATS)];
  const combat = Math.round(strengthInGuilds(player) * (1.1 - (i % 24) * 0.025));
  return { ...oneInGuilds(i), level: levelIn(player, i, combat), combat, gameId: serverOf(player, guildId) };
});

/** The player may have let somebody into a guild, or expelled him. */
meets((player, userId) => {
  const own = guilds.get(player);
  if (own?.guildId && userId in own.userMap) {
    const { guildId, name, flag = '' } = own;
    return { guild: { guildId, name, flag } };
  }
  const home = summaries(player).find(
    ({ guildId }) => guildId !== own?.guildId && idsIn(player, guildId).includes(userId),
  );
  return home && { guild: { guildId: home.guildId, name: home.name, flag: home.flag ?? '' } };
});

/** Who is in another guild than the player's. */
export function membersOf(player: Player, guildId: number): Record<string, GuildMemberEntry> {
  const left = leftBehind(player).get(guildId)?.userMap ?? {};
  const entryOf = (userId: number, i: number): GuildMemberEntry => {
    return { ...memberOf(player, userId, i), ...pick(left[userId] ?? {}, ['position', 'userActive']) };
  };
  return Object.fromEntries(idsIn(player, guildId).map((userId, i) => [userId, entryOf(userId, i)]));
}

const LEVEL_NEEDS = [500, 1_500, 3_500, 7_000, 12_000, 20_000, 32_000, 0];
export const levelOf = (exp: number): number => {
  const index = LEVEL_NEEDS.findIndex((need) => need > exp);
  return index < 0 ? LEVEL_NEEDS.length : index + 1;
};

const mostMembers = (level: number): number => 12 + 3 * level;

/** The guild that has won the last match of all, and has a golden banner for it. */
const winners = new WeakMap<Player, number>();
const hasWon = (player: Player, guildId: number): boolean => guildId === (winners.get(player) ?? OWN);

export function honour(player: Player, guildId: number): void {
  winners.set(player, guildId);
  const own = guildOf(player).guildId;
  if (own) change(player, { isWarFirst: own === guildId });
}

/** What guilds say of themselves, and may change. */
const TOLD = ['name', 'flag', 'exp', 'active', 'limitLevel', 'recruitNotice'] as const;

/** The guilds of others, and those that the player has founded and left to somebody. */
function summaries(player: Player): GuildSummary[] {
  const left = leftBehind(player);
  const here = GUILDS.map(([guildId, name, flag, exp, , active, limitLevel], i) => {
    const recruitNotice = i % 2 ? '' : '欢迎每天在线的指挥官，一起征战星海！';
    const createTime = Date.now() - (40 - i) * DAY;
    return { guildId, name, flag, exp, active, limitLevel, createTime, recruitNotice };
  });
  const founded = [...left.values()].filter(({ guildId }) => !homes.has(guildId));
  const theirs = founded.map(({ guildId, name, exp }) => ({ guildId, name, exp }));
  return [...here, ...theirs].flatMap((guild) => {
    const { guildId } = guild;
    const told = { ...guild, ...pick<Partial<GuildRecord>, (typeof TOLD)[number]>(left.get(guildId) ?? {}, [...TOLD]) };
    const gameId = serverOf(player, guildId);
    const userNum = idsIn(player, guildId).length;
    return userNum ? [{ ...told, gameId, userNum, level: levelOf(told.exp), isWarFirst: hasWon(player, guildId) }] : [];
  });
}

const unitBonus = (level: number) => ({ hp_max: 800 * level, atk: 60 * level, def: 25 * level });
/** The level of their guild counts for the units of all members. */
addsInFights('heroAttr', (_unit, player) =>
  player.data.userData.guildId ? unitBonus(levelOf(guildOf(player).exp) - 1) : {},
);

const guilds = new WeakMap<Player, GuildRecord>();

/** The player's guild; without an id for those who are in none. */
export function guildOf(player: Player): GuildRecord {
  let guild = guilds.get(player);
  if (!guild) {
    const isIn = Boolean(player.data.userData.guildId);
    guild = isIn ? ownGuild(player) : guildWith({ userMap: {} });
    guilds.set(player, guild);
    // How strong members are goes by the player, whom the guild has made stronger.
    if (isIn) Object.assign(guild.userMap, membersOf(player, OWN));
  }
  return guild;
}

const LOOK = ['userId', 'nickname', 'level', 'flag', 'headFrame', 'gender', 'title'] as const;
const self = (player: Player, position: Position, userActive = 0): GuildMemberEntry => {
  const look = pick(player.data.userData as unknown as GuildPlayerBrief, LOOK);
  const combatArr = [combatNow(player)];
  const userData = { ...look, combatArr, online: true, loginTime: Date.now() };
  return { userId: player.userId, position, userActive, userData };
};

/** The server leaves the rest to the client. */
const guildWith = (record: Partial<GuildRecord>): GuildRecord =>
  ({
    automaticJoin: 1,
    limitLevel: 1,
    active: 0,
    applyMap: {},
    kickMap: {},
    kickWaitTime: 0,
    dissolutionTime: 0,
    guildBossMap: { bossId: 1, bossHpMap: { hp: 0, hpMax: 6_000_000 }, everyDayKillBossCount: 0 },
    giftData: {},
    adventureData: { advMapId: 0, moralePoint: 200 },
    ...record,
  }) as GuildRecord;

const [[, NAME, FLAG, START, , ACTIVITY]] = GUILDS;

const ownGuild = (player: Player): GuildRecord =>
  guildWith({
    guildId: OWN,
    name: NAME,
    flag: FLAG,
    exp: START,
    level: levelOf(START),
    active: ACTIVITY,
    guildNotice: '每晚八点半首领战，捐献别忘了！',
    recruitNotice: '活跃公会，新人有人带。',
    automaticJoin: 0,
    userMap: { [player.userId]: self(player, 2, 4_760) },
    isWarFirst: hasWon(player, OWN),
    applyMap: Object.fromEntries([15, 16, 17].map((i) => [FIRST + i, 1])),
    guildBossMap: { bossId: 2, bossHpMap: { hp: 12_400_000, hpMax: 18_000_000 }, everyDayKillBossCount: 0 },
    giftData: firstGifts(player),
    adventureData: runningAdventure(player),
  });

/** Changes the player's guild; the client hears of it before the reply that follows. */
export function change(player: Player, delta: DeepPartial<GuildRecord> | object): void {
  player.push('on_guild_change', merge(guildOf(player), delta));
}

mentionedIn((player) => (isInGuild(player) ? guildOf(player) : undefined), change);

const toldToday = keptFor(daily, () => ({ isDone: false }));

/**
 * What the guild's list tells of its members is what their cards say: names and looks change, and all get stronger. When
 * they have come last is told once a day.
 */
function tellNews(player: Player): void {
  const { userMap } = guildOf(player);
  const isNewDay = !toldToday(player).isDone;
  toldToday(player).isDone = true;
  const news = Object.values(userMap).flatMap(({ userId, position, userData = { userId } }) => {
    const person = personBy(player, userId);
    const now = userId === player.userId ? self(player, position).userData! : person && briefOf(person);
    const changed = pickBy(
      now ?? {},
      (value, name) => (isNewDay || name !== 'loginTime') && !isEqual(value, userData[name]),
    );
    return Object.keys(changed).length > 0 ? [[userId, { userData: changed }] as const] : [];
  });
  if (news.length > 0) change(player, { userMap: Object.fromEntries(news) });
}

const nameOf = (player: Player, userId: number): string => guildOf(player).userMap[userId]?.userData?.nickname ?? '';

/** What others have to tell a player who is new in a guild. */
export const onJoin: ((player: Player) => void)[] = [];

function join(player: Player, guild: GuildRecord): void {
  // Lucky gifts that he has yet to send come along: he has paid for them.
  const { userId } = player;
  const lucky = guildOf(player).giftData?.luckyGiftNumMap?.[userId] ?? {};
  const luckyGiftNumMap = { ...guild.giftData?.luckyGiftNumMap, [userId]: { ...lucky } };
  guilds.set(player, { ...guild, giftData: { ...guild.giftData, luckyGiftNumMap } });
  player.changeUser({ guildId: guild.guildId });
  player.push('on_guild_data', guildOf(player));
  for (const tell of onJoin) tell(player);
  joinAdventure(player);
  note(player, 1, entrantOf(player));
}

/** The guilds that the server tells of; the player's own among them. */
export function known(player: Player): GuildSummary[] {
  const guild = guildOf(player);
  const [gameId, userNum] = [serverOf(player, guild.guildId), Object.keys(guild.userMap).length];
  const own = { ...guild, active: activeOf(player), gameId, userNum };
  const others = summaries(player).filter(({ guildId }) => guildId !== guild.guildId);
  return guild.guildId ? [own, ...others] : others;
}

// ---- How they rank

const placeOf = (player: Player, userId: number): Omit<Contestant, 'figure'>[] => {
  if (userId === player.userId) return [profileOf(player)];
  const person = personBy(player, userId);
  return person ? [lookOf(person)] : [];
};

/** Members of the player's guild, by what each has done. */
export const membersWith = (player: Player, done: Readonly<Record<string, number>>): Contestant[] =>
  player.data.userData.guildId
    ? Object.entries(done).flatMap(([id, figure]) => placeOf(player, Number(id)).map((one) => ({ ...one, figure })))
    : [];

/** The other members of the player's guild. */
export const othersIn = (player: Player) =>
  Object.values(guildOf(player).userMap).filter(({ userId }) => userId !== player.userId);

/** What each of them adds in a day, of EXP as well. */
export const DAILY_ACTIVITY = 40;

/** The guild's activity in the present week, to which the others add on days on which the player doesn't come. */
export function activeOf(player: Player): number {
  const { day, present } = player;
  const isSameWeek = refreshWeek(day) === refreshWeek(present);
  const before = isSameWeek ? (guildOf(player).active ?? 0) : 0;
  return before + DAILY_ACTIVITY * othersIn(player).length * (isSameWeek ? present - day : weekday(present));
}

/** What the player has done for the guild, and the others together: more by those who are more active. */
export function sharedOut(player: Player, own: number, others: number): Record<string, number> {
  const members = othersIn(player);
  const all = members.reduce((sum, { userActive = 0 }) => sum + userActive, 0);
  const shares = members.map(({ userId, userActive = 0 }) => [userId, Math.round((others * userActive) / (all || 1))]);
  return { ...Object.fromEntries(shares), [player.userId]: own };
}

export const guildsWith = (player: Player, done: (guild: GuildSummary) => number): Contestant[] =>
  known(player).map((guild) => {
    const { guildId, name, flag, gameId } = guild;
    return { guildId, guildName: name, guildFlag: flag || '1-1', gameId, figure: done(guild) };
  });

const find = (player: Player, id: number): GuildSummary =>
  summaries(player).find(({ guildId }) => guildId === id) ?? refuse(NOT_ALLOWED);

const positionOf = (player: Player): Position => guildOf(player).userMap[player.userId]?.position ?? 4;

/** Whether the player decides for the guild. */
export const isOfficer = (player: Player): boolean => positionOf(player) <= 2;

/** Whoever has just joined had no part in what was there before. */
export const hasServed = (player: Player): boolean => Boolean(guildOf(player).userMap[player.userId]?.userActive);

const hasRoom = ({ userMap, exp }: GuildRecord): boolean => Object.keys(userMap).length < mostMembers(levelOf(exp));

// ---- Who comes

function admit(player: Player, userId: number): void {
  change(player, {
    applyMap: { [userId]: DELETED },
    // What somebody gave before was for another guild.
    userMap: { [userId]: { ...memberOf(player, userId, userId - FIRST, 4), userActive: 0 } },
  });
  note(player, 1, { nickname: nameOf(player, userId) });
}

/** Whom the player has refused or expelled; they don't ask again. */
const turnedAway = keptFor(forever, () => new Set<number>());

/** Applications that nobody answers keep others away. */
const MOST_APPLICANTS = 5;
const LATELY = 8;

/** Somebody without a guild who fits wants to be in the player's, and simply joins where all may. */
function attract(player: Player): void {
  const { userMap, applyMap = {}, limitLevel = 1, automaticJoin } = guildOf(player);
  const applicants = Object.keys(applyMap);
  if (!hasRoom(guildOf(player)) || applicants.length >= MOST_APPLICANTS) return;
  const taken = new Set([
    ...summaries(player).flatMap(({ guildId }) => idsIn(player, guildId)),
    ...[...Object.keys(userMap), ...applicants].map(Number),
    ...turnedAway(player),
  ]);
  const free = range(SEATS * GUILDS.length)
    .map(oneInGuilds)
    .filter(({ userId, level }) => !taken.has(userId) && level >= limitLevel);
  if (free.length === 0) return;
  // Who looks for a guild has been there lately.
  const { userId } = sample(sortBy(free, [({ logoutTime }) => -logoutTime]).slice(0, LATELY));
  tookLevel(player).set(userId, limitLevel);
  if (automaticJoin) {
    admit(player, userId);
    return;
  }
  change(player, { applyMap: { [userId]: 1 } });
  player.push('new_member_req', {});
}

/** The first one comes while a new master still looks around. */
const FIRST_MEMBER = 90;

function mayDecide(player: Player): void {
  if (!isOfficer(player)) refuse(NOT_ALLOWED);
}

/** The masters decide about those below them. */
function mayManage(player: Player, userId: number): GuildMemberEntry {
  const member = guildOf(player).userMap[userId];
  if (!isOfficer(player) || !member || member.position <= positionOf(player)) return refuse(NOT_ALLOWED);
  return member;
}

/** How many can hold a position. */
const MOST: Record<Position, number> = { 1: 1, 2: 2, 3: 4, 4: Number.POSITIVE_INFINITY };

function appoint(player: Player, { toUserId, position: nowPosition }: { toUserId: number; position: Position }): void {
  const { position } = mayManage(player, toUserId);
  if (nowPosition <= positionOf(player)) refuse(NOT_ALLOWED);
  const there = Object.values(guildOf(player).userMap).filter((member) => member.position === nowPosition);
  if (there.length >= MOST[nowPosition]) refuse(ENOUGH);
  change(player, { userMap: { [toUserId]: { position: nowPosition } } });
  note(
    player,
    5,
    Object.assign(entrantOf(player), { changeNickname: nameOf(player, toUserId), nowPosition, position }),
  );
}

export const isInGuild = ({ data }: Player): number => Number(Boolean(data.userData.guildId));

export default feature({
  sample: ({ uid }) => ({ userData: { guildId: /^(new|cadet|guest)/.test(uid) ? 0 : OWN, exitGuildTime: 0 } }),
  settled: (player) => isInGuild(player) && tellNews(player),
  entered: (player) => {
    if (isInGuild(player)) change(player, { userMap: { [player.userId]: { userData: { loginTime: Date.now() } } } });
  },
  newDay: (player) => {
    if (isInGuild(player)) attract(player);
  },

  routes: {
    'game.guildHandler.getMyGuildMsg': (player) => player.push('on_guild_data', guildOf(player)),
    'game.guildHandler.guildList': (player) => ({ guild: known(player) }),

    'game.guildHandler.searchGuildByName': takes({ searchName: text }, (player, { searchName }) => {
      // The game asks without spaces.
      const plain = (text: string): string => text.toLowerCase().replace(/\s/g, '');
      return { guild: known(player).filter(({ name }) => plain(name).includes(plain(searchName))) };
    }),

    'game.guildHandler.getGuildUserList': takes({ guildId: int }, (player, { guildId }) => {
      if (guildId === guildOf(player).guildId) return { userMap: guildOf(player).userMap };
      return { userMap: membersOf(player, find(player, guildId).guildId) };
    }),

    /** All guilds take whoever fits. */
    'game.guildHandler.applyGuild': takes({ guildId: int }, (player, { guildId }) => {
      const { exitGuildTime, level } = player.data.userData;
      const guild = find(player, guildId);
      if (isInGuild(player) || level < (guild.limitLevel ?? 1)) refuse(NOT_ALLOWED);
      if (Number(exitGuildTime) > Date.now()) refuse(TOO_SOON);
      if (guild.userNum! >= mostMembers(guild.level)) refuse(FULL);
      const userMap = { ...membersOf(player, guildId), [player.userId]: self(player, 4) };
      const told = pick(guild, ['guildId', 'level', 'isWarFirst', ...TOLD]);
      join(player, guildWith({ ...leftBehind(player).get(guildId), ...told, userMap }));
    }),

    'game.guildHandler.createGuild': takes(
      { name: text, flag: text, guildNotice: text, automaticJoin: int, limitLevel: int },
      (player, wish) => {
        if (isInGuild(player) || player.data.userData.vip < FOUNDER_VIP) refuse(NOT_ALLOWED);
        if (known(player).some(({ name }) => name === wish.name)) refuse(NAME_TAKEN);
        player.spend([PRICE]);
        const userMap = { [player.userId]: self(player, 1) };
        join(
          player,
          guildWith({ ...wish, guildId: 2000 + Math.floor(Math.random() * 8000), exp: 0, level: 1, userMap }),
        );
        const { guildId } = guildOf(player);
        later(FIRST_MEMBER, () => guildOf(player).guildId === guildId && attract(player));
      },
    ),

    ...forMembers({
      /** A master leaves last. */
      'game.guildHandler.exitGuildList'(player) {
        if (positionOf(player) === 1 && othersIn(player).length > 0) refuse(NOT_ALLOWED);
        endMembership(player);
        leftBehind(player).set(guildOf(player).guildId, { ...guildOf(player) });
        note(player, 2, entrantOf(player));
        change(player, { guildId: 0, level: 0, userMap: { [player.userId]: DELETED } });
        player.changeUser({ guildId: 0, exitGuildTime: Date.now() + 2 * MINUTE });
        for (const scene of BATTLES) runningBattles(player).delete(scene);
      },

      'game.guildHandler.getGuildApplyList': takes({ guildId: int }, (player) => {
        const ids = Object.keys(guildOf(player).applyMap ?? {}).map(Number);
        return {
          applyMap: Object.fromEntries(ids.map((id) => [id, { userId: id, userData: briefOf(personBy(player, id)!) }])),
        };
      }),

      'game.guildHandler.agreeGuild': takes({ toUserId: int }, (player, { toUserId }) => {
        mayDecide(player);
        if (!guildOf(player).applyMap?.[toUserId]) refuse(TOO_LATE);
        if (!hasRoom(guildOf(player))) refuse(FULL);
        admit(player, toUserId);
      }),

      'game.guildHandler.refuseGuild': takes({ toUserId: int }, (player, { toUserId }) => {
        mayDecide(player);
        turnedAway(player).add(toUserId);
        change(player, { applyMap: { [toUserId]: DELETED } });
      }),

      'game.guildHandler.kickGuildUser': takes({ toUserId: int }, (player, { toUserId }) => {
        mayManage(player, toUserId);
        const kickNickname = nameOf(player, toUserId);
        turnedAway(player).add(toUserId);
        const gone = { [toUserId]: DELETED };
        const guildGVGData = { commanderMap: gone, applyCommanderMap: gone, entrustMap: gone };
        change(player, { userMap: gone, guildGVGData });
        note(player, 4, {
          get operationNickName() {
            return player.data.userData.nickname;
          },
          kickNickname,
        });
      }),

      'game.guildHandler.changeGuildList': takes({ changeUserId: int }, (player, { changeUserId }) => {
        mayManage(player, changeUserId);
        if (positionOf(player) !== 1) refuse(NOT_ALLOWED);
        change(player, { userMap: { [changeUserId]: { position: 1 }, [player.userId]: { position: 4 } } });
        note(player, 3, { nickname: nameOf(player, changeUserId) });
      }),

      'game.guildHandler.setGuild': takes({ params: listOf(command) }, (player, { params }) => {
        mayDecide(player);
        for (const { cmd, param } of params) {
          if (cmd === 1) appoint(player, param);
          else if (cmd === 2) change(player, { guildNotice: param.text });
          else if (cmd === 3) change(player, { recruitNotice: param.text });
          else if (cmd === 7) change(player, { automaticJoin: param.outo });
          else change(player, param);
        }
      }),
    }),
  },

  tables: {
    guildConfig: Object.entries({
      master_limit_count: [1, 2, 3, 4, 14, 15, 16],
      submaster_limit_count: [1, 2, 3, 14, 15, 16],
      offical_limit_count: [1, 16],
      member_limit_count: [],
      guild_position_master: ['guild_position_master'],
      guild_position_submaster: ['guild_position_submaster'],
      guild_position_offical: ['guild_position_offical'],
      guild_position_member: ['guild_position_member'],
      guild_default_in: ['guild_noticeIn'],
      guild_default_out: ['guild_noticeOut'],
      submaster_limit: [MOST[2]],
      offical_limit: [MOST[3]],
      guild_dismiss_time: [3],
      create_guild_diamond_cost: [PRICE],
      create_guild_vip_limit: [FOUNDER_VIP],
      guild_name_length_min: [4],
      guild_name_length_max: [14],
      level_limit_count: [1, 20, 30, 40, 50, 60, 70],
    }).map(([id, value]) => ({ id, value })),
    guildLevel: LEVEL_NEEDS.map((level_up_need, i) => ({
      id: i + 1,
      level_up_need,
      member_max: mostMembers(i + 1),
      stats_bonus: [unitBonus(i)],
      daily_cost: 50 * (i + 1),
      daily_cost_storage: 500 * (i + 1),
    })),
    system_open: UNLOCKS.map(([id, condition]) => ({
      id,
      condition,
      icon: '',
      text: 'unlock_tip_level',
      sys_name: 'guild_title',
      sys_desc: 'guild_title',
    })),
    guildFlag: table(
      ['id', 'type', 'available', 'smallname'],
      [1, 2].flatMap((type) => [1, 2, 3, 4, 5, 6].map((n) => [type * 100 + n, type, 1, `${n}`] as const)),
    ),
  },

  texts: {
    guild_noticeIn: ['会长还没有写下公告。', 'The master has not written a notice yet.'],
    guild_noticeOut: ['欢迎志同道合的指挥官加入！', 'Like-minded commanders are welcome!'],
    guild_position_master: ['会长', 'Master'],
    guild_position_submaster: ['副会长', 'Vice master'],
    guild_position_offical: ['官员', 'Officer'],
    guild_position_member: ['成员', 'Member'],
    '7_guild7': ['领取礼物', 'Gifts'],
    '7_guild8': ['申请待批', 'Applicants'],
    '7_guild27': ['可赠礼物', 'To send'],
    '7_guild55': ['可挑战', 'Fight'],
    '7_guild56': ['可捐献', 'Donate'],
    '7_guild201': ['领取奖励', 'Rewards'],
    '7_guild202': ['可升级', 'Level up'],
    '7_guild203': ['可派遣', 'Tasks'],
    '9_guild_61': ['可开宝箱', 'Boxes'],
    '9_guild_62': ['可挑战', 'Fight'],
    '9_guild_41': ['公会等级达到 {0} 级后开放', 'Opens at guild level {0}'],
    guild_dismiss_notice: [
      '公会资金不足以维持运转已有 {0} 天，不久将解散。请尽快捐献！',
      'The guild hasn’t been able to pay its upkeep (days: {0}) and will soon be dissolved. Donate!',
    ],
    guild_kick_master_notice: [
      '会长已长时间没有上线，你是否同意弹劾？弹劾成功后将由职位最高的成员接任。',
      'The master has not been seen for long. Do you support the impeachment? The next in rank would take over.',
    ],
    '4_guild137': ['你已不再是该公会的成员。', 'You are no longer a member of this guild.'],
    '4_guild142': ['弹劾倒计时 {0}', 'Impeachment ends in {0}'],
    '4_guild19': ['在线', 'Online'],
    '4_guild20': ['离线', 'Offline'],
    '4_guild55': ['弹劾会长', 'Impeach'],
    '4_guild56': ['任命副会长', 'Make vice master'],
    '4_guild57': ['任命官员', 'Make officer'],
    '4_guild58': ['降为成员', 'Demote'],
    '4_guild59': ['降为成员', 'Demote'],
    '4_guild60': ['转让会长', 'Hand over'],
    '4_guild61': ['移出公会', 'Expel'],
    '4_guild62': ['退出公会', 'Leave'],
    '4_guild64': ['任命成功', 'Appointed'],
    '4_guild65': ['已降为成员', 'Now a member again'],
    '4_guild66': ['申请成功', 'Your application has succeeded'],
    '4_guild68': ['会长已转让', 'The guild has a new master'],
    '4_guild69': ['已退出公会', 'You have left the guild'],
    '4_guild70': ['已支持弹劾', 'You support the impeachment'],
    '4_guild113': ['已移出公会', 'Expelled from the guild'],
    '4_guild115': ['副会长人数已满', 'There are enough vice masters'],
    '4_guild116': ['官员人数已满', 'There are enough officers'],
    '11_guild16': ['活跃 {0}', 'Activity {0}'],
    '11_guild17': ['成员 {0}', 'Members {0}'],
    '11_guild18': ['本周活跃 {0}', 'Activity this week {0}'],
    '11_guild20': ['上次登录 {0}', 'Last login {0}'],
    '4_guild94': ['职位 {0}', '{0}'],
    '4_guild91': ['等级达到 {0} 级可申请', 'From level {0}'],
    '7_guild98': ['该公会人数已满', 'This guild is full'],
    '7_guild215': ['{0}天{1}小时后可再次加入公会', 'You can join a guild in {0}d {1}h'],
    '7_guild216': ['{0}小时{1}分后可再次加入公会', 'You can join a guild in {0}h {1}m'],
    '7_guild217': ['{0}分{1}秒后可再次加入公会', 'You can join a guild in {0}m {1}s'],
    '7_guild219': ['没有找到该公会', 'No guild has this name'],
    '4_guild27': ['需要VIP{0}', 'Needs VIP {0}'],
    '4_guild29': ['请输入公会名称', 'Name of the guild'],
    '4_guild30': ['请输入公会公告', 'Notice for the members'],
    '4_guild31': ['自动加入', 'Open to all'],
    '4_guild32': ['需要审批', 'By approval'],
    '4_guild34': ['公会名称不能为空', 'The guild needs a name'],
    '4_guild97': [
      '名称长度应为 {0}～{1} 个字符（汉字算两个）',
      'The name must have {0} to {1} characters (Chinese ones count as two)',
    ],
    '4_guild98': ['请输入招募宣言', 'What outsiders read'],
    '4_guild132': ['设置已保存', 'Saved'],
    '6_guild_10001': ['名称包含敏感词', 'This name contains a banned word'],
  },

  codes: {
    [NOT_ALLOWED]: ['你没有权限进行此操作', 'You are not allowed to do this'],
    [NO_GUILD]: ['你还没有加入公会', 'You are in no guild'],
    [TOO_LATE]: ['该申请已被处理', 'Somebody else has answered this application'],
    [FULL]: ['公会人数已满', 'The guild is full'],
    [NAME_TAKEN]: ['该公会名称已被使用', 'Another guild has this name'],
    [TOO_SOON]: ['退出公会后需要等待一段时间才能加入', 'You left a guild only recently'],
    [ENOUGH]: ['该职位人数已满', 'There are enough members in this position'],
  },
});
