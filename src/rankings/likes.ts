import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, type Node, rgba } from '@/engine';
import { ask } from '@/net/ask';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { Ranking } from './ranking';
import type { RankEntry } from './rankList';
import { RankType } from './rankTypes';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.PVEFORTRANK_LIMITNUM]: [type: RankType];
    /** The player has liked himself. */
    [EventKeyEnum.PVEFORTRANK]: [entry: RankEntry];
    [EventKeyEnum.UPDATERANKZAN]: [type: RankType];
  }
}

/** The rankings of arenas: only those who take part may like others. */
const ARENAS = [RankType.topArena, RankType.topArenaLocal, RankType.peakArena, RankType.peakArenaLocal];
const USED_UP = rgba(125, 125, 125);

export const offersLikes = ({ type, result, otherInfo }: Ranking): boolean =>
  Boolean(result.clickNumLimit) && (!ARENAS.includes(type) || Boolean(otherInfo?.enableZan));

export const hasLikesLeft = ({ result: { todayClickNum = 0, clickNumLimit = 0 } }: Ranking): boolean =>
  todayClickNum < clickNumLimit;

/** How often somebody is liked, on the nodes of `Likes` of the kit. */
export function showLikes(ui: Record<string, Node>, ranking: Ranking, { click = 0 }: RankEntry): void {
  const { _zan_bg, _zanNum, _btnZan } = ui as Readonly<Record<'_zan_bg' | '_zanNum' | '_btnZan', Node>>;
  _zan_bg.active = offersLikes(ranking);
  _zanNum.$Label.string = `${click}`;
  _btnZan.$Sprite.color = hasLikesLeft(ranking) ? rgba() : USED_UP;
}

/**
 * Likes somebody in a ranking, which the server rewards a few times a day. All that show the ranking hear of it:
 *
 *     _onBtnZanTouchEnd() { giveLike(this.other!, this.data!, this); }
 */
export function giveLike(ranking: Ranking, entry: RankEntry, view: Component & { updateUI(): void }): void {
  if (!hasLikesLeft(ranking)) {
    TooltipText.i18nShow('4_MA28');
    return;
  }
  const { type, otherInfo } = ranking;
  const { seasonId, arenaAreaIndex } = otherInfo ?? {};
  const request = { type, userId: entry.userId, ...(type === RankType.topArena && { seasonId, arenaAreaIndex }) };
  ask<{ rewards?: ItemAmount[] } | undefined>('game.rankHandler.rankClick', request, (result) => {
    const [reward] = result?.rewards ?? [];
    if (reward) TooltipText.i18nShow('5_likeGold', [reward.num]);
    entry.click = (entry.click ?? 0) + 1;
    Invoke.Event.emit(EventKeyEnum.PVEFORTRANK_LIMITNUM, type);
    if (entry.userId === Invoke.userData.getUserInfo().userId) Invoke.Event.emit(EventKeyEnum.PVEFORTRANK, entry);
    if (view.isValid) view.updateUI();
  });
}

/** Counts a like in a ranking that is shown; after the last one of the day all buttons for it turn grey. */
export function countLike({ type, result }: Ranking): void {
  result.todayClickNum = (result.todayClickNum ?? 0) + 1;
  if (result.todayClickNum >= (result.clickNumLimit ?? 0)) Invoke.Event.emit(EventKeyEnum.UPDATERANKZAN, type);
}
