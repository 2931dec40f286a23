import { orderBy, sumBy } from 'es-toolkit';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { levelOf, type StarUpNeed } from '@/units/data/heroGrowth';
import type { PickingScreen, StarUpPick } from '@/units/growth/starUpPicks';
import '@/units/skills/skillPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { showAttribute } from '@/player/attrLine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { ENOUGH, SHORT } from '../costColors';
import { restrictionOf, wouldBeMissed } from '../growth/materials';
import { hear, tellUnits, UNCHANGED, unitChanged, unitToShow } from '../unitNews';
import { fasterGrowth, higherLevel, improvedSkill } from './growth';
import { canPayStar, celebrateStar, offerRecruiting, raiseStar } from './starUp';
import './varkonHeroAddItem';

const TOP_STAR = 15;
const ATTRS = ['hp_max', 'atk', 'def', 'speed'];

/** What the selected unit's next star brings and costs, beside what it wears. */
@component('varkonSmallUpStarPrefab')
export class varkonSmallUpStarPrefab extends Diza implements PickingScreen {
  picks: PickingScreen['picks'] = {};
  private data: HeroRecord | null = null;

  private get needs(): StarUpNeed {
    return cardHelper.GetHeroStarNeed(this.data!.id, this.data!.star);
  }

  start(): void {
    // Copies for the next star are chosen beneath the result of the last one.
    this.$ui._btn_upStar.awaitsRest = true;
    hear(EventKeyEnum.VARKONUPDATE, this, { updateHeroData: () => this.setData(UNCHANGED) });
    this.updateUI();
  }

  /** What the player has chosen is for one star, and stays until the unit has it. */
  setData(idAlias: string): void {
    const { data: before } = this;
    const unit = unitToShow(idAlias, before);
    if (!unit) return;
    this.data = unit;
    if (unit.idAlias !== before?.idAlias || unit.star !== before.star) {
      cardHelper.clearUpStarCostHeroMap(this);
      this.chooseCopies(unit);
    }
    this.updateUI();
  }

  /** Other copies of the unit have no better use, unless they are kept for one. */
  private chooseCopies({ id, idAlias }: HeroRecord): void {
    const slot = this.needs.need1.findIndex((one) => one.id === id);
    const need = this.needs.need1[slot];
    if (!need) return;
    const copies = Invoke.heroData
      .getDatasByIdAndStar(id, need.star)
      .filter((copy) => copy.idAlias !== idAlias && !restrictionOf(copy));
    cardHelper.setUpStarCostHeroByIndex(
      this,
      slot,
      orderBy(copies, [wouldBeMissed, levelOf], ['asc', 'asc'])
        .slice(0, need.num)
        .map((copy) => copy.idAlias),
    );
  }

  updateUI(): void {
    const unit = this.data;
    if (!unit || !this.isStarted) return;
    const { _node_cost, _img_msg_info, _img_max_tip, _btn_upStar, _labLimit } = this.$ui;
    const isAtTop = unit.star >= Math.min(TOP_STAR, Invoke.Card.GetStarMaxById(unit.id));
    const { bUpHeroLimit, uphero_limit } = cardHelper.checkUpStarUpHeroLimit(unit.star);
    _img_max_tip.active = isAtTop;
    _node_cost.active = _img_msg_info.active = !isAtTop;
    _btn_upStar.active = !isAtTop && !bUpHeroLimit;
    _labLimit.active = !isAtTop && bUpHeroLimit;
    if (isAtTop) return;
    if (bUpHeroLimit) _labLimit.$i18nLabel.init('5_upStar_2', [...uphero_limit]);
    this.showGains(unit);
    this.showCosts(unit);
    _btn_upStar.$Reminder.refreshReminder(Red.MainHeroStarUpByHeroIdAlias, { idAlias: unit.idAlias, isAllHero: true });
  }

  private showGains({ id, star }: HeroRecord): void {
    const { _lstarsPrefab, _rstarsPrefab, _labAddLvLimit, _skillUp, _skillNow, _skillNext } = this.$ui;
    _lstarsPrefab.$starsPrefab.setStar(star);
    _rstarsPrefab.$starsPrefab.setStar(star + 1);
    const level = higherLevel(star);
    _labAddLvLimit.active = level !== null;
    if (level !== null) _labAddLvLimit.$i18nLabel.init('5_upStar_1', [level]);
    this.showGrowth(id, star);
    const skill = improvedSkill(id, star);
    _skillUp.active = skill !== null;
    if (!skill) return;
    const of = { index: 0, heroID: id, ...skill };
    _skillNow.$skillPrefab.setData({ ...of, hero_star: star });
    _skillNext.$skillPrefab.setData({ ...of, hero_star: star + 1 });
  }

  private showGrowth(id: number, star: number): void {
    const gains = fasterGrowth(id, star);
    for (const [i, attr] of ATTRS.entries()) {
      const row = this.$ui[`_node_attr${i}`];
      const gain = gains[attr];
      row.active = gain !== undefined;
      if (gain === undefined) continue;
      showAttribute(attr, row.getChildByName('icon')!);
      row.getChildByName('name')!.$i18nLabel.init('6_varkon_10108', [`<LAN>${attr}</LAN>`]);
      row.getChildByName('value')!.$Label.string = `+${gain}%`;
    }
  }

  private showCosts({ idAlias }: HeroRecord): void {
    const { need1, need2 } = this.needs;
    const shared = { screen: this, idAlias, specialShow: true };
    this.$ui._scrollViewCostHero.$ScrollViewE.setScrollviewDatas([...need1, ...need2], shared);
    followCounts(this.$ui._bgCost, () => this.showItems());
  }

  private showItems(): void {
    if (!this.data || !this.isStarted) return;
    const { need3 } = this.needs;
    this.$ui._bgCost.active = need3.length > 0;
    for (const place of [0, 1]) {
      const [icon, label] = [this.$ui[`_img_costNeed${place + 1}`], this.$ui[`_txt_costNeed${place + 1}`]];
      const cost = need3[place];
      icon.parent!.active = cost !== undefined;
      if (!cost) continue;
      const owned = Invoke.Bag.getPropertyCount(cost.id);
      showItemPicture(icon.$Sprite, cost.id, true);
      label.$Label.string = `${CoinTool.overLength(owned)}/${CoinTool.overLength(cost.num)}`;
      label.$Label.color = owned >= cost.num ? ENOUGH : SHORT;
    }
  }

  // ---- Buttons

  _onBtn_upStarTouchEnd(): void {
    const before = this.data;
    if (!before || !canPayStar(before)) return;
    const { need1, need2 } = this.needs;
    const chosen = [...need1, ...need2].map((_, slot) => cardHelper.getUpStarCostHeroByIndex(this, slot));
    const cost1: StarUpPick[] = chosen.slice(0, need1.length).flat();
    const cost2: StarUpPick[] = chosen.slice(need1.length).flat();
    const isShort =
      cost1.length < sumBy([...need1], ({ num }) => num) || cost2.length < sumBy([...need2], ({ num }) => num);
    if (isShort) offerRecruiting();
    else raiseStar(before, [cost1, cost2], () => this.celebrate(before));
  }

  private celebrate(before: HeroRecord): void {
    if (Invoke.heroData.getDataByIdAlias(before.idAlias)) unitChanged(before.idAlias);
    Invoke.Event.emit(EventKeyEnum.VARKONHEROUPGRADSTAREEFFECT);
    tellUnits('refreshReminderBtnDevelop');
    tellUnits('refreshReminderBtnUpStar');
    celebrateStar(before);
  }

  _onImg_costNeed1TouchEnd(): void {
    this.explain(0);
  }

  _onImg_costNeed2TouchEnd(): void {
    this.explain(1);
  }

  private explain(place: number): void {
    const cost = this.data && this.needs.need3[place];
    if (cost) itemInfoPrefab.show({ id: cost.id, idAlias: '' });
  }
}
