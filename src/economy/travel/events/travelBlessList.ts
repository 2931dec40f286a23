/*
 * Keeps a row of icons in step with the player's blessings and explains one of them at a time.
 * Taps on icons arrive as events with an id, a tap on the mask as id 0, and both go through
 * explain, which alone changes currentShowId. An update of the blessings redraws the icons first
 * and then explains the current one again.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, instantiate, type NodeData } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { passTouches } from '../passTouches';
import type { TravelBlessInfo } from '../travelData';
import { CHARGE, travelHelper } from '../travelHelper';
import './travelBlessIcon';

/** The blessings that last, as icons; a tap on one explains it. */
@component('travelBlessList')
export class travelBlessList extends Diza {
  itemPrefab!: NodeData;
  /** The blessing that is explained, 0 for none. */
  private currentShowId = 0;

  start(): void {
    passTouches(this.$ui._mask, () => this.explain(0));
    Invoke.Event.on(EventKeyEnum.TRAVEL_BLESS_ICON_CLICK, this.explain, this);
    Invoke.Event.on(EventKeyEnum.TRAVEL_BLESS_UPDATE, this.updateUI, this);
    this.updateUI();
  }

  /**
   * Read anew from the user's record at each use, so nothing here can go stale. The charge is left
   * out.
   */
  private get blessings(): TravelBlessInfo[] {
    const { blessMap = {} } = Invoke.userData.getUserInfo().travelData ?? {};
    return Object.values(blessMap).filter(({ blessId }) => blessId !== CHARGE);
  }

  private updateUI(): void {
    const { _layout, _title } = this.$ui;
    const { blessings } = this;
    _layout.active = _title.active = blessings.length > 0;
    // Icons are added but not removed: with five icons and three blessings, the last two are
    // switched off and wait for reuse.
    while (_layout.children.length < blessings.length) _layout.addChild(instantiate(this.itemPrefab));
    for (const [i, icon] of _layout.children.entries()) {
      icon.active = i < blessings.length;
      if (icon.active) icon.$travelBlessIcon.setData(blessings[i]);
    }
    // The explained blessing may have moved to another icon or be gone; in the latter case this
    // closes the explanation.
    this.explain(this.currentShowId);
  }

  private explain(id: number): void {
    const { _layout, _mask, _nodeBlessDesc, _txtDesc } = this.$ui;
    const place = this.blessings.findIndex(({ blessId }) => blessId === id);
    _mask.active = place >= 0;
    this.currentShowId = _mask.active ? id : 0;
    if (!_mask.active) return;
    // The icon's height is converted from world space into the mask's, which sets the text level
    // with its icon.
    _nodeBlessDesc.y = _mask.toLocal(_layout.children[place].worldPosition).y;
    _txtDesc.$i18nLabel.init(travelHelper.getBlessInfo(id).desc, [this.blessings[place].value1 || '']);
  }
}
