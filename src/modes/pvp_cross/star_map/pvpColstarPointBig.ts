import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { PointView, STAR_PICTURES, showOwnTeams } from './PointView';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import type { pvpColstarPointInfo } from './pvpColstarPointInfo';

const DETAILS = 'mainScene/prefabs/pvpColstar/pvpColstarPointInfo/pvpColstarPointInfo';
/** Points that nobody holds have this colour, but faintly. */
const NO_FORCE = 1;
const FAINT = 90;

/** The camps at the right look to the left. */
const isTurned = (force: number): boolean => force % 2 === 0;

/** A point of the star map: who holds it, how full it is, and which of the player's teams are there. */
@component('pvpColstarPointBig')
export class pvpColstarPointBig extends PointView {
  static readonly settings = ['colour'];

  /** How the pictures of the ground in a camp's colour are called. */
  colour = 'colorBig';

  protected show(pointId: number): void {
    const { _imgPoint, _imgColor, _imgNameBg, _labName, _labCount, _people, _self, _labSelf } = this.$ui;
    const holder = pvpColstarData.getOccupyForce(pointId);
    const force = holder || NO_FORCE;
    const count = pvpColstarData.getPointTeamCount(pointId);
    showStarPoint(_imgPoint, pointId);
    load(_imgColor, `${this.colour}${force}`);
    load(_imgNameBg, `pointNameBg${force}`);
    _imgColor.opacity = holder ? 255 : FAINT;
    for (const node of [_imgPoint, _imgColor]) node.scaleX = isTurned(force) ? -1 : 1;
    _labName.$i18nLabel.init(cfg.getPointName(pointId));
    _labCount.$Label.string = `${count}/${cfg.getPointPlayerLimit(pointId)}`;
    _people.active = count > 0;
    showOwnTeams(_self, _labSelf, pointId);
    this.showFind(pointId);
  }

  private showFind(pointId: number): void {
    const { _find } = this.$ui;
    const find = pvpColstarData.getPointRandomReward(pointId);
    _find.active = find > 0;
    if (find) showStarFind(_find, find);
  }

  /** Shows what there is to know and to do; only while the camps fight. */
  open(): void {
    if (pvpColstarData.isAcitivyTime()) openScreen<pvpColstarPointInfo>(DETAILS, 'TopFullScreen', this.data);
    else TooltipText.i18nShow('colstar_open_time');
  }
}

const load = (node: Node, picture: string): void =>
  Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}${picture}`, node.$Sprite);

/** Shows the picture of a point. */
export function showStarPoint(node: Node, pointId: number): void {
  const icon = Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', pointId, 'icon');
  if (icon) load(node, icon);
}

/** Shows what has turned up on a point: a shop, or what whoever takes it gets. */
export function showStarFind(node: Node, find: number): void {
  const reward = cfg.getRandomreward(find);
  if (reward) showItemPicture(node.$Sprite, reward.id);
  else load(node, 'shop');
}
