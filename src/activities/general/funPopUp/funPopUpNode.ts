/*
 * Holds what the layouts of the daily pop-up share: the countdown, the button that leads to the
 * offer, and helpers for texts and rewards. A subclass supplies only `draw`, which runs first on
 * each show. Closing goes through an event, since the pop-up and not the layout owns the window.
 */
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { MINUTE } from '@/core/TimeTool';
import { getActivityTime } from '@/core/Util';
import '@/bag/itemIconPrefab';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { ActivityHelper, type ActivityInfo } from '@/timed/ActivityHelper';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import { funPopUpHelper, type Tip } from './funPopUpHelper';

export interface FunPopUpData {
  row: Tip;
}

/** How long it lasts, as a sentence. */
function wordsFor(left: number) {
  // The last key depends on the time left: above MINUTE it is '3_time9', at exactly MINUTE or less
  // '3_time6'.
  const { str, params } = getActivityTime(left, ['3_time7', '3_time8', left > MINUTE ? '3_time9' : '3_time6']);
  // The duration is translated first and then put into the sentence as its parameter.
  return { str: '13_funPopUp_2', params: [i18nMgr._getLabel(str, params)] };
}

/** The base of the daily pop-up's layouts: each draws an offer in its way, and all lead there. */
export abstract class funPopUpNode extends DizaView<FunPopUpData> {
  protected abstract draw(tip: Tip): void;

  protected show({ row }: FunPopUpData): void {
    this.draw(row);
    // Without a place to lead to, the button is hidden.
    this.$ui._btnGo.active = leadsSomewhere(row.jump_id);
    countdown(this.$ui._labTime, funPopUpHelper.getEnd(row), { words: wordsFor, over: '8_upStarGift_15' });
  }

  /** Nothing for the client's own offers, and once the activity is over. */
  protected get activity(): ActivityInfo | undefined {
    // Before any data is set the id falls back to 0.
    return ActivityHelper.getActivityInfoById(this.data?.row.activityTime_id ?? 0);
  }

  protected write(node: string, key: string): void {
    this.$ui[node].$i18nLabel.init(key);
  }

  protected showRewards({ reward_show }: Tip): void {
    this.$ui._items.$ScrollViewE.initScrollview(explained(reward_show), 'itemIconPrefab');
  }

  _onBtnGoTouchEnd(): void {
    const jump = this.data?.row.jump_id;
    // A jump_id of 0 means no target, and the touch does nothing.
    if (jump) JumpManager.jump(jump);
  }

  _onBtnCloseTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.FUNPOPUP_CLOSE);
  }
}
