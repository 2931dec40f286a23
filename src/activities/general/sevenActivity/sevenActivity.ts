import { isUnitType, UseType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { unitOfTag } from '@/timed/drawnUnit';
import './sevenActivityItem';

const PICTURES = '$bundleRes/public/heroPictureBattle/';
/** The pieces of a unit have longer ids, which begin with the unit's. */
const UNIT_DIGITS = 4;

/** The picture of a unit, or of the unit that its pieces make. */
function unitOfItem(id: number): string | null {
  const { itemType, useType } = Invoke.Config.getRowInfo('item', 'id', id, true) ?? {};
  if (isUnitType(itemType)) return `${id}`;
  return useType === UseType.heroPiece && itemType === 1 ? `${id}`.slice(0, UNIT_DIGITS) : null;
}

/** The days of a sign-in, and what the last one brings. */
@component('sevenActivity')
export class sevenActivity extends ActivityPanel<ActivityType.sevenActivity> {
  protected show({ tag, dataList }: ActivityInfo<ActivityType.sevenActivity>): void {
    const { _scrollview, _label2, _hero, _timeCoutdown } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(dataList.sevenDay, this.activityId);
    this.showTimeLeft(_timeCoutdown);
    const reward = dataList.sevenDay?.at(-1)?.reward[0];
    if (!reward) return;
    _label2.$i18nLabel.init('11_activity137', [`<LAN>${Invoke.Bag.GetNameById(reward.id)}</LAN>`]);
    const picture = unitOfTag(tag) ?? unitOfItem(reward.id);
    if (picture) this.showUnit(_hero, picture);
  }

  private showUnit(node: Node, picture: number | string): void {
    node.opacity = 0;
    Invoke.Loader.loadSpriteFrame(PICTURES + picture, node.$Sprite, () => {
      node.opacity = 255;
    });
  }
}
