import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';

/** A big reward that can be chosen. */
export interface BigReward {
  id: number;
  item: ItemAmount;
  /** How often it can still be won, `Infinity` without a limit. */
  left: number;
  /** How often in all, where that is told. */
  num?: number;
}

/** Those of which one has to be chosen: a floor's, or a pool's. */
export interface BigRewards {
  /** A text key with its parameters. */
  title: string;
  params?: readonly (string | number)[];
  options: readonly BigReward[];
  /** The id of the present choice. */
  chosen?: number | undefined;
  /** These can only be looked at. */
  isPreview?: boolean;
  /** A wheel's: red dots ask for a choice, and its row leaves out what is used up. */
  isPool?: boolean;
}

/** Whether something of them is still to be chosen. */
const isOpen = ({ options, chosen, isPreview }: BigRewards): boolean =>
  !isPreview && !chosen && options.some(({ left }) => left > 0);

function showLeft(label: Node, { left, num }: BigReward): void {
  if (Number.isFinite(left)) label.$i18nLabel.init('4_activity16', [num ? `${left}/${num}` : left]);
  else label.$i18nLabel.init('7_activity107');
}

interface Rows<T> {
  current: T;
  isAsked?: boolean;
  tap?: (row: T) => void;
}

/**
 * Lets players choose the big rewards of an activity's draws, one of each group.
 *
 *     openScreen<atcSelectPrefab>(SELECT, 'Canvas', groups, index, (group, id) => …);
 */
@component('atcSelectPrefab')
export class atcSelectPrefab extends Popup {
  private groups: BigRewards[] = [];
  private index = 0;
  private chosen?: (group: number, id: number) => void;

  setData(groups: readonly BigRewards[], index: number, chosen: (group: number, id: number) => void): void {
    this.groups = groups.map((group) => ({ ...group }));
    this.index = index;
    this.chosen = chosen;
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  private draw(): void {
    const { groups, index } = this;
    const group = groups[index];
    if (!group) return;
    const turn: Rows<BigRewards> = { current: group, tap: (to) => this.turnTo(groups.indexOf(to)) };
    this.$ui._groups.$ScrollViewE.setScrollviewDatas(groups, turn);
    const current = group.options.find(({ id }) => id === group.chosen);
    this.$ui._options.$ScrollViewE.setScrollviewDatas(group.options, {
      current,
      isAsked: group.isPool && isOpen(group),
      tap: group.isPreview ? undefined : this.choose,
    });
  }

  private turnTo(index: number): void {
    this.index = index;
    this.draw();
  }

  /** Goes on to what is still to be chosen. */
  private readonly choose = ({ id }: BigReward): void => {
    const { groups, index } = this;
    groups[index].chosen = id;
    this.chosen?.(index, id);
    const open = groups.findIndex(isOpen);
    if (open < 0) this.node.destroy();
    else this.turnTo(open);
  };
}

/** A floor or a pool, with its present choice. */
@component('atcLeftItemPrefab')
export class atcLeftItemPrefab extends DizaView<BigRewards, Rows<BigRewards>> {
  protected show(group: BigRewards): void {
    const { _title, _levSelectBg, _itemIconPrefab, _jia, _strip, _red } = this.$ui;
    const chosen = group.options.find(({ id }) => id === group.chosen);
    _title.$i18nLabel.init(group.title, [...(group.params ?? [])]);
    _levSelectBg.active = group === this.other!.current;
    _strip.$ScrollViewE.setScrollviewDatas(group.options.filter(({ left }) => left > 0 || !group.isPool));
    _red.active = group.isPool === true && isOpen(group);
    _itemIconPrefab.active = chosen !== undefined;
    _jia.active = !chosen;
    if (chosen) _itemIconPrefab.$itemIconPrefab.setData(chosen.item);
  }

  _onTouchEnd(): void {
    this.other!.tap?.(this.data!);
  }
}

/** One of a floor's or a pool's rewards, dimmed once it can't be won any more. */
@component('atcLeftItemIconPrefab')
export class atcLeftItemIconPrefab extends DizaView<BigReward> {
  protected show(reward: BigReward): void {
    const { item, left } = reward;
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: item.id });
    this.$ui._itemIconPrefab.opacity = left > 0 ? 255 : 90;
    showLeft(this.$ui._left, reward);
  }
}

/** A reward to choose. */
@component('atcRightItemPrefab')
export class atcRightItemPrefab extends DizaView<BigReward, Rows<BigReward | undefined>> {
  protected show(reward: BigReward): void {
    const { item, left } = reward;
    const { _itemIconPrefab, _name, _count, _qure, _have, _common_mask, _red } = this.$ui;
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    showLeft(_count, reward);
    _have.active = reward === this.other!.current;
    _common_mask.active = left <= 0;
    _qure.active = left > 0 && !_have.active && this.other!.tap !== undefined;
    _red.active = _qure.active && this.other!.isAsked === true;
  }

  _onQureTouchEnd(): void {
    this.other!.tap?.(this.data!);
  }
}
