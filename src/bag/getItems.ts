import { AudioMgr } from '@/core/AudioMgr';
import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import { showWait } from '@/core/waits';
import { component, type Node, type NodeTouchEvent, touchInput } from '@/engine';
import { tween } from '@/engine/tween';
import { connectorHelper } from '@/net/connectorHelper';
import { DizaView } from '@/ui/screens/DizaView';
import './getItem';
import { type ItemAmount, joinEqual } from './ItemAmount';

export interface Rewards {
  /** As the server sends them; without any, nothing shows. */
  getItemList: readonly ItemAmount[] | null | undefined;
  /** Shows equal items one by one, as they were drawn. */
  isNoMerge?: boolean;
  /** Text keys of another title and of a line below the items. */
  i18nTitleString?: string;
  i18nTitleParams?: TextParams;
  i18nTipsString?: string;
  i18nTipsParams?: TextParams;
  /** Seconds after which it closes by itself. */
  showTime?: number;
  /** They come by themselves, wherever the player is just then. */
  outlivesPages?: boolean;
  /** Goes on when the player has seen the rewards, or at once if there are none. */
  cbClick?(): void;
}

const TITLE = '3_20005';
/** Seconds without touches, for the second of two taps on a button. Whoever taps on by heart closes it with his next one. */
const SETTLING = 0.15;

type Exchange = (reward: ItemAmount, isAhead: boolean) => readonly ItemAmount[] | null;
const exchanges: Exchange[] = [];

/** For rewards that a player can't have twice: gives what he has got in their place, if he has. */
export function exchangeRewards(exchange: Exchange): void {
  exchanges.push(exchange);
}

/** What the player gets as that reward, or would get now if it lies ahead. */
export const received = (reward: ItemAmount, isAhead = false): readonly ItemAmount[] =>
  exchanges.map((exchange) => exchange(reward, isAhead)).find((others) => others) ?? [reward];

/**
 * Shows what the player has been given; nearly every claim ends here.
 *
 *     getItems.show({ getItemList: result.rewards });
 */
@component('getItems')
export class getItems extends DizaView<Rewards> {
  /** Rewards that come while others show lie over them, so that none are missed. */
  static show(rewards: Rewards): void {
    getItems.open('public/prefabs/getItems', 'TopNotWait', rewards);
  }

  protected static open(path: string, parent: PrefabParent, rewards: Rewards): void {
    const { getItemList, cbClick } = rewards;
    if (!getItemList?.length) cbClick?.();
    else {
      const shown = { ...rewards, getItemList: getItemList.flatMap((reward) => received(reward)) };
      const opened = (node: Node): void => node.getComponent(getItems)!.setData(shown);
      // Whoever waits for the player goes on in any case.
      LoaderManager.getInstance().loadPrefab(path, parent, opened, cbClick);
    }
  }

  onLoad(): void {
    showWait(this.node.name, SETTLING);
  }

  start(): void {
    super.start();
    this.node.outlivesPages = this.data?.outlivesPages;
    AudioMgr.getInstance().playSound('receiveAward');
    const { _title, _band } = this.$ui;
    _title.setScale(1.6, 1.6, 1);
    tween(_title).to(0.2, { scale: 1 }, 'backOut').start();
    _band.scaleY = 0.1;
    tween(_band).to(0.15, { scaleY: 1 }, 'quadOut').start();
  }

  protected show(rewards: Rewards): void {
    const { getItemList, isNoMerge, i18nTitleString, i18nTitleParams, i18nTipsString, i18nTipsParams, showTime } =
      rewards;
    const { _labTitle, _labTips } = this.$ui;
    const items = getItemList ?? [];
    _labTitle.$i18nLabel.init(i18nTitleString || TITLE, i18nTitleParams);
    this.showItems(isNoMerge ? items : joinEqual(items));
    _labTips.active = Boolean(i18nTipsString);
    if (i18nTipsString) _labTips.$i18nLabel.init(i18nTipsString, i18nTipsParams);
    if (showTime) this.scheduleOnce(() => this.dismiss(), showTime);
  }

  protected showItems(items: readonly ItemAmount[]): void {
    this.$ui._items.$ScrollViewE.initScrollview(items, 'getItem');
  }

  /** They have been seen since they settled, however quickly the player taps on. */
  _onTouchStart(): void {
    touchInput.quickTaps.forget();
  }

  /** Anywhere but on an item, which explains itself. */
  _onTouchEnd(_node: Node, { target }: NodeTouchEvent): void {
    if (!target?.$itemIconPrefab) this.dismiss();
  }

  /** What follows may show the next rewards. */
  private dismiss(): void {
    this.node.destroy();
    this.data?.cbClick?.();
  }
}

// What the player is given without having asked for it.
connectorHelper.on('on_back_items', ({ dropArr }: { dropArr?: ItemAmount[] }) =>
  getItems.show({ getItemList: dropArr, outlivesPages: true }),
);
