import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, TOGGLED } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import type { AbyssFloorEntry } from './abyssTables';
import { joinTeam } from './abyssTeams';
import { type AbyssTeam, pveAbyssHelper, SEATS } from './pveAbyssHelper';
import './pveAbyssInviteItemPrefab';
import './pveAbyssInviteTeamPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.ABYSS_INVITER_LIST]: [index: number];
  }
}

const FOLDER = 'mainScene/prefabs/pveAbyss/';
const [CHOSEN, LOCKED, OPEN] = [hex('#2a2926'), hex('#7b7b7b'), hex('#ffffff')];

/** Where teams for the abyss come together: those of a floor, and the player's own beside them. */
@component('pveAbyssInvitePrefab')
export class pveAbyssInvitePrefab extends FullScreen {
  /** The place of the floor; that of the player's team, or the hardest one, until another is chosen. */
  private index?: number;
  private teams: AbyssTeam[] = [];

  setData(index: number): void {
    this.index = index;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const event of [Event.ABYSS_NEW_TEAM, Event.ABYSS_NEW_TEAM_REFRESH]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    Invoke.Event.on(Event.ABYSS_INVITER_LIST, this.setData, this);
    const { _btnInviteInfo, _btn_flip, _toggle1, _toggle2 } = this.$ui;
    // They hide teams without a free seat, and those whose leader has to agree.
    for (const toggle of [_toggle1, _toggle2]) toggle.on(TOGGLED, this.updateUI, this);
    _btnInviteInfo.$Reminder.refreshReminder(Red.pveAbyssBeInBvitedMap);
    _btn_flip.$Reminder.refreshReminder(Red.pveAbyssFlipRewardCount);
    this.updateUI();
  }

  /** Units and line-ups may have changed behind another screen. */
  onOpacityByFullScreen(opacity: number): void {
    if (opacity > 0 && this.isStarted) this.lookAgain();
  }

  protected updateUI(): void {
    const own = pveAbyssHelper.getOwnTeam();
    this.index ??= (own?.difficulty ?? pveAbyssHelper.getCurCycleId()) - 1;
    const floors = pveAbyssHelper.getFbConfig(this.index);
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(floors);
    this.updatelist(floors[this.index]?.difficulty, own);
    this.refreshTeamUI(own);
  }

  private updatelist(difficulty: number | undefined, own: AbyssTeam | undefined): void {
    const { _list, _none, _toggle1, _toggle2 } = this.$ui;
    const [onlyFree, onlyDirect] = [_toggle1, _toggle2].map(({ $Toggle }) => $Toggle.isChecked);
    this.teams = Object.values(pveAbyssHelper.getAbyssBattleData().teamMap ?? {}).filter(
      (team) =>
        team.difficulty === difficulty &&
        !(onlyFree && team.battleUserIdArr.length >= SEATS) &&
        !(onlyDirect && team.joinType !== 0),
    );
    _list.$ScrollViewE.setScrollviewDatas(this.teams, own);
    _none.active = this.teams.length === 0;
  }

  private refreshTeamUI(own: AbyssTeam | undefined): void {
    const { _team, _noTeam } = this.$ui;
    _team.active = own !== undefined;
    _noTeam.active = !own;
    if (own) _team.$pveAbyssInviteTeamPrefab.setData(own);
  }

  // ---- Buttons

  _onBtnCreateTouchEnd(): void {
    if (pveAbyssHelper.getOwnTeam()) TooltipText.i18nShow('7_abyss50');
    else openScreen(`${FOLDER}pveAbyssTeamSetPrefab`, 'Canvas');
  }

  _onBtnInviteInfoTouchEnd(): void {
    openScreen(`${FOLDER}pveAbyssInviteInfoPrefab`, 'Canvas');
  }

  /** Whoever has a team comes here and not to the floors, where the other way to the cards is. */
  _onBtn_flipTouchEnd(): void {
    openScreen(`${FOLDER}pveAbyssFlipPrefab`, 'Canvas');
  }

  /** Into the first team that takes everybody. */
  _onBtnJoinTouchEnd(): void {
    const team = this.teams.find(({ joinType, battleUserIdArr }) => joinType === 0 && battleUserIdArr.length < SEATS);
    if (!team) TooltipText.i18nShow('abyss_noneFree');
    else joinTeam(team);
  }

  private lookAgain(): void {
    connectorHelper.freely(() => pveAbyssHelper.enter({}));
  }

  _onBtnRefreshTouchEnd(): void {
    this.lookAgain();
  }
}

@component('pveAbyssInviteTitlePrefab')
export class pveAbyssInviteTitlePrefab extends DizaView<AbyssFloorEntry> {
  protected show({ difficulty, select }: AbyssFloorEntry): void {
    const { _select, _lock, _labDifficulty } = this.$ui;
    const isLocked = difficulty > pveAbyssHelper.getCurCycleId();
    _select.active = select;
    _lock.active = isLocked;
    _labDifficulty.$i18nLabel.init('7_abyss19', [difficulty]);
    _labDifficulty.$Label.color = select ? CHOSEN : isLocked ? LOCKED : OPEN;
  }

  _onBgTouchEnd(): void {
    Invoke.Event.emit(Event.ABYSS_INVITER_LIST, this.index);
  }
}
