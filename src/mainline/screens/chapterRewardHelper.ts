import { Invoke } from '@/core/services';
import '../core/mainLineData';

declare module '@/core/tables' {
  interface Tables {
    /** Rewards for passing stages of the main line; type 1 are those of the hero's way. */
    principal_chapter_reward: { id: number; type: number };
  }
}

const HERO_WAY = 1;
const WAY_LENGTH = 4;

/** The rewards of the main line's stages. */
export class chapterRewardHelper {
  private static way: number[] | undefined;

  /** The stage that the hero's way leads to and its place on the way from 1 to 4; both 0 behind the last. */
  static getHeroWayInfo(): { state: number; id: number } {
    chapterRewardHelper.way ??= (
      Invoke.Config.get('principal_chapter_reward')?.getRowsFromColName('type', HERO_WAY) ?? []
    )
      .slice(0, WAY_LENGTH)
      .map((row) => row.getValFromColName('id'));
    const { threadId = 0 } = Invoke.mainLineData.getMainLineInfo();
    const next = chapterRewardHelper.way.findIndex((id) => id > threadId);
    return { state: next + 1, id: chapterRewardHelper.way[next] ?? 0 };
  }
}
