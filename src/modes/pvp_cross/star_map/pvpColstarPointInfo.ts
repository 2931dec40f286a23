/*
 * Shows one point of the star map in full and opens the screens for what can be done there. The
 * point's id is the screen's data: show draws everything from it and from pvpColstarData, and the
 * buttons pass it on to the screens for attacking, moving and dispatching. An update of the points
 * draws the screen again, so the parts of show have to bear being run repeatedly. The list of
 * teams is the exception: it is rebuilt only when the teams have changed.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showQueue } from '@/formation/embattle/queueBadge';
import { asName } from '@/player/playerName';
import { pageUsers, type UserBaseData } from '@/social/UserPages';
import { DizaView } from '@/ui/screens/DizaView';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import '@/player/headPrefab';
import type { pvpPointsRaceUserInfo } from '@/modes/card/pvpPointsRaceUserInfo';
import { STAR_PICTURES } from './PointView';
import type { pvpColstarAtk } from './pvpColstarAtk';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import type { pvpColstarDispatch } from './pvpColstarDispatch';
import type { pvpColstarMove } from './pvpColstarMove';
import { showStarFind, showStarPoint } from './pvpColstarPointBig';

const FOLDER = 'mainScene/prefabs/pvpColstar/';
const CARD = 'mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo';
/**
 * The dispatch popup uses this too. The screens opened from here are imported as types only, which
 * vanish at run time, so the two modules don't load each other in a circle.
 */
export const WAR_USERS = { scene: BATTLE_SCENE.PVP_COLSTAR, defaultScene: BATTLE_SCENE.MAIN };

/** A team on a point, with whose it is. */
type Occupant = Pick<UserBaseData, 'userId' | 'nickname' | 'flag' | 'headFrame'> & { teamIndex: number };

/** All about a point of the star map: what it is worth, who holds it and stands there, and what the player can do. */
@component('pvpColstarPointInfo')
export class pvpColstarPointInfo extends FullView<number> {
  /** Whose teams the list shows. */
  private listed = '';

  override start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.updateUI, this);
    // When the war's data is cleared, the screen leaves in the same way as by its back button.
    Invoke.Event.on(Event.pvpColstarClearData, this._onBtnBackTouchEnd, this);
    super.start();
  }

  protected show(pointId: number): void {
    const { _lblTitle, _imgPoint, _labWorth, _labCount } = this.$ui;
    _lblTitle.$i18nLabel.init(cfg.getPointName(pointId));
    showStarPoint(_imgPoint, pointId);
    // A point without a score in the table is shown as worth 0.
    const worth = Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', pointId, 'score') ?? 0;
    _labWorth.$i18nLabel.init('5_colstar_44', [worth]);
    const count = pvpColstarData.getPointTeamCount(pointId);
    _labCount.$i18nLabel.init('colstar_teamsHere', [count, cfg.getPointPlayerLimit(pointId)]);
    this.showHolder(pointId);
    this.showFind(pointId);
    this.showOccupants(pointId);
  }

  /** Camps attack what others hold, and move to what is theirs. */
  private showHolder(pointId: number): void {
    const { _imgCamp, _labCamp, _btnAttack, _btnMove, _btnDispatch, _labAttack } = this.$ui;
    const campId = pvpColstarData.getPointCampId(pointId);
    const isFriendly = pvpColstarData.isFriendly(campId);
    // An undefined camp means a free point: the emblem is hidden and the name gives way to
    // colstar_free.
    _imgCamp.active = campId !== undefined;
    if (campId) Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}Camp${cfg.getCampForce(campId)}`, _imgCamp.$Sprite);
    _labCamp.$i18nLabel.init(cfg.getCampName(campId) || 'colstar_free');
    // Attack and move exclude each other, as both hang on isFriendly.
    _btnAttack.active = !isFriendly;
    // Chosen by the teams present, not by the holder: a point held by another camp but with 0
    // teams on it reads colstar_take, with 1 or more colstar_attack.
    _labAttack.$i18nLabel.init(pvpColstarData.getPointTeamCount(pointId) > 0 ? 'colstar_attack' : 'colstar_take');
    _btnMove.active = isFriendly;
    // Mates start at home.
    _btnDispatch.active = isFriendly && pointId !== pvpColstarData.getSelfMatchCampId();
  }

  private showFind(pointId: number): void {
    const { _findBox, _find, _labFind, _btnShop } = this.$ui;
    const find = pvpColstarData.getPointRandomReward(pointId);
    // The id is looked up only when something is there, as 0 stands for no find.
    const isShop = find > 0 && cfg.isShopByRandomrewardId(find);
    _findBox.active = find > 0;
    _btnShop.active = isShop;
    // Has to come after box and button are switched, or a find that has since been taken would
    // stay on the screen.
    if (!find) return;
    showStarFind(_find, find);
    const reward = cfg.getRandomreward(find);
    // A shop may have no reward row, so the amount falls back to 0.
    _labFind.$i18nLabel.init(isShop ? 'colstar_findShop' : 'colstar_find', [reward?.num ?? 0]);
  }

  private showOccupants(pointId: number): void {
    const teams = pvpColstarData.getPointTeamMap(pointId);
    const { _occupants, _labNobody } = this.$ui;
    const keys = Object.keys(teams);
    // Set before the early return, so the label is right on every draw.
    _labNobody.active = keys.length === 0;
    // With the same teams as before, the list and its paging are left as they are, instead of
    // starting over at each update of any point.
    if (keys.join() === this.listed) return;
    this.listed = keys.join();
    // The index is cut from the key, as in the dispatch popup: a key ending in "_1" is the second
    // team of the user in the value.
    const entries = Object.entries(teams).map(([key, userId]) => ({ userId, teamIndex: Number(key.split('_')[1]) }));
    const { $ScrollViewE: list } = _occupants;
    pageUsers(list, entries, WAR_USERS, (shown) =>
      list.setScrollviewDatas(shown.map(({ user, teamIndex }): Occupant => ({ ...user, teamIndex }))),
    );
  }

  // ---- What can be done

  _onBtnAttackTouchEnd(): void {
    openScreen<pvpColstarAtk>(`${FOLDER}pvpColstarAtk/pvpColstarAtk`, 'Canvas', this.data);
  }

  _onBtnMoveTouchEnd(): void {
    openScreen<pvpColstarMove>(`${FOLDER}pvpColstarMove/pvpColstarMove`, 'Canvas', this.data);
  }

  _onBtnDispatchTouchEnd(): void {
    // Home never gets here, as showHolder hides the button there.
    openScreen<pvpColstarDispatch>(`${FOLDER}pvpColstarDispatch/pvpColstarDispatch`, 'Canvas', this.data);
  }

  _onBtnShopTouchEnd(): void {
    openScreen(`${FOLDER}pvpColstarShop/pvpColstarShopPrefab`, 'Canvas');
  }
}

/** A team that stands on the point; a tap tells more of it. */
@component('pvpColstarPointInfoItem')
export class pvpColstarPointInfoItem extends DizaView<Occupant> {
  protected override readonly showsOnlyData = true;

  protected show({ nickname, flag, headFrame, teamIndex }: Occupant): void {
    const { _labName, _headPrefab, _imgQueue, _labQueue } = this.$ui;
    _labName.$i18nLabel.string = asName(nickname);
    _headPrefab.$headPrefab.setData({ flag, headFrame });
    showQueue(_imgQueue, _labQueue, teamIndex + 1);
  }

  _onTouchEnd(): void {
    // The card counts teams from 1, so a tap on teamIndex 2 asks for team 3 alone.
    const { userId, teamIndex } = this.data!;
    openScreen<pvpPointsRaceUserInfo>(CARD, 'Canvas', {
      userId,
      scene: BATTLE_SCENE.PVP_COLSTAR,
      mode: BATTLE_MODE.ATTACK,
      defaultScene: BATTLE_SCENE.MAIN,
      defaultMode: BATTLE_MODE.ATTACK,
      onlyShowTeamId: teamIndex + 1,
    });
  }
}
