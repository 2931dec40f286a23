/*
 * Draws all the points of the star map at a small scale next to a ranking of the camps. The popup
 * makes one node for each point from a template and refreshes the ranking whenever points change.
 * A tap on a small point only emits pvpColstarMapToPoint with its id; the popup hears the same
 * event and closes itself, so the point needs no link to the popup.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type NodeData, Prefab } from '@/engine';
import type { rankReward } from '@/rankings/rankReward';
import { rankTabHelper } from '@/rankings/rankTabHelper';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { addPoints, PointView, STAR_PICTURES, showOwnTeams } from './PointView';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { showCampServers } from './showCampServers';

declare module '@/core/EventManager' {
  interface EventArgs {
    /**
     * Types the event for those who emit it and those who listen: it carries one point id.
     */
    [Event.pvpColstarMapToPoint]: [pointId: number];
  }
}

/**
 * Goes to getPointPos for each point, so the whole small map is laid out by the same factor.
 */
const SCALE = 0.3;
const OWN_SERVER = '#B9DF1B';

/**
 * Derived from what getCampRankList returns, so the rows follow when that changes.
 */
type CampRank = ReturnType<typeof pvpColstarData.getCampRankList>[number];

/** The whole star map at a glance, beside the camps by their scores. */
@component('pvpColstarMinMap')
export class pvpColstarMinMap extends Popup {
  /**
   * The template for the points. It has to be set before addPoint runs, which doesn't check for
   * null.
   */
  point: NodeData | null = null;

  start(): void {
    addPoints(this, cfg.getAllPointIds(), (id) => this.addPoint(id));
    this.showRanks();
    // The event brings the changed points along, but the ranking is simply built anew from the
    // current data.
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.showRanks, this);
    // Whoever was sent to a point on the map doesn't want this over it.
    Invoke.Event.on(Event.pvpColstarMapToPoint, () => this.node.destroy(), this);
  }

  private showRanks(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(pvpColstarData.getCampRankList());
  }

  private addPoint(pointId: number): void {
    const node = Prefab.within(this.point!).instantiate();
    node.position = cfg.getPointPos(pointId, SCALE);
    this.$ui._points.addChild(node);
    // The id comes last, when the node has its place and its parent.
    node.getComponent(pvpColstarMinPoint)!.setPointId(pointId);
  }

  _onBtnRewardTouchEnd(): void {
    const tabs = rankTabHelper.getRankRewardTabList('pvpColstar');
    openScreen<rankReward>('mainScene/prefabs/rankPrefab/rankReward/rankReward', 'Canvas', 'pvpColstar_800', tabs);
  }
}

/** A camp with its score, its points and its servers. */
@component('pvpColstarMinMapItem')
export class pvpColstarMinMapItem extends DizaView<CampRank> {
  protected show({ campId, score }: CampRank): void {
    const { _imgCamp, _labScore, _labSpeed, _labPoints, _labServers } = this.$ui;
    // Pictures go by the camp's force, not by its id, hence the lookup.
    Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}Camp${cfg.getCampForce(campId)}`, _imgCamp.$Sprite);
    _labScore.$Label.string = `${score}`;
    _labSpeed.$i18nLabel.init('5_colstar_44', [pvpColstarData.getCampScoreSpeed(campId)]);
    _labPoints.$Label.string = `${pvpColstarData.getCampPointCount(campId)}`;
    showCampServers(_labServers, campId, OWN_SERVER);
  }
}

/** A point on the small map; a tap shows it on the large one. */
@component('pvpColstarMinPoint')
export class pvpColstarMinPoint extends PointView {
  protected show(pointId: number): void {
    const { _holder, _self, _labSelf, _shop } = this.$ui;
    // A force of 0 means that nobody holds the point; then the holder is hidden and no picture is
    // loaded.
    const force = pvpColstarData.getOccupyForce(pointId);
    const isHome = cfg.isCamp(pointId);
    _holder.active = force > 0;
    _holder.setScale(isHome ? 1.6 : 1, isHome ? 1.6 : 1, 1);
    // Home camps have a picture of their own and are drawn larger: force 2 loads Camp2 at 1.6
    // times the size there, and logoMin2 at normal size elsewhere.
    if (force) Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}${isHome ? 'Camp' : 'logoMin'}${force}`, _holder.$Sprite);
    showOwnTeams(_self, _labSelf, pointId);
    _shop.active = pvpColstarData.getRandShopPointId() === pointId;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(Event.pvpColstarMapToPoint, this.data!);
  }
}
