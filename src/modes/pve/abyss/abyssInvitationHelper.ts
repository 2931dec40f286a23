import type { Written } from '@/core/written';
import { UnlockManager } from '@/player/UnlockManager';
import { ChatShareType } from '@/social/chat/chatHelper';
import type { ShareInfo } from '@/social/chat/privateChat';
import { shareKind } from '@/social/chat/shares';
import { shareToGuild } from '@/social/chat/shareToGuild';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ABYSS, pveAbyssHelper } from './pveAbyssHelper';

/** A team that looks for members, as its guild reads of it. */
interface AbyssInvitation {
  sharerNick: Written;
  difficulty: number;
  power: number;
  people: number;
  teamIncId: number;
  joinType: number;
  /** What the theme asks of jobs and races: a text key, and how far the team is. */
  title1?: string;
  title2?: Written;
  title3?: string;
  title4?: Written;
}

declare module '@/social/chat/privateChat' {
  interface ShareInfo extends Partial<AbyssInvitation> {}
}

/** Asks the guild for members. */
export const shareGuildAbyss = (invitation: AbyssInvitation): void => shareToGuild(ChatShareType.ABYSS, invitation);

export function joinInvited({ teamIncId, joinType }: ShareInfo): void {
  // Whoever can't get in would only take a seat.
  if (!Number.isSafeInteger(teamIncId) || !UnlockManager.getInstance().isUnlockOrTip(ABYSS)) return;
  if (pveAbyssHelper.getOwnTeam()) {
    TooltipText.i18nShow('7_abyss50');
    return;
  }
  pveAbyssHelper.joinTeam({ teamIncId: teamIncId! }, () => {
    TooltipText.i18nShow(joinType ? '7_abyss71' : '7_abyss49');
    if (!joinType) pveAbyssHelper.openUI();
  });
}

shareKind(ChatShareType.ABYSS, {
  names: ({ sharerNick, difficulty }) => [sharerNick, `${Number(difficulty)}`],
  open: joinInvited,
  cell: '_chatInviteItem',
});
