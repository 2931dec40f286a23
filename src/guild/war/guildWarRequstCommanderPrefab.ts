/*
 * Lets members ask to become commanders, and lets those with the right accept or refuse them. The
 * popup is redrawn on each change of the guild: the button shows where the player stands, the list
 * who has applied. Buttons in the rows only send requests; a row goes away when the guild's data
 * changes and the event brings a new set of applicants.
 */
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { pageUsers } from '@/social/UserPages';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { Position } from '../core/GuildRecord';
import { hasRight, Right } from '../core/guildSettings';
import { guildWarHelper, WAR_USERS } from './guildWarHelper';
import { guildWarTeamItemPrefab, type WarMember } from './guildWarTeamItemPrefab';
import { warSetting } from './season';
import { closeWithWar } from './warScreens';

/**
 * Read anew at each call, so taps see the present data. Without a guild or its war data it is
 * empty, and the callers fall back to empty maps.
 */
const war = () => Invoke.guildData.getData()?.guildGVGData ?? {};

/** The members who want to be commanders, for those to decide who may, and the way to be one oneself. */
@component('guildWarRequstCommanderPrefab')
export class guildWarRequstCommanderPrefab extends Popup {
  /**
   * The applicants last given to the list, joined in their sorted order.
   */
  private shownIds = '';

  start(): void {
    closeWithWar(this);
    const { _scrollviewRewards } = this.$ui;
    _scrollviewRewards.$ScrollViewE.initScrollview(explained(warSetting('gvg_commander_reward')), 'itemIconPrefab');
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { commanderMap = {}, applyCommanderMap = {} } = war();
    const { userId } = Invoke.userData.getUserInfo();
    const { _tip, _btnRequest, _btnRequested, _btnCommander, _masterNum } = this.$ui;
    _masterNum.$Label.string = `[${Object.keys(commanderMap).length}/${warSetting('gvg_commander_num')[0]}]`;
    // Exactly one of the three buttons is shown. Having applied comes first, then being a
    // commander, and the request is left for everyone else.
    _btnRequested.active = userId! in applyCommanderMap;
    _btnCommander.active = !_btnRequested.active && userId! in commanderMap;
    _btnRequest.active = !_btnRequested.active && !_btnCommander.active;
    const applicants = byPosition(Object.keys(applyCommanderMap));
    // Must be set before the check below, which leaves early when the applicants are the same, as
    // on opening with none.
    _tip.active = applicants.length === 0;
    // The list begins anew only for others than before.
    if (`${applicants}` === this.shownIds) return;
    this.shownIds = `${applicants}`;
    const { $ScrollViewE: list } = this.$ui._scrollview;
    pageUsers(
      list,
      applicants.map((id) => ({ userId: id })),
      WAR_USERS,
      (shown) => list.setScrollviewDatas(shown),
    );
  }

  _onBtnRequestTouchEnd(): void {
    const { commanderMap = {}, applyCommanderMap = {} } = war();
    const userId = Invoke.userData.getUserInfo().userId!;
    // Checks the data again at the tap, in the same order as the buttons.
    if (userId in applyCommanderMap) TooltipText.i18nShow('7_guild100');
    else if (userId in commanderMap) TooltipText.i18nShow('7_guild101');
    else guildWarHelper.applyCommander({}, () => this.isValid && this.node.destroy());
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '7_guild6', isI18nTitle: true, strText: 'gvg_explain_1', isI18nText: true });
  }
}

/** Officers before other members. */
function byPosition(ids: readonly string[]): number[] {
  const { userMap } = Invoke.guildData.getData()!;
  // Someone no longer among the guild's members counts as a plain member.
  const positionOf = (id: number): Position => userMap[id]?.position ?? Position.member;
  // Lower positions come first, equal ones by id: members 30 and 12 and an officer 40 give 40, 12,
  // 30. With the id as a tie-break the order is fixed, so the same applicants give the same joined
  // text.
  return ids.map(Number).sort((a, b) => positionOf(a) - positionOf(b) || a - b);
}

@component('guildWarRequstCommanderItemPrefab')
export class guildWarRequstCommanderItemPrefab extends guildWarTeamItemPrefab {
  protected override show(member: WarMember): void {
    super.show(member);
    const { _passBtn, _refuseBtn } = this.$ui;
    // Set at each drawing, as the rows are shown to members without the right too.
    _passBtn.active = _refuseBtn.active = hasRight(Invoke.guildData.getOwnPosition(), Right.chooseCommanders);
  }

  _onPassBtnTouchEnd(): void {
    // Counted at the tap: with a limit of 3, a fourth commander is turned down here and no request
    // is sent.
    const isFull = Object.keys(war().commanderMap ?? {}).length >= warSetting('gvg_commander_num')[0];
    if (isFull) TooltipText.i18nShow('7_guild125');
    else guildWarHelper.agreeCommander({ userId: this.data!.userId });
  }

  _onRefuseBtnTouchEnd(): void {
    // Refusing takes up no place, so there is no limit to check.
    guildWarHelper.refuseCommander({ userId: this.data!.userId });
  }
}
