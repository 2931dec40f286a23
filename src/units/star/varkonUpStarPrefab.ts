import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, TOGGLED, touchInput } from '@/engine';
import { tween } from '@/engine/tween';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/player/Reminder';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { playOnce } from '@/ui/motion/playOnce';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { RACES } from '../hub/unitFilters';
import '../hub/varkonItem';
import { ENOUGH, SHORT } from '../costColors';
import { hear, tellUnits, unitChanged, whenUnitsComeOrGo } from '../unitNews';
import { offerRelease } from './restrictions';
import { MATERIALS, type MaterialType, StarUpChoice, type Stop } from './StarUpChoice';
import { canPayStar, celebrateStar, offerRecruiting, raiseStar } from './starUp';
import './oneKeyPlans';
import './varkonUpStarCostPrefab';
import './varkonUpStarItem';

const ONE_KEY = 'mainScene/prefabs/assemblingPrefab/assemblingOneUpPrefab';

/** Raises units by a star: from one list the player takes a unit, and then what it costs. */
@component('varkonUpStarPrefab')
export class varkonUpStarPrefab extends Diza {
  private readonly choice = new StarUpChoice();
  private shownMain = '';

  start(): void {
    hear(EventKeyEnum.VARKONUPDATEUPSTAR, this, {
      updateUpStarHero: (type?: MaterialType, animate?: boolean) => this.updateUpStarHero(type, animate),
      updateQuickUpStarHero: (type: MaterialType) => this.fillOne(type),
      updateCancelMainHero: () => this.choose(null),
      updateOneKeysUpStar: () => this.updateUpStarHero(),
      updateBuildHero: () => this.updateUI(),
    });
    whenUnitsComeOrGo(this, () => this.updateUpStarHero());
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, () => this.filter(race));
    tween(this.$ui._img_bigGuide).by(0.5, { x: 24 }, 'quadInOut').by(0.5, { x: -24 }, 'quadInOut').forever().start();
    this.updateUI();
  }

  /** The unit that rises; its materials are chosen anew. */
  setData(idAlias: string): void {
    this.choice.choose(Invoke.heroData.getDataByIdAlias(idAlias));
  }

  updateUI(race = this.choice.race): void {
    this.choice.race = race;
    if (!this.isStarted) return;
    this.choice.forgetGone();
    const entries = this.choice.entries();
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(entries, this.choice);
    this.$ui._labEmpty.active = entries.length === 0;
    this.updateHeroBaseInfo();
    this.refreshReminderHandler();
  }

  private filter(race: number): void {
    this.updateUI(race);
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  /** The player has touched an entry, or freed one. */
  private updateUpStarHero(type?: MaterialType, animate = true): void {
    if (typeof type === 'number') this.choice.type = type;
    this.updateUI();
    const key = this.choice.main?.idAlias ?? '';
    if (!animate || key === this.shownMain) return;
    this.shownMain = key;
    if (key) tellUnits('updateHero3dModel', key);
    this.beat();
  }

  private choose(main: HeroRecord | null): void {
    this.choice.choose(main);
    this.updateUpStarHero();
  }

  private beat(): void {
    const { _varkonItem } = this.$ui;
    _varkonItem.setScale(0.85, 0.85, 1);
    tween(_varkonItem).to(0.2, { scale: 1 }, 'backOut').start();
  }

  private refreshReminderHandler(): void {
    this.$ui._btn_oneKeyUp.$Reminder.refreshReminder(Red.MainHeroStarUpByAllHeroIdAlias);
  }

  // ---- What the star costs

  private updateHeroBaseInfo(): void {
    const { main, needs, isReady, hasPicks } = this.choice;
    const { _img_bigGuide, _node_main, _varkonItem, _txt_starMax, _txt_upStarLvLimit, _btn_oneAdd, _btn_oneUnAdd } =
      this.$ui;
    _img_bigGuide.active = !main;
    _node_main.active = main !== null;
    if (!main || !needs) return;
    _varkonItem.$varkonItem.setData(main);
    for (const type of MATERIALS) this.showCost(type);
    followCounts(this.$ui._txt_costNeed, () => this.showItemCost());

    const { bUpHeroLimit, uphero_limit } = cardHelper.checkUpStarUpHeroLimit(main.star);
    const isAtTop = !needs.need1.length && !needs.need2.length && !needs.need3.length;
    _txt_starMax.active = isAtTop;
    _txt_upStarLvLimit.active = !isAtTop && bUpHeroLimit;
    if (bUpHeroLimit) _txt_upStarLvLimit.$i18nLabel.init('5_upStar_2', [...uphero_limit]);
    const canRise = !isAtTop && !bUpHeroLimit;
    _btn_oneAdd.active = canRise;
    _btn_oneAdd.awaitsRest = isReady;
    _btn_oneUnAdd.active = canRise && hasPicks;
    this.$ui._txt_upStar_lb.$i18nLabel.init(isReady ? '6_varkon_10033' : '6_varkon_10013');
  }

  private showCost(type: MaterialType): void {
    const node =
      this.$ui[['', '_varkonUpStarCostPrefab1', '_varkonUpStarCostPrefab2', '_varkonUpStarCostPrefab2_'][type]];
    const need = this.choice.needOf(type);
    node.active = need !== undefined;
    if (!need) return;
    const picks = this.choice.picksOf(type);
    const race = need.id ? Invoke.Card.GetRaceById(need.id) : (need.camp ?? 0);
    const id = need.id ?? picks[0]?.id ?? 0;
    node.$varkonUpStarCostPrefab.setData({
      race,
      star: need.star,
      num: picks.length,
      needNum: need.num,
      id,
      selMaterType: type,
    });
  }

  private showItemCost(): void {
    const [cost] = this.choice.needs?.need3 ?? [];
    const { _img_costNeed, _txt_costNeed } = this.$ui;
    const { bUpHeroLimit } = cardHelper.checkUpStarUpHeroLimit(this.choice.main?.star ?? 0);
    _img_costNeed.active = _txt_costNeed.active = cost !== undefined && !bUpHeroLimit;
    if (!cost) return;
    showItemPicture(_img_costNeed.$Sprite, cost.id, true);
    _txt_costNeed.$Label.string = CoinTool.overLength(cost.num);
    _txt_costNeed.$Label.color = Invoke.Bag.getPropertyCount(cost.id) >= cost.num ? ENOUGH : SHORT;
  }

  // ---- Buttons

  /** Chooses what is missing, or raises the unit once nothing is. */
  _onBtn_oneAddTouchEnd(): void {
    if (this.choice.isReady) this.raise();
    else this.fillAll();
  }

  private fillAll(): void {
    const entries = this.choice.entries();
    const stops = MATERIALS.flatMap((type) => this.choice.fill(type, entries) ?? []);
    this.updateUI();
    // The button now uses them up, once the player has seen who they are.
    touchInput.holdBack(this.$ui._btn_oneAdd);
    const stop = stops.find(({ restriction }) => restriction !== 'lent') ?? stops[0];
    if (stop) this.release(stop);
    else if (!this.choice.isReady && this.choice.race) TooltipText.i18nShow('varkon_noneOfRace');
    else if (!this.choice.isReady) offerRecruiting();
  }

  private fillOne(type: MaterialType): void {
    const stop = this.choice.fill(type, this.choice.entries());
    this.choice.type = type;
    this.updateUI();
    if (stop) this.release(stop);
  }

  private release({ unit, restriction }: Stop): void {
    offerRelease(unit, restriction, () =>
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPSTAR, 'updateUpStarHero', this.choice.type, false),
    );
  }

  private raise(): void {
    const before = this.choice.main!;
    if (!canPayStar(before)) return;
    raiseStar(before, this.choice.costs, () => {
      unitChanged(before.idAlias);
      if (!this.isValid) return;
      playOnce(this.$ui._spine_node, 'spine/uiSpine/0049_yxsx');
      this.updateUpStarHero();
      celebrateStar(before);
    });
  }

  _onBtn_oneUnAddTouchEnd(): void {
    this.choice.clear();
    this.updateUI();
  }

  _onBtn_oneKeyUpTouchEnd(): void {
    openScreen(ONE_KEY, 'Canvas');
  }
}
