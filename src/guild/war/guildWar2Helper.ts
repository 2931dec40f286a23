import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';

/** Whatever has a banner: its colour and shape, joined by "-". */
export interface Bannered {
  guildId?: number;
  flag?: string;
  isWarFirst?: boolean;
}

const PICTURES = 'mainScene/img/guildPrefab/';

/** The rules of the war against the members of one other guild. */
export class guildWar2Helper {
  /** In milliseconds: the season's start and end, what is left of a running fighting period, the wait for the next. */
  static getSeasonTime(): Record<
    'seasonStartTimestamp' | 'seasonEndTimestamp' | 'battlingTime' | 'nextStatTime',
    number
  > {
    const ranges = Invoke.guildData.getGuildWar2Data()?.timeRangeArr ?? [];
    const now = Invoke.userData.getServerTime();
    const running = ranges.find(([start, end]) => start <= now && now < end);
    return {
      seasonStartTimestamp: ranges[0]?.[0] ?? 0,
      seasonEndTimestamp: ranges.at(-1)?.[1] ?? 0,
      battlingTime: running ? running[1] - now : 0,
      nextStatTime: running ? 0 : guildWar2Helper.getNextSeasonTime(),
    };
  }

  /** The time until the next fighting period. */
  static getNextSeasonTime(): number {
    const now = Invoke.userData.getServerTime();
    const next = Invoke.guildData.getGuildWar2Data()?.timeRangeArr?.find(([start]) => start > now);
    return next ? next[0] - now : 0;
  }

  /** Whether the player's guild has won the last war, and has a banner with gold for it. */
  static getWarFirst(): boolean {
    return Boolean(Invoke.guildData.getData()?.isWarFirst);
  }

  /** Draws the banner of the player's own guild. */
  static setWarFirstFlag({ flag }: Bannered, back: Sprite, shape: Sprite): void {
    draw(flag, guildWar2Helper.getWarFirst(), back, shape);
  }

  /** Draws the banner of another guild. */
  static setWarFirstFlag2({ flag, isWarFirst = false }: Bannered, back: Sprite, shape: Sprite): void {
    draw(flag, isWarFirst, back, shape);
  }
}

/** The numbers of a banner's colour and shape; those that it lacks are the first. */
export const bannerNumbers = (flag = ''): [colour: number, shape: number] => {
  const [colour, shape] = flag.split('-').map(Number);
  return [colour || 1, shape || 1];
};

function draw(flag: string | undefined, isGolden: boolean, back: Sprite, shape: Sprite): void {
  const [colour, emblem] = bannerNumbers(flag);
  const plain = `${PICTURES}flagBg${colour}`;
  const usePlain = (): void => void Invoke.Loader.loadSpriteFrame(plain, back);
  // Not every colour has one with gold.
  if (isGolden) Invoke.Loader.loadSpriteFrame(`${plain}${colour}`, back, undefined, usePlain);
  else usePlain();
  Invoke.Loader.loadSpriteFrame(`${PICTURES}flag${emblem}`, shape);
}
