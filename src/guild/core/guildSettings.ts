import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { Position } from './GuildRecord';

declare module '@/core/tables' {
  interface Tables {
    guildConfig: { id: string; value: unknown };
  }
}

type One<T = number> = readonly [T];

/**
 * The guild's settings, rows of table `guildConfig`. A feature declares those that only it reads:
 *
 *     declare module '@/guild/core/guildSettings' { interface GuildSettings { gift_type1_num_day: readonly [number] } }
 */
export interface GuildSettings extends Record<PositionName, One<string>>, Record<PositionRights, readonly number[]> {
  /** The text keys of notices that nobody has written yet: for members and for outsiders. */
  guild_default_in: One<string>;
  guild_default_out: One<string>;
  /** How many members can hold the position. */
  submaster_limit: One;
  offical_limit: One;
  /** The days that a guild has left once its end is announced. */
  guild_dismiss_time: One;
  /** How many gifts a player can claim a day, hearts and lucky ones. */
  gift_type1_num_day: One;
  gift_type2_num_day: One;
  daily_challenge_chance: One;
}

export function guildSetting<K extends keyof GuildSettings>(id: K): GuildSettings[K] {
  return (Invoke.Config.getRowAttr('guildConfig', 'id', id, 'value') ?? []) as GuildSettings[K];
}

/** The features, by their ids in `system_open`, that open parts of a guild. */
export const GUILD_UNLOCKS = { match: 206, interior: 223, lab: 224, adventure: 225 } as const;

// Both are also rows of the settings.
const NAMES = {
  [Position.master]: 'guild_position_master',
  [Position.submaster]: 'guild_position_submaster',
  [Position.official]: 'guild_position_offical',
  [Position.member]: 'guild_position_member',
} as const;
const RIGHTS = {
  [Position.master]: 'master_limit_count',
  [Position.submaster]: 'submaster_limit_count',
  [Position.official]: 'offical_limit_count',
  [Position.member]: 'member_limit_count',
} as const;
type PositionName = (typeof NAMES)[Position];
type PositionRights = (typeof RIGHTS)[Position];

/** The text key of a position. */
export const positionName = (position: Position): PositionName => NAMES[position];

export enum Right {
  signUpForWar = 14,
  chooseCommanders,
  previewWar,
}

export const hasRight = (position: Position, right: Right): boolean =>
  position in RIGHTS && guildSetting(RIGHTS[position]).includes(right);
