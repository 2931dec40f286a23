import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DrawPage } from '@/economy/draws/DrawPage';
import { canPay, priceOf } from '@/economy/draws/drawPrice';
import type { DrawCostInfo } from '@/economy/draws/drawTypes';
import { whenSeen } from '@/ui/motion/whenSeen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { DizaView } from '@/ui/screens/DizaView';
import type { CapsuleDraw } from './abountyShowCapsuleToysPrefab';
import { capsuleCost, capsuleKindOf, drawCapsules, setSkipsMachine, skipsMachine } from './capsuleKinds';

export const REVEAL = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyShowCapsuleToysPrefab';

/** The base of pages with a machine that gives out capsules, `_action`; what they hold is shown over it. */
export abstract class CapsulePage extends DrawPage {
  protected activityId = 0;
  /** From the touch until the capsules come. */
  protected isBusy = false;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.refresh();
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateInfo, this);
    Invoke.Event.on(EventKeyEnum.ABOUNTY_EXCHANGE, this.onAgain, this);
    this.play('stand');
  }

  protected get cost(): DrawCostInfo | null {
    return this.activityId ? capsuleCost(this.activityId) : null;
  }

  refresh(): void {
    const { cost, activityId } = this;
    if (!cost) return;
    const items = [cost.one_costitem?.[0], cost.one_costdiamond?.[0]].flatMap((item) => (item ? { id: item.id } : []));
    Invoke.Event.emit(EventKeyEnum.activitie_showmoney, items, activityId);
    this.$ui._toggle.$Toggle.isChecked = skipsMachine(activityId);
    this.showPrices();
    this.updateInfo();
  }

  /** What changes with every draw. */
  protected updateInfo(): void {
    if (!this.activityId) return;
    const left = capsuleKindOf(this.activityId)!.getDiamondDraws(this.activityId);
    this.$ui._leftNum.$i18nLabel.init('ABounty_27', [left]);
  }

  _onToggleTouchEnd(): void {
    setSkipsMachine(this.activityId, !skipsMachine(this.activityId));
  }

  // ---- Draws

  protected draw(num: number): void {
    const { cost, activityId } = this;
    if (!cost || this.isBusy) return;
    const price = priceOf(cost, num);
    if (price?.isDiamond && capsuleKindOf(activityId)!.getDiamondDraws(activityId) <= 0) {
      TooltipText.i18nShow('ABounty_16');
      return;
    }
    if (!canPay(price)) return;
    this.isBusy = true;
    const unlock = () => (this.isBusy = false);
    const done = (rewards: ItemAmount[]) => {
      unlock();
      this.showWon(num, rewards);
      // A page that was left is drawn again when it is back, and the items at the top are no longer its own.
      if (this.node.activeInHierarchy) this.refresh();
    };
    drawCapsules(activityId, num, price, done, unlock);
  }

  protected showWon(num: number, rewards: ItemAmount[]): void {
    if (!this.node.activeInHierarchy || skipsMachine(this.activityId)) this.open(num, rewards);
    else this.runMachine(num, rewards);
  }

  /** The reveal has closed to draw the same again. Another machine may stand behind this one. */
  private onAgain(num: number, draws: boolean, activityId: number): void {
    if (activityId !== this.activityId) return;
    if (draws) this.draw(num);
    else this.refresh();
  }

  private runMachine(num: number, rewards: ItemAmount[]): void {
    const best = Math.max(1, ...rewards.map(({ id }) => Invoke.Bag.GetColorById(id) ?? 1));
    const { _mask } = this.$ui;
    const end = whenSeen(this, () => {
      this.open(num, rewards);
      if (!this.isValid) return;
      this.isBusy = _mask.active = false;
      this.updateInfo();
      this.play('stand');
    });
    this.isBusy = _mask.active = true;
    this.play('run', () => this.play(`quality${best}`, end));
  }

  private play(name: string, done?: () => void): void {
    const { $Skeleton } = this.$ui._action;
    const entry = $Skeleton.findAnimation(name) ? $Skeleton.setAnimation(0, name, !done) : null;
    if (entry) entry.onComplete = () => done?.();
    else if (done) this.scheduleOnce(done, 0.4);
  }

  /** Without the capsules the player still sees what came. */
  private open(num: number, rewards: ItemAmount[]): void {
    const { activityId } = this;
    Invoke.Loader.loadPrefab(
      REVEAL,
      'Canvas',
      (node) => node.getComponent<DizaView<CapsuleDraw>>(node.name)!.setData({ activityId, num, rewards }),
      () => getItems.show({ getItemList: rewards }),
    );
  }
}
