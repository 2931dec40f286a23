import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { type RankEntry, requestRank123, sendMsg } from '@/timed/activityRequests';
import { askToOpen } from '@/ui/askToOpen';
import type { DizaView } from '@/ui/screens/DizaView';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { whenSeen } from '@/ui/motion/whenSeen';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { farSailHelper, SAIL, type Sails } from './farSailHelper';
import './farSailRankItems';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import type { decipherActivityGiftListPrefab } from '../general/packs/decipherActivityGiftListPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const PACKS = `${FOLDER}decipherActivity/decipherActivityGiftListPrefab`;
const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';
const BOAT = 'spine/uiSpine/UI_farSail_boat';
const PLACES = 5;
const BANDS = 7;
/** The round whose best reward is announced. */
const ANNOUNCED = 2;
/** What the boat does on one journey, and on many together. */
const ONE = ['run', 'run1'];
const MANY = ['run', 'run10', 'run11'];

/** The far sail: the boat, the ranking, and the ways to all that belongs to it. */
@component('farSailPrefab')
export class farSailPrefab extends ActivityPanel<ActivityType.farSail> {
  /** Until the rewards were seen. */
  private isBusy = false;

  start(): void {
    this.activityId = farSailHelper.getActivity()?.activityId ?? 0;
    super.start();
  }

  protected opened({ activityId }: ActivityInfo<ActivityType.farSail>): void {
    const { _btnTimes, _btnGift, _sail1, _sail10, _sail100, _tabs, _itemNum, _toggle } = this.$ui;
    for (const [node, red] of [
      [_btnTimes, Red.SAILTASK],
      [_btnGift, Red.SAILGIFTFREE],
      [_sail1, Red.SAILGO],
      [_sail10, Red.SAILGO10],
      [_sail100, Red.SAILGO100],
    ] as const)
      node.$Reminder.refreshReminder(red, activityId);
    useTabs(_tabs, '_tabRank', (name) => {
      this.$ui._ranks.active = name === '_tabRank';
      this.$ui._scrollBands.active = name === '_tabBands';
    });
    _sail100.awaitsRest = true;
    _toggle.$Toggle.isChecked = this.skips;
    _itemNum.$itemNum.setData({ id: this.config?.draw_cost[0]?.id ?? 0, cbClick: () => this.openSupplies() });
    whenOutdated(this, this.askRanking);
    this.askRanking();
    Invoke.Loader.loadSpineSkeleton(BOAT, this.$ui._boat.$Skeleton, () => this.idle());
  }

  private get config() {
    return farSailHelper.getConfig(this.activityId);
  }

  protected show(): void {
    const { draw_cost: [cost] = [], name = '', rank_min_limit = 0 } = this.config ?? {};
    const { _lblTitle, _rankTip, _time, _drawNum, _btnShop } = this.$ui;
    _btnShop.$Reminder.setRedCount(Number(farSailHelper.shopRed(this.activityId)));
    _lblTitle.$i18nLabel.init(name);
    _rankTip.$i18nLabel.init('11_activity204', [rank_min_limit]);
    _drawNum.$i18nLabel.init('farSail_drawNum', [this.state.drawNum ?? 0]);
    this.showTimeLeft(_time);
    this.showNext();
    if (!cost) return;
    for (const sails of [1, 10, 100]) {
      this.$ui[`_label${sails}`].$i18nLabel.init('11_activity191', [`${sails}`]);
      this.$ui[`_cost${sails}`].$Label.string = `x${cost.num * sails}`;
      showItemPicture(this.$ui[`_icon${sails}`].$Sprite, cost.id, true);
    }
  }

  /** How many sails the best reward of a round takes, until the player has it. */
  private showNext(): void {
    const rows = farSailHelper.getSailNumConfig(this.activityId).filter(({ round }) => round === ANNOUNCED);
    const best = rows.find(({ receive_type, isReceived }) => receive_type === 1 && !isReceived)?.reward[0];
    const need = Math.max(0, ...rows.filter((row) => !row.receive_type).map((row) => row.need));
    this.$ui._next.active = best !== undefined;
    if (best) this.$ui._next.$i18nLabel.init('11_activity193', [need, `<LAN>${Invoke.Bag.GetNameById(best.id)}</LAN>`]);
  }

  // ---- Sails

  _onSail1TouchEnd(): void {
    this.sail(1);
  }

  _onSail10TouchEnd(): void {
    this.sail(10);
  }

  _onSail100TouchEnd(): void {
    this.sail(100);
  }

  private sail(num: Sails): void {
    const { activityId, activity } = this;
    if (!activity || this.isBusy) return;
    if (!farSailHelper.canSail(activityId, num)) {
      this.openSupplies();
      return;
    }
    this.isBusy = true;
    const sailed = ({ result }: { result: { rewardArr?: ItemAmount[] } }): void => {
      this.reveal(result.rewardArr ?? [], num);
      for (const red of [Red.SAIL, Red.SAILGO, Red.SAILTASK]) ReminderProxy.changeValue(red);
      if (this.node.isValid) this.askRanking();
    };
    sendMsg(activity.type, { activityId, mode: SAIL.sail, num }, sailed, () => {
      this.isBusy = false;
    });
  }

  private reveal(getItemList: readonly ItemAmount[], num: Sails): void {
    const end = whenSeen(this, () => {
      this.isBusy = false;
      getItems.show({ getItemList });
    });
    if (this.skips || !this.node.isValid || !this.node.activeInHierarchy) end();
    else this.play(num === 1 ? ONE : MANY, end);
  }

  /** One after the other. A single journey shows its rewards while the boat still comes in. */
  private play([name, ...then]: readonly string[], end: () => void): void {
    const { $Skeleton } = this.$ui._boat;
    const entry = name && $Skeleton.findAnimation(name) ? $Skeleton.setAnimation(0, name, false) : null;
    if (!entry) {
      end();
      this.idle();
      return;
    }
    if (name === 'run1') entry.onEvent = (_track, { name: event }) => event === 'attack' && end();
    entry.onComplete = () => this.play(then, end);
  }

  private idle(): void {
    const { $Skeleton } = this.$ui._boat;
    if ($Skeleton.findAnimation('idle')) $Skeleton.setAnimation(0, 'idle', true);
  }

  private get key(): string {
    return `${Invoke.userData.getUserInfo().userId}farSailPrefab${this.activityId}`;
  }

  private get skips(): boolean {
    return Boolean(StorageEx.getString(this.key));
  }

  _onToggleTouchEnd(): void {
    StorageEx.set(this.key, this.skips ? '' : '1');
  }

  // ---- The ranking

  private askRanking(): void {
    const { activity, activityId } = this;
    if (!activity) return;
    askUntilKnown(this, (answered) =>
      requestRank123(activity.type, activityId, PLACES, ({ result }) => {
        if (answered()) this.initRank123(result);
      }),
    );
  }

  private initRank123({
    rankList = [],
    rank,
    integral,
  }: {
    rankList?: RankEntry[];
    rank?: number;
    integral?: number;
  }): void {
    const { _scrollRank, _scrollBands, _ownRank, _ownScore } = this.$ui;
    const places = Array.from({ length: PLACES }, (_, i) => rankList[i] ?? null);
    _scrollRank.$ScrollViewE.setScrollviewDatas(places.map((entry) => ({ entry })));
    _scrollBands.$ScrollViewE.setScrollviewDatas(farSailHelper.getBands(this.activityId).slice(0, BANDS));
    _ownRank.$Label.string = rank ? `${rank}` : '-';
    if (rank) _ownScore.$i18nLabel.init(`${integral ?? 0}`);
    else _ownScore.$i18nLabel.init('4_FORTRESS10');
  }

  _onBtnDetailTouchEnd(): void {
    const { activity, activityId } = this;
    if (!activity) return;
    askToOpen((isWanted) =>
      requestRank123(activity.type, activityId, null, ({ result: { rankList, rank, integral, integral2 } }) => {
        if (!isWanted()) return;
        this.initRank123({ rankList, rank, integral });
        const own = { rank, integral, integral2, showRewards: true };
        const bands = farSailHelper.getBands(activityId);
        openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList ?? [], bands, own, {
          scoreName: '11_activity182',
        });
      }),
    );
  }

  // ---- Beside it

  private openSupplies(): void {
    this.open('farSailTaskListPrefab');
  }

  private open(name: string): void {
    openScreen<DizaView<number>>(`${FOLDER}farSail/${name}`, 'Canvas', this.activityId);
  }

  _onBtnTimesTouchEnd(): void {
    this.open('farSailTimesPrefab');
  }

  _onBtnExchangeTouchEnd(): void {
    this.open('farSailExchangeListPrefab');
  }

  _onBtnShopTouchEnd(): void {
    this.open('farSailShopPrefab');
  }

  _onBtnGiftTouchEnd(): void {
    openScreen<decipherActivityGiftListPrefab>(PACKS, 'Canvas', this.activityId, 'farSail_packs');
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }
}
