/*
 * Shows the camp of one race, with its present bonus and, below the highest level, the next bonus
 * and its price. A tap on the button checks time and funds, asks the server and then announces the
 * new level. The event sent at the end makes the list of camps redraw, which brings this cell up
 * to date.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/bag/needNum';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { huntRules, RACE_NAMES } from './huntRules';
import { huntTreasureHelper } from './huntTreasureHelper';

/** The camp of a race. */
@component('huntLvUpItemPrefab')
export class huntLvUpItemPrefab extends DizaView<number> {
  /**
   * Worked out anew at each reading, so that the price shown and the price checked both include
   * the current treasure effect. Null means there is no price and nothing to buy.
   */
  private get cost(): ItemAmount | null {
    const price = huntData.getCampCost(this.data!);
    return price ? { id: price.id, num: huntTreasureHelper.lvUpCostEffect(price.num) } : null;
  }

  protected show(race: number): void {
    const { _race, _name, _level, _hp, _atk, _maxTip, _nodeNextLv, _nextHp, _nextAtk } = this.$ui;
    const level = huntData.getCampLevel(race);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/huntPrefab/huntLvUpPrefab/race_${race}`, _race.$Sprite);
    _name.$i18nLabel.init(RACE_NAMES[race]);
    _level.$i18nLabel.init('9_hunt_94', [level]);
    this.showBonus(_hp, _atk, level);
    const isHighest = level >= huntData.getMaxCampLev(race);
    _maxTip.active = isHighest;
    _nodeNextLv.active = !isHighest;
    // Next bonus and price are left as they were, since their node has just been hidden.
    if (isHighest) return;
    this.showBonus(_nextHp, _nextAtk, level + 1);
    this.showPrice();
  }

  private showBonus(hp: Node, atk: Node, level: number): void {
    const race = this.data!;
    // Bound because the method is called on its own below and would otherwise lose its object.
    const inWords = Invoke.PropertyMgr.getDatasByAttrRate.bind(Invoke.PropertyMgr);
    hp.$Label.string = inWords('hp_max_per', huntData.getLevelUpHpMaxPer(race, level));
    atk.$Label.string = inWords('atk_per', huntData.getLevelUpAtkPer(race, level));
  }

  private showPrice(): void {
    const { _needNum } = this.$ui;
    const { cost } = this;
    _needNum.active = cost !== null;
    if (cost) _needNum.$needNum.setData({ ...cost, normalColor: '#ffea00', lessColor: '#ff3e2a' });
  }

  _onBtnLvUpTouchEnd(): void {
    const { cost, data: race } = this;
    // The order decides which notice appears: the time limit first, lack of coins last.
    if (huntRules.isInLimitTimeWithTip() || !cost || !huntRules.canPayOrTip(cost)) return;
    // Read before the request, since the stored level may already have risen when the reply is
    // handled. From level 4 the notice names 5.
    const level = huntData.getCampLevel(race!) + 1;
    huntNet.campLevelUp(race!, () => {
      huntRules.showLvUpNotice(race!, level);
      Invoke.Event.emit(EventKeyEnum.HUNT_LEVEL_UP);
    });
  }
}
