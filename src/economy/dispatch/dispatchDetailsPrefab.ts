import { orderBy, sample } from 'es-toolkit';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { RACE_NAMES } from '@/units/data/raceNames';
import { whenUnitsChange } from '@/units/unitNews';
import { dispatchCardItem, EMPTY, type SlotUnit } from './dispatchCardItem';
import { dispatchHelper, type StartResult } from './dispatchHelper';
import { dispatchSetting } from './dispatchSettings';
import {
  type Condition,
  ConditionType,
  conditionsOf,
  highestStar,
  type MissionRow,
  metConditions,
  missionOf,
  pickUnits,
  unitsOf,
} from './missions';
import { asPart } from './qualities';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DispatchItem_Refresh]: [result: StartResult];
  }
}

const ENOUGH = hex('#4d5961');
const SHORT = hex('#ff0000');
const MET = hex('#535a5a');
const UNMET = hex('#7b7b7b');

/** Lets the player choose the units for a mission; its data is the mission's id. */
@component('dispatchDetailsPrefab')
export class dispatchDetailsPrefab extends PopupView<number> {
  private readonly info = dispatchHelper.getDispatchData();
  private raceIndex = 0;
  private list: HeroRecord[] = [];
  private list1: SlotUnit[] = [];
  private dispatchList: string[] = [];
  private conditionNum = 0;
  /** What the places show, in their order. */
  private conditions: Condition[] = [];

  start(): void {
    const { _scrollview, _scrollview1, _races } = this.$ui;
    Invoke.Event.on(EventKeyEnum.DispatchItem_update, this.choose, this);
    whenUnitsChange(this, this.follow);
    const isChosen = ({ idAlias }: HeroRecord): boolean => this.dispatchList.includes(idAlias);
    showCards(_scrollview, () => this.list, isChosen);
    showCards(_scrollview1, () => this.list1);
    super.start();
    useTabs(_races, 'race0', (name) => this.onTargetTouch(name));
  }

  private get mission(): MissionRow {
    return missionOf(this.data!);
  }

  protected show(eventID: number): void {
    const { name, reward } = this.mission;
    this.$ui._textName.$i18nLabel.init(name);
    const [first] = reward;
    if (first) this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: first.id, num: first.num });
    this.conditions = conditionsOf(eventID);
    for (const [k, place] of this.places.entries()) this.showPlace(place, this.conditions[k]);
    this.showCost();
    this.updateChoice();
  }

  private showCost(): void {
    const { _freshMoney, _freshMoneySp } = this.$ui;
    const { cost } = this.mission;
    showItemPicture(_freshMoneySp.$Sprite, pointItem());
    _freshMoney.$Label.string = `${CoinTool.overLength(this.info.point)}/${CoinTool.overLength(cost)}`;
    _freshMoney.$Label.color = this.info.point >= cost ? ENOUGH : SHORT;
  }

  // ---- Conditions

  private get places(): readonly Node[] {
    return this.$ui._layout2.children;
  }

  private showPlace(place: Node, condition: Condition | undefined): void {
    place.active = condition !== undefined;
    if (condition?.type !== ConditionType.race) return;
    for (const name of ['race1', 'race2']) {
      const { $Sprite } = place.getChildByName(name)!;
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${condition.pram[1]}`, $Sprite);
    }
  }

  /** Each place shows one of two pictures, and how far its condition is. */
  private paintConditions(): void {
    const units = unitsOf(this.dispatchList);
    const met = metConditions(units, this.data!);
    this.conditionNum = met.filter(Boolean).length;
    for (const [k, { type, pram }] of this.conditions.entries()) {
      const place = this.places[k];
      if (!place) return;
      const isStar = type === ConditionType.star;
      const isMet = met[k];
      const part = (name: string): Node => place.getChildByName(name)!;
      part('star1').active = isStar && !isMet;
      part('star2').active = isStar && isMet;
      part('race1').active = !isStar && !isMet;
      part('race2').active = !isStar && isMet;
      part('img2').active = isMet;
      part('str').$Label.string = `${isStar ? highestStar(units) : Number(isMet)}/${pram[0]}`;
      part('str').$Label.color = isMet ? MET : UNMET;
    }
  }

  /** Points at what is missing, and explains some of it. */
  private pulse(): void {
    const missing = this.conditions.map((_, k) => k).filter((k) => !this.places[k].getChildByName('img2')!.active);
    for (const k of missing) tween(this.places[k]).to(0.3, { scale: 1.2 }).to(0.3, { scale: 1 }).start();
    if (missing.length > 0) this.explain(sample(missing));
  }

  private explain(k: number): void {
    const condition = this.conditions[k];
    if (!condition) return;
    const { type, pram } = condition;
    if (type === ConditionType.star) TooltipText.i18nShow('8_diapatch_1', [...pram]);
    else TooltipText.i18nShow('8_diapatch_2', [pram[0], asPart(RACE_NAMES[pram[1]] ?? '')]);
  }

  _onNodeTouchEnd(): void {
    this.explain(0);
  }

  _onNode1TouchEnd(): void {
    this.explain(1);
  }

  _onNode2TouchEnd(): void {
    this.explain(2);
  }

  _onNode3TouchEnd(): void {
    this.explain(3);
  }

  // ---- Units

  /** The name ends with the race; 0 stands for all. */
  private onTargetTouch(name: string): void {
    this.raceIndex = Number(name.at(-1));
    this.updateCandidates();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private updateCandidates(): void {
    const isShown = ({ id, idAlias }: HeroRecord): boolean =>
      !dispatchHelper.isBusy(idAlias) && (this.raceIndex === 0 || Invoke.Card.GetRaceById(id) === this.raceIndex);
    this.list = orderBy(
      Invoke.heroData.getDatas(true).filter(isShown),
      ['star', ({ combat = 0 }) => combat, 'level', 'id'],
      ['desc', 'desc', 'desc', 'asc'],
    );
  }

  private follow(): void {
    this.dispatchList = unitsOf(this.dispatchList).map(({ idAlias }) => idAlias);
    this.updateCandidates();
    this.updateChoice();
  }

  private choose(idAlias: string): void {
    const isChosen = this.dispatchList.includes(idAlias);
    if (!isChosen && this.dispatchList.length >= this.mission.need_hero_num) {
      TooltipText.i18nShow('2_10071');
      return;
    }
    this.dispatchList = isChosen
      ? this.dispatchList.filter((chosen) => chosen !== idAlias)
      : [...this.dispatchList, idAlias];
    this.updateChoice();
  }

  private updateChoice(): void {
    this.paintConditions();
    const units = unitsOf(this.dispatchList);
    this.list1 = Array.from({ length: this.mission.need_hero_num }, (_, i) => units[i] ?? EMPTY);
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.$ui._scrollview1.$ScrollViewE.refresh();
  }

  // ---- Buttons

  _onBtn_autoAddTouchEnd(): void {
    const units = pickUnits(this.data!, dispatchHelper.isBusy);
    if (units.length === 0) {
      TooltipText.i18nShow('7_pilot26');
      return;
    }
    this.dispatchList = units;
    this.updateChoice();
  }

  _onBtn_dispatchTouchEnd(): void {
    if (this.info.point < this.mission.cost) this._onFreshMoneySpTouchEnd();
    else if (this.conditionNum < this.conditions.length) this.pulse();
    else {
      const start = { eventId: this.data!, aliasList: this.dispatchList };
      dispatchHelper.eventStart([start], (result) => this.onStarted(result));
    }
  }

  @isComponentValid()
  private onStarted(result: StartResult): void {
    TooltipText.i18nShow('2_10307');
    Invoke.Event.emit(EventKeyEnum.DispatchItem_Refresh, result);
    this.node.destroy();
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }

  _onFreshMoneySpTouchEnd(): void {
    itemInfoPrefab.show({ id: pointItem(), idAlias: '' });
  }
}

const pointItem = (): number => dispatchSetting('dispatch_item')?.[0] ?? 0;

/** A list of cards, some of them marked. */
function showCards<T extends SlotUnit>(node: Node, units: () => readonly T[], isMarked?: (unit: T) => boolean): void {
  const makeCard = (index: number, list: ScrollViewE): Node => {
    const cell = list.takeCell();
    const unit = units()[index];
    cell.children[0].getComponent(dispatchCardItem)!.setData(unit, isMarked?.(unit));
    return cell;
  };
  node.$ScrollViewE.setScrollview(() => units().length, null, makeCard, null);
}
