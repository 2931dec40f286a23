/*
 * Fills a chat line with a guild's team invitation: difficulty, power, seats taken and up to two
 * conditions. The values come from the shared message, so numbers go through `Number` and
 * condition names are checked before display. Tapping join hands the whole message to
 * `joinInvited`.
 */
import { Invoke } from '@/core/services';
import { asWritten, type Written } from '@/core/written';
import { component } from '@/engine';
import type { ShareInfo } from '@/social/chat/privateChat';
import { DizaView } from '@/ui/screens/DizaView';
import { joinInvited } from './abyssInvitationHelper';
import { isConditionName, showAbyssCondition } from './abyssTeams';
import { SEATS } from './pveAbyssHelper';

/** Such an invitation among the lines of the chat. */
@component('chatInviteItem')
export class chatInviteItem extends DizaView<ShareInfo> {
  protected show(info: ShareInfo): void {
    const { _difficulty, _power, _people, _btnComplete, _btnJoin } = this.$ui;
    // A missing count becomes NaN, which fails both comparisons below, so neither button shows.
    // With 3 seats, 2 people offer joining and 3 show the team as complete.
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
    const node = this.$ui[label];
    // A name outside the known job and race keys hides the row, so it never reaches the `<LAN>`
    // markup.
    node.active = isConditionName(name);
    if (isConditionName(name)) showAbyssCondition(node, name, asWritten(part));
  }

  _onBtnJoinTouchEnd(): void {
    if (this.data) joinInvited(this.data);
  }
}
