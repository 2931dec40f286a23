import { Invoke } from '@/core/services';
import { asWritten, type Written } from '@/core/written';
import { component } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { ChatShareType } from '@/social/chat/chatHelper';
import type { ShareInfo } from '@/social/chat/privateChat';
import { shareKind } from '@/social/chat/shares';
import { shareToGuild } from '@/social/chat/shareToGuild';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { isConditionName, showAbyssCondition } from './abyssTeams';
import { ABYSS, pveAbyssHelper, SEATS } from './pveAbyssHelper';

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

function join({ teamIncId, joinType }: ShareInfo): void {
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

/** Such an invitation among the lines of the chat. */
@component('chatInviteItem')
export class chatInviteItem extends DizaView<ShareInfo> {
  protected show(info: ShareInfo): void {
    const { _difficulty, _power, _people, _btnComplete, _btnJoin } = this.$ui;
    const people = Number(info.people);
    _difficulty.$i18nLabel.init('7_abyss41', [Number(info.difficulty)]);
    _power.$i18nLabel.init('7_abyss30', [Number(info.power)]);
    _people.$i18nLabel.init('7_abyss31', [`${people}/${SEATS}`]);
    this.showCondition('_condition0', info.title1, info.title2);
    this.showCondition('_condition1', info.title3, info.title4);
    _btnComplete.active = people >= SEATS;
    _btnJoin.active = people < SEATS && info.sharerNick !== Invoke.userData.getUserInfo().nickname;
  }

  private showCondition(label: string, name?: string, part?: Written): void {
    const node = this.$ui[label]!;
    node.active = isConditionName(name);
    if (isConditionName(name)) showAbyssCondition(node, name, asWritten(part));
  }

  _onBtnJoinTouchEnd(): void {
    if (this.data) join(this.data);
  }
}

shareKind(ChatShareType.ABYSS, {
  names: ({ sharerNick, difficulty }) => [sharerNick, `${Number(difficulty)}`],
  open: join,
  cell: '_chatInviteItem',
});
