import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askToOpen } from '@/ui/askToOpen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { shareGuildAbyss } from './abyssInvitationHelper';
import { conditionsOf, partOf, tallyOf } from './abyssTeams';
import { type AbyssTeam, type AbyssTeamMember, pveAbyssHelper, SEATS } from './pveAbyssHelper';
import './pveAbyssInviteItemPrefab';
import './pveAbyssInviteTeamConPrefab';
import type { pveAbyssMemberInvitePrefab } from './pveAbyssMemberInvitePrefab';
import type { pveAbyssTeamLogPrefab } from './pveAbyssTeamLogPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** The player has another team, or has left it. */
    [Event.ABYSS_NEW_TEAM]: [what?: 'exit'];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveAbyssInviteTeamPrefab: pveAbyssInviteTeamPrefab;
  }
}

const FOLDER = 'mainScene/prefabs/pveAbyss/';
/** The longest wait that is counted down. */
const LONGEST = 10;

/** What the big button does. */
enum Action {
  ready = 1,
  notReady = 2,
  start = 3,
  cancel = 4,
  fighting = 5,
}

const LABELS: Readonly<Record<Action, string>> = {
  [Action.ready]: '7_abyss23',
  [Action.notReady]: '7_abyss55',
  [Action.start]: '7_abyss73',
  [Action.cancel]: '7_abyss91',
  [Action.fighting]: '7_abyss92',
};

/** The player's own team, from its forming to its battle. */
@component('pveAbyssInviteTeamPrefab')
export class pveAbyssInviteTeamPrefab extends DizaView<AbyssTeam> {
  private action = Action.ready;

  start(): void {
    this.$ui._btnApply.$Reminder.refreshReminder(Red.pveAbyssJoin);
    this.$ui._btnRecruit.$Reminder.refreshReminder(Red.pveAbyssRewardCount);
    super.start();
  }

  private get userId(): number {
    return Invoke.userData.getUserInfo().userId ?? 0;
  }

  private get isLeader(): boolean {
    return this.data?.leaderUserId === this.userId;
  }

  private get member(): AbyssTeamMember | undefined {
    return this.data?.userMap[this.userId];
  }

  /** How many wait for the leader to start. */
  private get readyCount(): number {
    const { userMap, leaderUserId } = this.data!;
    return Object.values(userMap).filter(({ userId, bReady }) => userId !== leaderUserId && bReady).length;
  }

  protected show(team: AbyssTeam): void {
    const members = Object.values(team.userMap);
    this.$ui._labDifficulty.$i18nLabel.init('7_abyss19', [team.difficulty]);
    this.showConditions(team, members);
    this.updatelist(team, members);
    this.showCheck();
    this.showState(team);
    const canFill = this.isLeader && members.length < SEATS;
    const { _btnApply, _btnRecruit, _btnInvite } = this.$ui;
    _btnApply.active = _btnRecruit.active = canFill;
    _btnInvite.active = members.length < SEATS;
  }

  private showConditions(team: AbyssTeam, members: readonly AbyssTeamMember[]): void {
    const { jobs, races } = tallyOf(team);
    const fromGuild = members.filter(({ userId }) => Invoke.guildData.isMember(userId)).length;
    const counted = [fromGuild, jobs, races];
    for (const [i, cell] of nodes(this.$ui, '_condition', counted.length).entries()) {
      cell.$pveAbyssInviteTeamConPrefab.setData(counted[i], i);
    }
  }

  private updatelist({ leaderUserId }: AbyssTeam, members: readonly AbyssTeamMember[]): void {
    for (const [i, row] of nodes(this.$ui, '_member', SEATS).entries()) {
      row.active = i < members.length;
      row.getComponent(pveAbyssTeamMember)!.setData(members[i], i, members, leaderUserId);
    }
  }

  /** Whether this battle costs the player one of the day's rewards, and how many are left. */
  private showCheck(): void {
    const { left, total } = pveAbyssHelper.getRewardsLeft();
    this.$ui._labReward.$i18nLabel.init('7_abyss24', [`${left}/${total}`]);
    this.$ui._checked.active = Boolean(this.member?.bUseRewardCount);
  }

  // ---- The way into the battle

  private showState({ autoBattleTime }: AbyssTeam): void {
    const { _labTime } = this.$ui;
    const left = autoBattleTime ? autoBattleTime - Invoke.userData.getServerTime() : 0;
    const isStarting = left > 0;
    _labTime.active = isStarting;
    if (autoBattleTime && !isStarting) this.setAction(Action.fighting);
    else if (isStarting && this.isLeader) this.setAction(Action.cancel);
    else if (this.isLeader) this.setAction(Action.start);
    else this.setAction(this.member?.bReady ? Action.notReady : Action.ready);
    const words = (ms: number) => ({ str: '7_abyss90', params: [Math.min(LONGEST, Math.floor(ms / 1000))] });
    countdown(_labTime, isStarting ? autoBattleTime : 0, { words, ended: () => this.updateUI() });
  }

  private setAction(action: Action): void {
    this.action = action;
    const { _ready, _btnComplete } = this.$ui;
    const isFull = Object.keys(this.data!.userMap).length >= SEATS;
    const isWaiting = action === Action.start && isFull && this.readyCount < SEATS - 1;
    _ready.active = !isWaiting;
    const leadsOn = action === Action.ready || (action === Action.start && isFull);
    _ready.$Reminder.refreshReminder(leadsOn ? Red.pveAbyssRewardCount : []);
    _btnComplete.active = isWaiting;
    for (const name of ['_labReady', '_labComplete']) this.$ui[name].$i18nLabel.init(LABELS[action]);
  }

  @holdsBack()
  _onReadyTouchEnd(): void {
    if (this.action === Action.cancel) pveAbyssHelper.cancelAutoBattle({});
    else if (this.action === Action.start) this.begin();
    // Whoever has left the battle goes on with it.
    else if (this.action === Action.fighting) BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ABYSS);
    else pveAbyssHelper.changeReady({ bReady: this.member?.bReady ? 0 : 1 });
  }

  /** Says who isn't ready. */
  _onBtnCompleteTouchEnd(): void {
    this._onReadyTouchEnd();
  }

  private begin(): void {
    const members = Object.values(this.data!.userMap);
    const refusal =
      members.length < SEATS
        ? 'abyssBattle_tips11'
        : !members.some(({ bUseRewardCount }) => bUseRewardCount)
          ? 'abyssBattle_tips12'
          : this.readyCount < SEATS - 1 && 'abyssBattle_tips11';
    if (refusal) TooltipText.i18nShow(refusal);
    else pveAbyssHelper.changeReady({ bReady: 1 });
  }

  _onBtnRewardTouchEnd(): void {
    pveAbyssHelper.changeUseReward({ bUseRewardCount: !this.member?.bUseRewardCount });
  }

  _onBtnLineUpTouchEnd(): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_ABYSS,
      battleMode: BATTLE_MODE.ATTACK,
      attackOnlySave: true,
    });
  }

  // ---- Who is in the team

  _onExitTouchEnd(): void {
    const others = Object.values(this.data!.userMap).filter(({ userId }) => userId !== this.userId);
    const isLast = others.length === 0 || (others.length === SEATS - 1 && others.every(({ bRobot }) => bRobot));
    const answered = ({ code }: RouteResponse): void => {
      pveAbyssHelper.setisExit(false);
      if (code !== 200) return;
      TooltipText.i18nShow('7_abyss56');
      Invoke.Event.emit(Event.ABYSS_NEW_TEAM, 'exit');
    };
    pveAbyssHelper.setisExit(true);
    if (this.isLeader && isLast) pveAbyssHelper.dissolveTeam({}, answered);
    else pveAbyssHelper.exitTeam({}, answered);
  }

  _onBtnApplyTouchEnd(): void {
    openScreen<pveAbyssMemberInvitePrefab>(`${FOLDER}pveAbyssMemberInvitePrefab`, 'Canvas', true, this.data!);
  }

  _onBtnRecruitTouchEnd(): void {
    openScreen<pveAbyssMemberInvitePrefab>(`${FOLDER}pveAbyssMemberInvitePrefab`, 'Canvas', false, this.data!);
  }

  _onBtnLogTouchEnd(): void {
    askToOpen((isWanted) =>
      pveAbyssHelper.getTeamLog({}, (log) => {
        if (isWanted()) openScreen<pveAbyssTeamLogPrefab>(`${FOLDER}pveAbyssTeamLogPrefab`, 'Canvas', log);
      }),
    );
  }

  /** Asks the guild's members to join. */
  _onBtnInviteTouchEnd(): void {
    const team = this.data!;
    if (team.battleUserIdArr.length >= SEATS) return;
    const { guildId, nickname = '' } = Invoke.userData.getUserInfo();
    if (!guildId) {
      TooltipText.i18nShow('1_chat_100007');
      return;
    }
    const tally = tallyOf(team);
    const [job, race] = conditionsOf(tally);
    const { difficulty, teamIncId, joinType } = team;
    shareGuildAbyss({
      sharerNick: nickname,
      difficulty,
      power: tally.power,
      people: tally.people,
      teamIncId,
      joinType,
      ...(job && { title1: job.name, title2: partOf(job) }),
      ...(race && { title3: race.name, title4: partOf(race) }),
    });
  }
}

/** A member in the panel of the team; it adds who leads. */
@component('pveAbyssTeamMember')
export class pveAbyssTeamMember extends DizaView<AbyssTeamMember, number> {
  protected show(member: AbyssTeamMember): void {
    const { _head, _labName, _labPower, _isReady, _usesReward } = this.$ui;
    _head.$pveAbyssInviteItemHeadPrefab.setData(member, this.index, [], this.other);
    _labName.$Label.string = playerName(member.nickname);
    _labPower.$Label.string = `${tallyOf({ userMap: { [member.userId]: member } }).power}`;
    _isReady.active = Boolean(member.bReady) && member.userId !== this.other;
    _usesReward.active = Boolean(member.bUseRewardCount);
  }
}
