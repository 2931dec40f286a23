/*
 * Lists the teams of camp mates that the player can send to a given point, and sends the one whose
 * button is tapped. The popup collects the teams at the home camp, filters and sorts them once and
 * hands them to pageUsers, which calls back with the rows to draw. A row gets its team together
 * with the shared target, and builds its request to pvpColstarNet from both. Changes at home only
 * raise a flag; a timer then has the pages rechecked, so isDispatchable decides both the first
 * choice and the later ones.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showQueue } from '@/formation/embattle/queueBadge';
import { asName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import '@/bag/itemIconPrefab';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { showItemPicture } from '@/bag/itemPicture';
import { pageUsers, type UserBaseData, type UserPages } from '@/social/UserPages';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';
import { WAR_USERS } from './pvpColstarPointInfo';
import type { Target } from './TeamPicker';

const LOG = 'mainScene/prefabs/pvpColstar/pvpColstarLog/pvpColstarLog';
const KEYS = ['userId', 'flag', 'gender', 'level', 'headFrame', 'gameId', 'nickname', 'battleDataArr', 'combatArr'];
/** In seconds. */
const RECHECK = 0.5;

/**
 * teamIndex counts from 0; only the badge in the row adds one.
 */
interface MateTeam {
  userId: number;
  teamIndex: number;
}

/** Whether the player can send the team: it is a mate's who allows it, and stands at home. */
function isDispatchable({ userId, teamIndex }: MateTeam): boolean {
  // The player's own teams can stand at home too, but they travel by way of pvpColstarMove.
  if (userId === Invoke.userData.getUserInfo().userId) return false;
  const team = pvpColstarData.getUserTeamInfoByIndex(userId, teamIndex);
  // Two permissions have to be given: the mate's general one and that of the team. A missing team
  // fails the second test, so the next line can read team without a check.
  const isAllowed = pvpColstarData.getDispatchRuleByUserId(userId) === 1 && team?.dispatchRule === 1;
  return isAllowed && team.strongPointId === pvpColstarData.getSelfMatchCampId();
}

/** Sends teams of camp mates from home to a point, the best first. The mates have to allow it. */
@component('pvpColstarDispatch')
export class pvpColstarDispatch extends PopupView<number> {
  private pages: UserPages | null = null;
  /**
   * Raised by noteChange and lowered by recheck, so a burst of updates between two ticks costs one
   * recheck.
   */
  private hasChanged = false;

  override start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.noteChange, this);
    this.schedule(this.recheck, RECHECK);
    super.start();
  }

  private noteChange(changed: readonly number[]): void {
    // An earlier true is kept: an update without home in it mustn't undo one that named home since
    // the last tick.
    this.hasChanged ||= changed.includes(pvpColstarData.getSelfMatchCampId() ?? 0);
  }

  private recheck(): void {
    if (!this.hasChanged) return;
    // Lowered before the recheck, so that a change noted from then on counts for the next tick.
    this.hasChanged = false;
    this.pages?.recheck();
  }

  protected show(pointId: number): void {
    const home = pvpColstarData.getPointTeamMap(pvpColstarData.getSelfMatchCampId() ?? 0);
    const combatOf = ({ userId, teamIndex }: MateTeam): number => pvpColstarData.getCombatByUserId(userId, teamIndex);
    // The index is the part of the key after the underscore, and the value is the user: a key
    // ending in "_2" gives teamIndex 2. Teams with a combat of 300 and 500 come out as 500, 300.
    const teams = Object.entries(home)
      .map(([key, userId]): MateTeam => ({ userId, teamIndex: Number(key.split('_')[1]) }))
      .filter(isDispatchable)
      .sort((a, b) => combatOf(b) - combatOf(a));
    const { _scrollview, _labNobody } = this.$ui;
    const { $ScrollViewE: list } = _scrollview;
    const target: Target = { pointId };
    // The label asks all the teams, not just those shown, and tests them anew on each draw, so it
    // stays hidden while a team on another page can still be sent.
    const draw = (shown: readonly MateTeam[]): void => {
      list.setScrollviewDatas(shown, target);
      _labNobody.active = !teams.some(isDispatchable);
    };
    this.pages = pageUsers(list, teams, { ...WAR_USERS, pickKeyArr: KEYS }, draw, isDispatchable);
  }

  _onBtnLogTouchEnd(): void {
    // The popup may already be gone when the callback runs, hence the check before it is
    // destroyed.
    openWanted(LOG, 'Canvas', () => this.isValid && this.node.destroy());
  }
}

@component('pvpColstarDispatchItem')
export class pvpColstarDispatchItem extends DizaView<MateTeam & { user: UserBaseData }, Target> {
  protected show({ userId, teamIndex, user }: MateTeam & { user: UserBaseData }): void {
    const { _headPrefab, _labServer, _labName, _labCombat, _units, _imgQueue, _labQueue, _token } = this.$ui;
    const { flag, level, headFrame, gameId, nickname, battleDataArr } = user;
    // A user without battle data for this team gets a combat of 0 and no icons.
    const { combat = 0, heroDataArr = [] } = battleDataArr?.[teamIndex] ?? {};
    _headPrefab.$headPrefab.setData({ flag, level, headFrame, userId });
    showServer(_labServer, gameId, '5_serverName');
    _labName.$i18nLabel.string = asName(nickname);
    _labCombat.$Label.string = `${combat}`;
    // Empty places in the team are dropped: three heroes and two gaps make three icons.
    const icons = heroDataArr.flatMap((unit): ItemIconOptions[] =>
      unit ? [{ id: unit.heroId, fixedStar: unit.star, fixedHeroLevel: unit.level }] : [],
    );
    _units.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
    showQueue(_imgQueue, _labQueue, teamIndex + 1);
    showItemPicture(_token.$Sprite, cfg.getMoveTokenId(), true);
  }

  _onBtnTouchEnd(): void {
    const { userId: otherUserId, teamIndex: index } = this.data!;
    // Without a token the tap ends in a tooltip and no request goes out. The index sent is the
    // mate's, counted from 0.
    if (Invoke.Bag.getPropertyCount(cfg.getMoveTokenId()) < 1) TooltipText.i18nShow('colstar_move_no');
    else pvpColstarNet.userDispatch({ otherUserId, strongPointId: this.other!.pointId, index });
  }
}
