/*
 * Shows one point of the war map and the teams that belong to it. The mode and the cell come in
 * through setData; show draws what stays fixed and then calls showState, which is called again
 * when the point, a combat value or the guild names change. From there the way parts: a starting
 * point asks the server for its guild's idle teams, any other point lists the garrisons from the
 * client's map state, with their players loaded in pages.
 */
import { groupBy } from 'es-toolkit';
import '@/units/data/monsterRow';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { follow } from '@/core/redrawing';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, type Node } from '@/engine';
import { monstersOf } from '@/formation/enemyLineUp';
import { onUserChange } from '@/player/onUserChange';
import { pageUsers, type UserBaseData } from '@/social/UserPages';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { FullView } from '@/ui/screens/FullScreen';
import { guildHelper } from '../core/guildHelper';
import type { GuildWarGarrison, GuildWarRecord } from './GuildWarMap';
import { guildWarHelper, StrategicType, teamsOf, WAR_SCENE, WAR_USERS, type WarTeams } from './guildWarHelper';
import { type GuildWarPeopleEntry, PEOPLE_ROW } from './guildWarPointPeopleitemPrefab';
import { guildWarTeamPrefab } from './guildWarTeamPrefab';
import { type GuildWarMapCell, garrisonsOf, keyOf, positionText, stateOf } from './warPoints';
import { askGuildNames, closeWithWar, WAR_PICTURES } from './warScreens';

/** The large pictures of the kinds of points. */
const PICTURES: Record<number, string> = {
  2: 'preview0',
  3: 'preview3',
  4: 'preview4',
  5: 'preview6',
  6: 'preview5',
  7: 'preview7',
};

/** Where the point stands beside the teams that can be sent there. */
const ASIDE = -318;

/** All about a point: what it is, who holds it and whose teams stand there; with "atk" also the teams to send. */
@component('guildWarBuildDetailsPrefab')
export class guildWarBuildDetailsPrefab extends FullView<GuildWarMapCell> {
  private mode?: 'atk';

  /**
   * The mode is set before the cell is passed on, because show reads it. Anything but 'atk' opens
   * the plain view.
   */
  override setData(cell: GuildWarMapCell, mode?: unknown): void {
    this.mode = mode === 'atk' ? mode : undefined;
    super.setData(cell);
  }

  override start(): void {
    closeWithWar(this);
    Invoke.Event.on(Event.GUILD_WAR_UPDATE, this.follow, this);
    // The inner follow is the imported function, not the method below.
    onUserChange(this, ['combat'], () => follow(() => this.showState()));
    for (const list of [this.$ui._defenseScrollview, this.$ui._attackScrollview]) {
      // A row is higher when it carries a guild's title, so the height is read from the list's
      // data of the moment.
      const heightOf = (i: number) =>
        PEOPLE_ROW.height +
        (list.$ScrollViewE.getScrollviewDatas<GuildWarPeopleEntry>()[i]?.title ? PEOPLE_ROW.title : 0);
      list.$ScrollViewE.initScrollview([], 'guildWarPointPeopleitemPrefab', heightOf);
    }
    // Comes after the lists are set up, since showState fills them.
    super.start();
    askGuildNames(this, () => this.showState());
  }

  /**
   * An event without a record, or with changes to other points only, redraws nothing. The cell 9,
   * 10 reacts to the key "9-10".
   */
  private follow({ mapDataMap }: GuildWarRecord = {}): void {
    const { id_x, id_y } = this.data!;
    if (mapDataMap?.map && keyOf(id_x, id_y) in mapDataMap.map) this.showState();
  }

  protected show(cell: GuildWarMapCell): void {
    const { _topLeft, _btnClose, _main, _teamPanel, _buildPos, _buildScore, _buildIcon } = this.$ui;
    // With the teams beside it the point moves aside and loses its own close button; alone it
    // stands in the middle.
    _topLeft.active = _teamPanel.active = this.mode === 'atk';
    _btnClose.active = !this.mode;
    _main.x = this.mode ? ASIDE : 0;
    if (this.mode) this.$ui._teamPanel.getComponentInChildren(guildWarTeamPrefab)!.setData(cell);
    const { name = '', point = 0 } = guildWarHelper.getGvgStrategicData(cell.strategic_type) ?? {};
    _buildPos.$i18nLabel.init('7_guild156', [`<LAN>${name}</LAN>`, positionText(cell.id_x, cell.id_y)]);
    _buildScore.$i18nLabel.init('7_guild91', [point]);
    Invoke.Loader.loadSpriteFrame(`${WAR_PICTURES}${this.pictureOf(cell)}`, _buildIcon.$Sprite);
    // Empties the list and hides its number first, so teams of an earlier cell don't stay while
    // the new ones are asked for.
    this.showIdle(null);
    this.showState();
  }

  /**
   * A starting point is drawn in its guild's colour, such as born3, or as born1 when no colour is
   * known; the others go by their kind.
   */
  private pictureOf(cell: GuildWarMapCell): string {
    const colour = Invoke.guildData.getGuildWarColorData()[stateOf(cell).guildId ?? 0];
    return cell.strategic_type === StrategicType.birth ? `born${colour ?? 1}` : PICTURES[cell.strategic_type];
  }

  /** What changes while the screen is open. */
  private showState(): void {
    const { _buildBelong, _attack, _defense, _defenseMy } = this.$ui;
    const cell = this.data!;
    const { guildId } = stateOf(cell);
    const isBirth = cell.strategic_type === StrategicType.birth;
    // A name that hasn't arrived yet is left empty; the callback of askGuildNames draws it later.
    const holder = guildId ? asWritten(guildWarHelper.getGuildName()[guildId] ?? '') : '<LAN>7_guild105</LAN>';
    _buildBelong.$i18nLabel.init('7_guild92', [holder]);
    _attack.active = _defense.active = !isBirth;
    _defenseMy.active = isBirth;
    if (isBirth) this.showIdleTeams(guildId);
    else this.showGarrisons(cell);
  }

  // ---- Who stands there

  private showGarrisons(cell: GuildWarMapCell): void {
    const { _defenseScrollview, _attackScrollview, _defenseNum, _attackNum } = this.$ui;
    const { atkGarrisonMap, defGarrisonMap } = stateOf(cell);
    const attackers = garrisonsOf(atkGarrisonMap);
    const defenders = garrisonsOf(defGarrisonMap);
    // The computer's team stands there only while the point has no map of defenders at all. An
    // empty map means that nobody defends it.
    const guards = defGarrisonMap ? [] : guardsOf(cell);
    if (guards.length > 0) _defenseScrollview.$ScrollViewE.setScrollviewDatas(guards);
    else this.showTeams(_defenseScrollview, defenders);
    this.showTeams(_attackScrollview, attackers);
    _defenseNum.$i18nLabel.init('7_guild108', [defenders.length + guards.length]);
    _attackNum.$i18nLabel.init('7_guild109', [attackers.length]);
  }

  /** By guild; the first of each names it. */
  private showTeams(list: Node, garrisons: readonly GuildWarGarrison[]): void {
    // Brings the teams of a guild together, as the titles need it: guilds 1002, 1001, 1002 become
    // 1001, 1002, 1002, because whole-number keys come out in rising order.
    const groups = Object.values(groupBy(garrisons, ({ guildId }) => guildId));
    pageUsers(list.$ScrollViewE, groups.flat(), WAR_USERS, (shown) =>
      list.$ScrollViewE.setScrollviewDatas(
        shown.map(({ guildId, index, user }, i): GuildWarPeopleEntry => {
          // Compares with the row before. In 1001, 1002, 1002 the rows 0 and 1 get a title; row 0
          // does so in any case, having none before it.
          const isFirst = shown[i - 1]?.guildId !== guildId;
          const name = asWritten(guildWarHelper.getGuildName()[guildId] ?? '');
          return {
            ...(isFirst && { title: { key: name } }),
            user,
            index,
            combat: user.combatArr && (user.combatArr[index] ?? 0),
          };
        }),
      ),
    );
  }

  // ---- Where a guild has started

  /** The teams of its members that stand nowhere on the map. */
  private showIdleTeams(guildId: number | undefined): void {
    // Without a guild the list stays as showIdle(null) has left it.
    if (!guildId) return;
    // Two questions in a row, first for the members and then for their teams; the list is filled
    // only if answered() agrees at the end.
    askUntilKnown(this, (answered) =>
      askMembers(guildId, (userIdArr) =>
        guildWarHelper.getBattleDataList({ userIdArr, scene: WAR_SCENE }, ({ result }) => {
          if (answered())
            this.showIdle((result?.battleDataArr ?? []).flatMap((player) => idleTeamsOf(guildId, player)));
        }),
      ),
    );
  }

  /** Null as long as they aren't known. */
  private showIdle(entries: readonly GuildWarPeopleEntry[] | null): void {
    // An empty list counts as known and shows 0, while null hides the number.
    const { _defenseMyScrollview, _defenseMyNum } = this.$ui;
    _defenseMyScrollview.$ScrollViewE.initScrollview(entries ?? [], 'guildWarPointPeopleitemPrefab');
    _defenseMyNum.active = entries !== null;
    _defenseMyNum.$i18nLabel.init('7_guild160', [entries?.length ?? 0]);
  }

  // ---- Buttons

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '7_guild6', isI18nTitle: true, strText: 'gvg_explain3', isI18nText: true });
  }
}

/** The computer's team, which goes by its first unit. */
function guardsOf({ strategic_type }: GuildWarMapCell): GuildWarPeopleEntry[] {
  // Goes from the kind of point to its npc, on to the first monster and its row; where a step
  // finds nothing, there are no guards.
  const { npc } = guildWarHelper.getGvgStrategicData(strategic_type) ?? {};
  const [bid] = npc ? monstersOf(npc) : [];
  const monster = bid ? Invoke.Config.getRowInfo('monster', 'bid', bid) : null;
  return monster ? [{ title: { key: '7_guild110', params: [1] }, monster }] : [];
}

/**
 * The player's own guild is answered at once from the client's data, another one by the server. A
 * missing result gives an empty list.
 */
function askMembers(guildId: number, done: (userIds: string[]) => void): void {
  const guild = Invoke.guildData.getData();
  if (guild?.guildId === guildId) done(Object.keys(guild.userMap));
  else guildHelper.getGuildUserList({ guildId }, true, ({ result }) => done(Object.keys(result?.userMap ?? {})));
}

function idleTeamsOf(guildId: number, player: WarTeams): GuildWarPeopleEntry[] {
  const { guildData } = Invoke;
  const user: UserBaseData = player;
  // The client keeps the player's guild and the others in different places. Where nothing is noted
  // for a team, it counts as idle.
  const isAway = (index: number): boolean =>
    guildId === guildData.getData()?.guildId
      ? Boolean(guildData.getGuildWarOtherTeamData1(user.userId, index))
      : Boolean(guildData.getGuildWarOtherTeamsData()[guildId]?.[user.userId]?.[index]);
  // Skips empty and absent teams in one pass, so the index remains the team's own: of [A, none, C]
  // with A away, C is left with index 2.
  return teamsOf(player).flatMap((team, index) =>
    team && !isAway(index) ? [{ user, index, team, combat: team.combat }] : [],
  );
}
