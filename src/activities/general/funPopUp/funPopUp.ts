/*
 * Shows the open offers as tabs and the chosen one in its layout. The list is fetched once at the
 * start, and tabs send back an index into it by FUNPOPUP_SELECT. Layouts ask to close by
 * FUNPOPUP_CLOSE.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { AlertBase } from '@/ui/screens/AlertBase';
import { funPopUpHelper, type Tip } from './funPopUpHelper';
import './funPopUpItemPrefab';
import type { funPopUpNode } from './funPopUpNode';

const LAYOUTS = [1, 2, 3, 4, 5];

/** What is on offer today: a tab for each offer, shown in the layout that suits it. */
@component('funPopUp')
export class funPopUp extends AlertBase {
  private tips: readonly Tip[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.FUNPOPUP_SELECT, this.select, this);
    Invoke.Event.on(EventKeyEnum.FUNPOPUP_CLOSE, this.onClose, this);
    // Must be there before select. It stays the same while the pop-up is open, so the tabs'
    // indexes remain valid even if an offer ends meanwhile.
    this.tips = funPopUpHelper.getList();
    this.select(0);
    this.onStart();
    // The day is done once the pop-up has been shown, not when it is closed; a second entry in the
    // queue is then no longer due.
    funPopUpHelper.remember();
  }

  private select(index: number): void {
    const current = this.tips[index];
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(this.tips.map((row) => ({ row, select: row === current })));
    for (const layout of LAYOUTS) {
      const node = this.$ui[`_node${layout}`];
      // With no offers `current` is undefined and all layouts are hidden.
      node.active = current?.layout === layout;
      if (node.active) node.getComponent<funPopUpNode>(`funPopUpNode${layout}`)!.setData({ row: current });
    }
  }
}
