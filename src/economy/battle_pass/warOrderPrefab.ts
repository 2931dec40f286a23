import { AudioMgr } from '@/core/AudioMgr';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, type Node, view } from '@/engine';
import '@/bag/itemNum';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import './passBoard';
import { DAILY, familyOf } from './passFamilies';
import { isFinished, levelsOf, type PassModel } from './passModel';
import { warOrderHelper } from './warOrderHelper';
import { warOrderTabPrefab } from './warOrderTabPrefab';

/** The battle passes: a tab for each, or for all of a family, whose members then have tabs of their own. */
@component('warOrderPrefab')
export class warOrderPrefab extends SlidingScreen {
  protected readonly hidden = {
    ...TOP_GROUPS,
    _leftNode: ({ width }: Node) => ({ x: -view.width / 2 - width }),
    _centerNode: ({ width }: Node) => ({ x: view.width / 2 + width }),
  };
  /** The pass that the screen was opened for. */
  private _openType: string | null = null;
  private _titleInfos: PassModel[] = [];
  /** The pass or family on show; its place changes when passes begin or end. */
  private shown: string | null = null;
  /** The chosen member of the family on show. */
  private member: string | null = null;

  setData(openType?: string): void {
    this._openType = openType || null;
  }

  start(): void {
    super.start();
    const { Event } = Invoke;
    const { _itemNumGold, _itemNumDiamond, _board, _tagNode } = this.$ui;
    AudioMgr.getInstance().playSound('common_enter');
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    _board.active = false;
    _tagNode.active = false;
    for (const event of [
      EventKeyEnum.REFRESH_WARORDER,
      EventKeyEnum.UPDATE_WARORDER,
      EventKeyEnum.notify_updateTaskProgress,
    ]) {
      Event.on(event, this.refreshUI, this);
    }
    // Claimed tasks and purchases bring the pass on.
    Event.on(EventKeyEnum.TASK_WARORDER, this.reload, this);
    Event.on(EventKeyEnum.recharge_succ, this.rechargeSucc, this);
    Event.on(EventKeyEnum.TAG_WARORDER, (place) => this.chooseMember(place), this);
    askUntilKnown(this, (answered) =>
      warOrderHelper.warMakesList({ openType: this._openType }, () => answered() && this.begin()),
    );
  }

  @isComponentValid()
  private begin(): void {
    const tabs = warOrderHelper.getWarOrderTagArr();
    const wanted = tabs.findIndex(
      ({ id, tab, select }) => select || [id, ...tab.map((own) => own.id)].includes(this._openType!),
    );
    if (tabs.some(({ tab }) => tab.some(({ id }) => id === this._openType))) this.member = this._openType;
    this.choose(Math.max(0, wanted));
    rememberDaily();
  }

  /** Shows another tab. */
  choose(index: number): void {
    const pass = warOrderHelper.getWarOrderTagArr()[index];
    const family = pass && familyOf(pass.id);
    if (!family || family === this.shown) return;
    if (this.shown) this.member = null;
    this.shown = family;
    this.refreshUI();
    this.$ui._board.$passBoard.showNext();
  }

  private chooseMember(place: number): void {
    const { id } = this.members[place];
    if (id === this.member) return;
    this.member = id;
    this.refreshUI();
    this.$ui._board.$passBoard.showNext();
  }

  private reload(): void {
    warOrderHelper.warMakesList({ openType: this._openType }, () => this.refreshUI());
  }

  /** Draws the tabs and the chosen pass; the model may have made them anew. */
  @isComponentValid()
  private refreshUI(): void {
    if (!this.shown) return;
    this._titleInfos = warOrderHelper.getWarOrderTagArr();
    // A pass that has ended leaves its place to the first one.
    const index = this._titleInfos.findIndex(({ id }) => familyOf(id) === this.shown);
    warOrderHelper.setIndex(Math.max(0, index));
    this.takeMember();
    const pass = warOrderHelper.getWarOrderTag();
    const { _scrollviewTag, _board, _tagNode } = this.$ui;
    _scrollviewTag.$ScrollViewE.setScrollviewDatas(this._titleInfos, this);
    _tagNode.active = this.members.length > 0;
    _tagNode
      .getComponent(warOrderTabPrefab)!
      .setData(this.members.map((data) => ({ data, select: data.id === pass?.id })));
    _board.active = pass !== undefined;
    _board.$passBoard.setData(pass);
  }

  get selectIndex(): number {
    return warOrderHelper.getIndex();
  }

  /** The family of the shown tab, as far as the player has come. */
  private get members(): PassModel[] {
    let needed = 0;
    return (this._titleInfos[this.selectIndex]?.tab ?? []).filter((pass, place) => {
      const isListed = place === 0 || (pass.arr.length > 0 && pass.exp >= needed);
      needed = levelsOf(pass.id).at(-1)?.needed_exp ?? 0;
      return isListed;
    });
  }

  /** The chosen member takes the place of its family; at first it is one that still has rewards, or else the last. */
  private takeMember(): void {
    const { members } = this;
    const chosen =
      members.find(({ id }) => id === this.member) ?? members.find((pass) => !isFinished(pass)) ?? members.at(-1);
    if (!chosen) return;
    this.member = chosen.id;
    this._titleInfos[this.selectIndex] = chosen;
  }

  private rechargeSucc(): void {
    warOrderHelper.setWeekExpTime();
    TooltipText.i18nShow('4_WARORDER33');
    this.reload();
  }
}

/** The story's entries want to know whether the daily pass could be worth its price. */
function rememberDaily(): void {
  const pass = warOrderHelper.getWarOrderData(DAILY);
  if (!pass || pass.unLock || !pass.arr.some(({ line }) => pass.exp >= line.needed_exp)) return;
  const { userData } = Invoke;
  const key = `${userData.getUserInfo().userId}${userData.getCreateUserDays()}`;
  if (!StorageEx.getString(key, '')) StorageEx.set(key, '1');
}
