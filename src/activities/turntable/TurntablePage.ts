import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { DrawPage } from '@/economy/draws/DrawPage';
import { canPay, priceOf } from '@/economy/draws/drawPrice';
import type { DrawCostInfo } from '@/economy/draws/drawTypes';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';
import { whenSeen } from '@/ui/motion/whenSeen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import type { sfActivityTurntableIShopPrefab } from '../festival/panels/turntable/sfActivityTurntableIShopPrefab';
import { activityTurntableHelper, type BigPool } from './activityTurntableHelper';
import type { atcSelectPrefab, BigRewards } from './atcSelectPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
/** What the server is asked for. */
const DRAW = 2;

/**
 * The base of wheels: players choose their big rewards, and then draw one or ten times. How a draw looks is up to
 * `reveal`; the next one has to wait until that calls back.
 */
export abstract class TurntablePage extends DrawPage {
  protected activityId = 0;
  /** The pools from which the player chooses. */
  protected abstract readonly pools: readonly BigPool[];
  /** The text keys of the points, and of the draws that were paid with diamonds. */
  protected readonly scoreText: string = '7_activity115';
  protected readonly diamondText: string = '7_activity100';
  private isBusy = false;

  protected abstract showRewards(): void;
  protected abstract reveal(num: number, rewards: readonly ItemAmount[], done: () => void): void;
  /** Tells the server of a choice at once; others reach it with the next draw. */
  protected tellChoice?(): void;
  /** What is shown even to those who skip the animation. */
  protected revealsAnyway?(rewards: readonly ItemAmount[]): boolean;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.refresh();
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.change_userData, this.refresh, this);
  }

  protected get cost(): DrawCostInfo | null {
    return this.activityId ? activityTurntableHelper.getCost(this.activityId) : null;
  }

  refresh(): void {
    const { activityId, cost } = this;
    const { endTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    if (!cost || !endTime || !this.node.isValid) return;
    const money = [cost.one_costdiamond?.[0], cost.one_costitem?.[0]].flatMap((item) =>
      item ? [{ id: item.id }] : [],
    );
    Invoke.Event.emit(EventKeyEnum.activitie_showmoney, money, activityId);
    this.showPrices();
    countdown(this.$ui._timeCoutdown, Invoke.userData.getActivityTime(endTime), { keys: DAYS_LEFT });
    this.$ui._toggle.$Toggle.isChecked = this.skips;
    this.showCounts();
    // What was won is still to be revealed.
    if (this.isBusy) return;
    this.showSureDraws();
    this.showRewards();
  }

  private showCounts(): void {
    const { _leftNum, _scoreLabel, _img_red, _red10, _btnScore } = this.$ui;
    const { draw_limit_diamond = 0, shop_id } = activityTurntableHelper.getConfig(this.activityId);
    const { point = 0 } = activityTurntableHelper.getState(this.activityId);
    const used = draw_limit_diamond - activityTurntableHelper.getDiamondDraws(this.activityId);
    _leftNum.active = draw_limit_diamond > 0;
    _leftNum.$i18nLabel.init(this.diamondText, [`${used}/${draw_limit_diamond}`]);
    _scoreLabel.$i18nLabel.init(this.scoreText, [point]);
    _btnScore.active = Boolean(shop_id);
    _img_red.active = activityTurntableHelper.getShopRed(this.activityId);
    _red10.active = activityTurntableHelper.getItem10Red(this.activityId);
  }

  /** The draws until a grand prize is certain, as long as there is one. */
  private showSureDraws(): void {
    const { _drawLabel } = this.$ui;
    const { assure_draw_type_1 = 0 } = activityTurntableHelper.getConfig(this.activityId);
    const { count = 0 } = activityTurntableHelper.getState(this.activityId);
    _drawLabel.active = activityTurntableHelper.canWin(this.activityId, 1);
    _drawLabel.$i18nLabel.init('7_activity113', [Math.max(0, assure_draw_type_1 - count)]);
  }

  // ---- The big rewards

  protected choose(pool: BigPool): void {
    const { activityId, pools } = this;
    const groups: BigRewards[] = pools.map((of) => ({
      title: `turntable_pool${of}`,
      options: activityTurntableHelper.getPool(activityId, of),
      chosen: activityTurntableHelper.getChosen(activityId, of)?.id,
      isPool: true,
    }));
    const chosen = (group: number, id: number): void => {
      activityTurntableHelper.setRewardIdData(activityId, pools[group], id);
      this.tellChoice?.();
      this.refresh();
    };
    openScreen<atcSelectPrefab>(`${FOLDER}turnCard/atcSelectPrefab`, 'Canvas', groups, pools.indexOf(pool), chosen);
  }

  // ---- Draws

  protected draw(num: number): void {
    const { cost, activityId } = this;
    if (!cost || this.isBusy) return;
    const { getChosen, canWin } = activityTurntableHelper;
    const open = this.pools.find((pool) => !getChosen(activityId, pool) && canWin(activityId, pool));
    if (open) {
      this.choose(open);
      return;
    }
    if (!canPay(priceOf(cost, num))) return;
    this.isBusy = true;
    const free = (): void => {
      this.isBusy = false;
    };
    const args = { activityId, mode: DRAW, ...activityTurntableHelper.getChoices(activityId), num };
    sendMsg(ActivityType.turnTable, args, ({ result }) => this.showDraw(num, result.rewards ?? []), free);
  }

  private showDraw(num: number, rewards: ItemAmount[]): void {
    const show = (): void => {
      getItems.show({ getItemList: rewards, isNoMerge: true });
      this.isBusy = false;
      // A page that was left is drawn again when it is back, and the items at the top are no longer its own.
      if (this.node.isValid && this.node.activeInHierarchy) this.refresh();
    };
    const isHidden = this.skips && !this.revealsAnyway?.(rewards);
    if (isHidden || !this.node.isValid || !this.node.activeInHierarchy) show();
    else this.reveal(num, rewards, whenSeen(this, show));
  }

  // ---- Beside it

  private get key(): string {
    return `${Invoke.userData.getUserInfo().userId}turntable${this.activityId}`;
  }

  /** Whether the player sees no animation; the device remembers it. */
  protected get skips(): boolean {
    return Boolean(StorageEx.getString(this.key));
  }
  protected set skips(on: boolean) {
    StorageEx.set(this.key, on ? '1' : '');
  }

  _onToggleTouchEnd(): void {
    this.skips = !this.skips;
  }

  _onBtnScoreTouchEnd(): void {
    openScreen<sfActivityTurntableIShopPrefab>(
      `${FOLDER}springFestival/sfActivityTurntableIShopPrefab`,
      'Canvas',
      this.activityId,
    );
  }
}
