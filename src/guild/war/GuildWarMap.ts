import { Invoke } from '@/core/services';
import type { GuildRecord, Position } from '../core/GuildRecord';
import { type GuildWarStrategicRecord, guildWarHelper, StrategicType } from './guildWarHelper';
import type { WarStatus } from './season';

/** The season's war on the map; without keys while there is none. */
export interface GuildWarRecord {
  status?: WarStatus;
  /** The season's number. */
  id?: number;
  seasonStartTimestamp?: number;
  seasonEndTimestamp?: number;
  mapDataMap?: {
    /** The points by "<x>-<y>". */
    map?: Record<string, GuildWarPointState>;
    /** What each team has done in this stage, by its owner and its number. */
    garrisonCountMap?: Record<string, Record<string, number>>;
    guildIdArr?: number[];
    mapId?: number;
  };
  recordBattleMap?: Record<string, GuildWarBattleRecord>;
  /** How many guilds there are in each tier. */
  danMap?: Record<string, number>;
}

export interface GuildWarPointState {
  /** Who holds it. */
  guildId?: number;
  /** Numbered from 0 without gaps. */
  atkGarrisonMap?: Record<string, GuildWarGarrison>;
  defGarrisonMap?: Record<string, GuildWarGarrison>;
}

/** A team that stands on a point. */
export interface GuildWarGarrison {
  guildId: number;
  userId: number;
  /** Which of the owner's teams it is, from 0. */
  index: number;
  action?: GarrisonAction;
  /** Where it stands. */
  data?: { id_x: string; id_y: string };
}

/** Of defenders: those that are committed can't go elsewhere. */
export enum GarrisonAction {
  idle,
  committed,
}

export interface GuildWarBattleRecord {
  userId: number;
  winFlag: number;
  atkGuildId: number;
  /** Nobody's for a point that no guild held. */
  defGuildId?: number;
  /** "<x>-<y>" */
  strPos: string;
}

/** A team, with the number of points on which it stands and the first of them. */
export interface GuildWarTeamCount {
  num: number;
  data: Pick<GuildWarGarrison, 'index' | 'data'>;
}

export interface GuildWarEntrustState {
  /** The commanders have the team until it is called back. */
  flag: boolean;
  /** Until when they keep one that was called back; 0 for none. */
  time: number;
}

const COLOURS = 8;

type Teams = Record<string, Record<string, GuildWarTeamCount>>;
type Enemies = Record<string, Record<string, Record<string, GuildWarGarrison>>>;

/** What follows from the map; worked out when it is asked for, and again after every change. */
interface Derived {
  colours?: Record<number, number>;
  own?: { cells: [x: string, y: string][]; keys: Set<string> };
  /** Teams by their owner and their number: those that are busy, and those that stand idle in defence. */
  teams?: { active: Teams; idle: Teams; others: Enemies };
}

/** What the guild store says of the season's map: whose points these are, and which teams stand on them. */
export abstract class GuildWarMap {
  protected gvgData: GuildWarRecord | null = null;
  private derived: Derived = {};

  abstract getData(): GuildRecord | null;
  abstract getOwnPosition(): Position;

  getGuildWarData(): GuildWarRecord | null {
    return this.gvgData;
  }

  private get map(): Record<string, GuildWarPointState> {
    return this.gvgData?.mapDataMap?.map ?? {};
  }

  /** After a change; the colours stay, so that no guild changes its own during a season. */
  protected forgetPoints(): void {
    this.derived = { colours: this.derived.colours };
  }

  protected forgetMap(): void {
    this.derived = {};
  }

  // ---- Guilds

  /** Gives every guild on the map its colour; the player's has the first. */
  setGuildWarColorData(): void {
    const own = this.getData()?.guildId;
    const holders = Object.values(this.map).flatMap(({ guildId }) => guildId || []);
    const guilds = new Set([...(this.gvgData?.mapDataMap?.guildIdArr ?? []), ...holders].sort((a, b) => a - b));
    if (own) guilds.delete(own);
    const others = [...guilds].map((id, i) => [id, 2 + (i % (COLOURS - 1))] as const);
    this.derived.colours = Object.fromEntries(own ? [[own, 1], ...others] : others);
  }

  /** The number of each guild's colour, from 1 to 8. */
  getGuildWarColorData(): Readonly<Record<number, number>> {
    if (!this.derived.colours) this.setGuildWarColorData();
    return this.derived.colours!;
  }

  /** The cells that the player's guild holds, with all four of big points. */
  getGuildWarMapArr(): readonly (readonly [x: string, y: string])[] | null {
    return this.gvgData?.mapDataMap ? this.territory.cells : null;
  }

  isOwnTerritory(x: number, y: number): boolean {
    return this.territory.keys.has(`${x}-${y}`);
  }

  private get territory(): NonNullable<Derived['own']> {
    if (!this.derived.own) {
      const cells = this.ownCells();
      const more = cells.flatMap(([x, y]) => {
        const isBig = guildWarHelper.getGvgMapInfoData(x, y)?.strategic_type === StrategicType.big;
        return isBig ? coveredBy(Number(x), Number(y)).map(([a, b]) => [`${a}`, `${b}`] as [string, string]) : [];
      });
      const all = [...cells, ...more];
      this.derived.own = { cells: all, keys: new Set(all.map(([x, y]) => `${x}-${y}`)) };
    }
    return this.derived.own;
  }

  private ownCells(): [x: string, y: string][] {
    const own = this.getData()?.guildId;
    const keys = Object.entries(this.map).flatMap(([key, { guildId }]) => (own && guildId === own ? key : []));
    return keys.map((key) => key.split('-') as [string, string]);
  }

  /** The best point of the player's guild. */
  getGvgMapTopData(): GuildWarStrategicRecord | null {
    let top: GuildWarStrategicRecord | null = null;
    for (const [x, y] of this.ownCells()) {
      const point = guildWarHelper.getGvgMapInfoData(x, y);
      if (point && point.lv > (top?.lv ?? 0)) top = point;
    }
    return top;
  }

  // ---- Teams

  /** What the team has done in this stage; nothing without a map. */
  getGuildWarTeamData(index: number, userId = Invoke.userData.getUserInfo().userId!): number | undefined {
    const mapData = this.gvgData?.mapDataMap;
    return mapData && (mapData.garrisonCountMap?.[userId]?.[index] ?? 0);
  }

  /** Reads from the map where all teams stand. */
  getGuildWarTeamsData(): void {
    const found = { active: {}, idle: {}, others: {} };
    this.derived.teams = found;
    const own = this.getData()?.guildId;
    for (const [key, { atkGarrisonMap = {}, defGarrisonMap = {} }] of Object.entries(this.map)) {
      const [id_x, id_y] = key.split('-') as [string, string];
      const file = (garrison: GuildWarGarrison, action = garrison.action): void => {
        const placed = { ...garrison, data: { id_x, id_y } };
        if (garrison.guildId !== own) fileEnemy(found.others, placed);
        else if (action === GarrisonAction.committed) count(found.active, garrison.userId, garrison.index, placed);
        else if (action === GarrisonAction.idle) count(found.idle, garrison.userId, garrison.index, placed);
      };
      for (const garrison of Object.values(atkGarrisonMap)) file(garrison, GarrisonAction.committed);
      for (const garrison of Object.values(defGarrisonMap)) file(garrison);
    }
  }

  private get teams(): NonNullable<Derived['teams']> {
    if (!this.derived.teams) this.getGuildWarTeamsData();
    return this.derived.teams!;
  }

  /** Where a team of the player is busy, and where one stands idle in defence. */
  getGuildWarTeamData1(index: number): GuildWarTeamCount | undefined {
    return this.getGuildWarOtherTeamData1(Invoke.userData.getUserInfo().userId!, index);
  }

  getGuildWarTeamData2(index: number): GuildWarTeamCount | undefined {
    return this.getGuildWarOtherTeamData2(Invoke.userData.getUserInfo().userId!, index);
  }

  /** The same for any member. */
  getGuildWarOtherTeamData1(userId: number, index: number): GuildWarTeamCount | undefined {
    return this.teams.active[userId]?.[index];
  }

  getGuildWarOtherTeamData2(userId: number, index: number): GuildWarTeamCount | undefined {
    return this.teams.idle[userId]?.[index];
  }

  /** Has a team count as busy from the server's consent on: the map may tell of it a moment later. */
  setGuildWarOtherTeamData(userId: number, team: GuildWarTeamCount['data']): void {
    if (!this.getGuildWarOtherTeamData1(userId, team.index)) count(this.teams.active, userId, team.index, team);
  }

  /** The teams of other guilds that stand on the map, by guild, owner and number. */
  getGuildWarOtherTeamsData(): Readonly<Enemies> {
    return this.teams.others;
  }

  // ---- Commanders

  getGuildWarIsCommander(): boolean {
    return Invoke.userData.getUserInfo().userId! in (this.getData()?.guildGVGData?.commanderMap ?? {});
  }

  getGuildWarEntrust(index: number, userId = Invoke.userData.getUserInfo().userId!): GuildWarEntrustState {
    const until = this.getData()?.guildGVGData?.entrustMap?.[userId]?.[index] ?? -1;
    return { flag: until === 0, time: until > Invoke.userData.getServerTime() ? until : 0 };
  }
}

/** The other cells of a big point. */
export const coveredBy = (x: number, y: number): [x: number, y: number][] => [
  [x + 1, y],
  [x + 1, y + 1],
  [x, y + 1],
];

function count(teams: Teams, userId: number, index: number, data: GuildWarTeamCount['data']): void {
  teams[userId] ??= {};
  teams[userId][index] ??= { num: 0, data };
  teams[userId][index].num++;
}

function fileEnemy(enemies: Enemies, garrison: GuildWarGarrison): void {
  const { guildId, userId, index } = garrison;
  enemies[guildId] ??= {};
  enemies[guildId][userId] ??= {};
  enemies[guildId][userId][index] = garrison;
}
