/*
 * Draws one battle pass: its experience, its two reward lines, the list of levels with the last
 * one apart, and the time left. Its buttons unlock the lines, buy levels, fetch weekly experience
 * and open the tasks. It works on the model given to setData. After the base line is unlocked or
 * weekly experience is fetched, it takes the pass anew from warOrderHelper by id and draws
 * everything again.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import '@/player/Reminder';
import { priceOf } from '@/pay/priceOf';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { confirmCost } from './confirmCost';
import { buyLevels } from './levelDeals';
import { DAILY, familyOf, isHeadedByLevel, MAIN_LINE, TASK_PASSES } from './passFamilies';
import { type PassModel, slotsOf } from './passModel';
import { warOrderHelper } from './warOrderHelper';
import { warOrderItemPrefab } from './warOrderItemPrefab';
import type { warOrderUnLockPrefab } from './warOrderUnLockPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $passBoard: passBoard;
  }
}

const FOLDER = 'mainScene/prefabs/warOrderPrefab/';
const TASKS_BY_GROUP = 'colstarPass';

/**
 * A battle pass with all its levels, and what can be bought for it. The kit has its look as `PassBoard`.
 *
 *     this.$ui._board.$passBoard.setData(warOrderHelper.getWarOrderTag());
 */
@component('passBoard')
export class passBoard extends DizaView<PassModel> {
  protected show(pass: PassModel): void {
    const { _scrollview, _last, _time } = this.$ui;
    this.showExp(pass);
    this.showLines(pass);
    _scrollview.$ScrollViewE.setScrollviewDatas(pass.arr);
    _last.active = pass.lastData !== undefined;
    _last.getComponent(warOrderItemPrefab)!.setData(pass.lastData);
    // Passes without a length in days, or not yet started, have no endTime and get the other text.
    if (pass.endTime) countdown(_time, pass.endTime, { keys: DAYS_LEFT });
    else countdown(_time, 0, { over: '4_WARORDER29' });
  }

  /** Brings the levels into sight that come next. */
  showNext(): void {
    const { $ScrollViewE: list } = this.$ui._scrollview;
    list.refreshScrollview();
    // The index is the last claimed level less one, so after claiming level 7 it is 6. Call this
    // after setData; without data the list goes to its start.
    list.scrollToIndex(this.data?.index ?? 0, 0.01);
  }

  private showExp(pass: PassModel): void {
    const { id, exp, level_cost, weekly_exp, task, nextLine } = pass;
    const { _labExp, _buyLevel, _exp, _btnTask } = this.$ui;
    // For this family exp holds the id of a stage, not a sum, so it is shown as a stage name.
    if (familyOf(id) === MAIN_LINE) _labExp.$i18nLabel.init('warOrder_cleared', [clearedStage(exp)]);
    else {
      // With 250 experience and levels at 100 and 300 the label reads 250/300. Past the last
      // level, or for the families in FAMILIES, it is the bare number.
      const next = isHeadedByLevel(id) && slotsOf(pass).find(({ line }) => line.needed_exp > exp);
      _labExp.$i18nLabel.init('4_WARORDER7', [next ? `${exp}/${next.line.needed_exp}` : exp]);
    }
    // Only null means the top. Before the first level is reached nextLine is undefined, and levels
    // must still be on sale then, so a loose check would be wrong.
    const isTop = nextLine === null;
    _buyLevel.active = level_cost.length > 0 && !isTop;
    _exp.active = weekly_exp.length > 0 && !isTop;
    _exp.$Reminder.setRedCount(Number(warOrderHelper.getDataRed(id)));
    _btnTask.active = id in TASK_PASSES && task.length > 0;
    _btnTask.$Reminder.setRedCount(Number(warOrderHelper.getTaskRed(this.data!)));
  }

  /** Locked lines say what they cost. */
  private showLines({ unLock, unLock2, unlock2Param }: PassModel): void {
    const { _unLockMask, _unLockMask1, _icon, _icon1, _cost, _price, _price1 } = this.$ui;
    _unLockMask.active = !unLock;
    _icon.active = unLock;
    _unLockMask1.active = !unLock2;
    _icon1.active = unLock2;
    const { cost } = this;
    if (cost) showItemPicture(_cost.$Sprite, cost.id, true);
    _price.$Label.string = `${cost?.num ?? 0}`;
    _price1.$i18nLabel.init('3_commonMoney', [priceOf(unlock2Param[0]) / 100]);
  }

  /**
   * Undefined if nothing is asked for the base line; the price then shows 0 and the button does
   * nothing.
   */
  private get cost(): ItemAmount | undefined {
    return this.data?.unlockParam[0];
  }

  private get isDaily(): boolean {
    return familyOf(this.data!.id) === DAILY;
  }

  // ---- Buttons

  /** Opens the base line. */
  _onBtnTouchEnd(): void {
    const { cost } = this;
    // The check tells the player what is lacking, so nothing more is said here.
    if (!cost || this.isShort(cost)) return;
    confirmCost(cost, () => {
      const { id } = this.data!;
      warOrderHelper.unLockWarMakes({ warMakesId: id, groupIndex: 0 }, () => this.reload());
    });
  }

  /**
   * True means that the player can't pay. Daily passes answer with a short message only, while the
   * others leave it to checkCountShow.
   */
  private isShort(cost: ItemAmount): boolean {
    if (!this.isDaily) return itemInfoPrefab.checkCountShow([cost]);
    const isShort = !Invoke.Bag.isHaveNeed([cost]);
    if (isShort) TooltipText.i18nShow('4_wish23');
    return isShort;
  }

  /** Sells the advanced line. */
  _onBtn1TouchEnd(): void {
    openScreen<warOrderUnLockPrefab>(`${FOLDER}warOrderUnLockPrefab`, 'Canvas', this.data!.id);
  }

  _onBuyLevelTouchEnd(): void {
    buyLevels(this.data!);
  }

  _onExpTouchEnd(): void {
    const { id, unLock2, weekExpTime } = this.data!;
    // The lock is checked before the week. Only an exact 0 means that experience waits, so a
    // missing weekExpTime counts as nothing to fetch.
    if (!unLock2) TooltipText.i18nShow('4_WARORDER27');
    else if (weekExpTime !== 0) TooltipText.i18nShow('4_SPACE6');
    else {
      warOrderHelper.receiveWeekExp({ warMakesId: id }, () => {
        TooltipText.i18nShow('4_WARORDER32');
        this.reload();
      });
    }
  }

  _onBtnTaskTouchEnd(): void {
    const list = this.data!.id === TASKS_BY_GROUP ? 'warOrderTaskColonizePrefab' : 'warOrderTaskListPrefab';
    openScreen(`${FOLDER}${list}`, 'Canvas');
  }

  /** The model has made its passes anew by now. */
  private reload(): void {
    // The reply may come after the board was closed, hence the check on the node. The old model
    // would still show the state before the purchase.
    if (this.node.isValid) this.setData(warOrderHelper.warOrderDatas[this.data!.id]);
  }
}

/** Who has cleared nothing yet counts as being at the first stage. */
function clearedStage(id: number): string {
  const { mainLineData } = Invoke;
  // measure gives a new player the first stage's id as exp, the same as one who has just cleared
  // that stage. Only the current stage tells them apart, so a new player gets a dash, while [3,
  // 12] becomes 3-12.
  const isNew = mainLineData.getThreadId() === mainLineData.getFirstThreadId();
  return (!isNew && mainLineData.GetChapterLev(id)?.join('-')) || '–';
}
