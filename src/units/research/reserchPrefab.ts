import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { countItems } from '@/bag/itemNum';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import '@/bag/needNum';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { PageViewType } from '../hub/hubPanel';
import { setVarkonJumpType } from '../hub/jumpType';
import { isOnPlot, PLOTS } from './plots';
import {
  chances,
  type ExperimentTypeInfo,
  getCost,
  type ReserchSlot,
  type ReserchTaskInfo,
  reserchHelper,
  roundProgress,
  SlotStatus,
} from './reserchHelper';
import { reserchItemPrefab } from './reserchItemPrefab';
import './reserchTypePrefab';
import type { reserchDetailsPrefab } from './reserchDetailsPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.RESERCH_ITEM_CLICK]: [id: number];
  }
}

const FOLDER = 'mainScene/prefabs/spacePortPrefab/reserchPrefab/';
const TASKS = `${FOLDER}reserchTaskListPrefab`;
const UNITS = 'mainScene/prefabs/varkonPrefab/varkonPrefab';
/** Where the panel with the experiments stands, shown and hidden. */
const [SHOWN, HIDDEN] = [-290, -435];
const PRICE = { normalColor: '#ffffff', lessColor: '#ff3131' };

/** The research map: the player picks a plot, then what to research there. */
@component('reserchPrefab')
export class reserchPrefab extends FullScreen {
  private _itemClickData: ReserchSlot | null = null;
  private _reserchTypeArr = reserchHelper.getExperimenCost();
  private _taskType: ReserchTaskInfo | undefined;
  private _unlockCount = 0;
  private _touchBgNode: Node | null = null;

  start(): void {
    reserchHelper.setExperimenIndex(0);
    whenOutdated(this, this.refreshUI);
    const { Event } = Invoke;
    Event.on(EventKeyEnum.RESERCH_CLICK, this.actionBottomLayer, this);
    Event.on(EventKeyEnum.RESERCH_REFRESH, this.refreshUI, this);
    Event.on(EventKeyEnum.notify_updateTaskProgress, this.initTaskUI, this);
    this.refreshUI();
    if (!reserchHelper.getReserchData())
      askUntilKnown(this, (answered) => reserchHelper.enter({}, () => answered() && this.refreshUI()));
  }

  /** Its tasks lead here, too: their list would lie over what comes next. */
  onDestroy(): void {
    Invoke.Loader.findPrefabNode(TASKS)?.destroy();
  }

  @isComponentValid()
  private refreshUI(): void {
    this._reserchTypeArr = reserchHelper.getExperimenCost();
    this.updateItem();
    this.typeOfData();
    this.initTaskUI();
  }

  // ---- The map

  private get plots(): Node[] {
    return PLOTS.map(({ name }) => this.$ui._centerNode.getChildByName(name)!);
  }

  private updateItem(): void {
    const slots = reserchHelper.getReserchData();
    if (!slots) return;
    for (const [i, plot] of this.plots.entries()) {
      plot.getComponent(reserchItemPrefab)!.setData(slots[PLOTS[i].nth - 1]);
    }
    this._unlockCount = slots.filter(({ status }) => status === SlotStatus.ready).length;
    const { _btnReserchAll } = this.$ui;
    GrayTool.enableButton(_btnReserchAll, this._unlockCount > 0, 1);
  }

  /** The pictures of neighbours overlap, so their outlines decide. */
  _onCenterNodeTouchStart(_node: Node, { touch }: NodeTouchEvent): void {
    const plot = this.plots.find((one) => isOnPlot(one.toLocal(touch.location)));
    const slot = plot?.getComponent(reserchItemPrefab)?.data;
    if (!plot || !slot) return;
    this._touchBgNode = plot;
    tween(plot).to(0.1, { scale: 0.95 }).start();
    Invoke.Event.emit(EventKeyEnum.RESERCH_ITEM_CLICK, slot.id);
  }

  _onCenterNodeTouchEnd(): void {
    if (this._touchBgNode) tween(this._touchBgNode).to(0.1, { scale: 1 }).start();
    this._touchBgNode = null;
  }

  _onCenterNodeTouchCancel(): void {
    this._onCenterNodeTouchEnd();
  }

  // ---- What to research

  private get type(): ExperimentTypeInfo | undefined {
    return this._reserchTypeArr[reserchHelper.getExperimenIndex()];
  }

  /** The price of one experiment, or of one on every plot that is ready. */
  private priceOf(times: number): ItemAmount | undefined {
    return getCost(this.type?.cost ?? [], times);
  }

  @isComponentValid()
  private typeOfData(): void {
    const { _left, _itemName, _needNum, _needNum1, _itemNumGold, _itemNumDiamond } = this.$ui;
    const { type } = this;
    _left.$ScrollViewE.setScrollviewDatas(this._reserchTypeArr, {
      selected: reserchHelper.getExperimenIndex(),
      choose: (index: number) => this.itemClick(index),
      explain: explainType,
    });
    if (!type) return;
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(type.item));
    Invoke.Bag.setQualityColor(_itemName, type.item);
    for (const [i, chance] of chances(type.item_rand).entries()) {
      this.$ui[`_descrip${i + 1}`].$Label.string = `${chance}%`;
    }
    for (const [node, price] of [
      [_needNum, this.priceOf(1)],
      [_needNum1, this.priceOf(this._unlockCount)],
    ] as const) {
      if (price) node.$needNum.setData({ ...price, ...PRICE });
    }
    countItems(_itemNumGold, _itemNumDiamond, type.cost);
  }

  private itemClick(index: number): void {
    const { unlock, lock_des } = this._reserchTypeArr[index];
    if (index === reserchHelper.getExperimenIndex()) return;
    if (unlock) TooltipText.i18nShow(lock_des);
    else {
      reserchHelper.setExperimenIndex(index);
      this.typeOfData();
    }
  }

  _onHelpTouchEnd(): void {
    if (this.type) explainType(this.type);
  }

  private actionBottomLayer(isShown: boolean, slot?: ReserchSlot): void {
    const { _bottomLayer, _blockBtn } = this.$ui;
    if (slot) this._itemClickData = slot;
    _blockBtn.active = isShown;
    tween(_bottomLayer)
      .to(0.1, { y: isShown ? SHOWN : HIDDEN })
      .start();
  }

  _onBlockBtnTouchEnd(): void {
    this.actionBottomLayer(false);
  }

  _onBtnReserchTouchEnd(): void {
    const { type, _itemClickData: slot } = this;
    if (!type || !slot || this.isShort(this.priceOf(1))) return;
    reserchHelper.experiment({ tableId: slot.id, type: type.experiment_type }, () => this.started());
  }

  _onBtnReserchAllTouchEnd(): void {
    if (!this.type || this.isShort(this.priceOf(this._unlockCount))) return;
    reserchHelper.experimentAll({ type: this.type.experiment_type }, () => this.started());
  }

  private isShort(price: ItemAmount | undefined): boolean {
    return price !== undefined && itemInfoPrefab.checkCountShow([price]);
  }

  @isComponentValid()
  private started(): void {
    this.refreshUI();
    this.actionBottomLayer(false);
  }

  // ---- The next task

  @isComponentValid()
  private initTaskUI(): void {
    const { _task, _descrip, _seeLabel, _redNode, _itemIconPrefab } = this.$ui;
    const [task] = reserchHelper.getTaskData();
    this._taskType = task;
    _task.active = task !== undefined;
    if (!task) return;
    const { taskId, line, order } = task;
    const [done, need] = roundProgress(taskId, task, line.repeat_limit);
    _descrip.$i18nLabel.init('7_reserch21', [`<LAN>${line.quest_desc ?? line.quest_name}</LAN>`, `[${done}/${need}]`]);
    _seeLabel.$i18nLabel.init(order ? '7_reserch18' : '7_reserch5');
    _redNode.active = order > 0;
    const [first] = line.reward;
    if (first) _itemIconPrefab.$itemIconPrefab.setData({ ...first, isClickShowInfo: true });
  }

  _onSeeTouchEnd(): void {
    const { taskId, order, line } = this._taskType!;
    if (!order) openScreen(TASKS, 'Canvas');
    else {
      netTaskHelper.receive({ taskIds: [taskId] }, () => {
        getItems.show({ getItemList: line.reward });
        this.initTaskUI();
        ReminderProxy.changeValue(Red.ReserchTask);
      });
    }
  }

  // ---- Elsewhere

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '7_reserch1', isI18nTitle: true, strText: 'experiment_tips', isI18nText: true });
  }

  /** The collection of units, in place of this screen. */
  _onImg_heroDataTouchEnd(): void {
    Invoke.Loader.closeWithDialogs(Invoke.Loader.findPrefabNode(UNITS));
    this.scheduleOnce(() => {
      setVarkonJumpType(PageViewType.HeroHandBookInfo);
      Invoke.Loader.loadPrefab(UNITS, 'TopFullScreen', () => this.node.isValid && this.node.destroy());
    });
  }
}

function explainType({ item: id, item_rand }: ExperimentTypeInfo): void {
  openScreen<reserchDetailsPrefab>(`${FOLDER}reserchDetailsPrefab`, 'Canvas', { id, item_rand, type: 1 });
}
