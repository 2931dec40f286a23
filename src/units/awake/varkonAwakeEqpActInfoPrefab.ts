import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, TOGGLED } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import type { PickingScreen, StarUpPick } from '@/units/growth/starUpPicks';
import { unitChanged } from '@/units/unitNews';
import '@/player/Reminder';
import { askToUseUp } from '../star/starUp';
import { canActivate } from './awakeRedHelper';
import { bonusLine, bonusText } from './bonusText';
import { type AwakeNeed, CORES, type ExclusiveCoreRow } from './HeroAwakeManager';
import { isMet } from './needs';
import './varkonAwakeEqpActInfoItem';
import type { varkonAwakeActiveSuccPrefab } from './varkonAwakeActiveSuccPrefab';
import { type NeedOwner, varkonAwakeEqpActItem } from './varkonAwakeEqpActItem';
import { type CoreRequest, varkonAwakeHelper } from './varkonAwakeHelper';
import type { varkonAwakeResetPrefab } from './varkonAwakeResetPrefab';
import type { varkonAwakeStrongSuccPrefab } from './varkonAwakeStrongSuccPrefab';
import type { varkonAwakeUpStarSuccPrefab } from './varkonAwakeUpStarSuccPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONAWAKEACTIVE]: [what: 'udpateToggleAwakeState'];
  }
}

const HUB = 'mainScene/prefabs/varkonPrefab/';
const ART = 'mainScene/img/varkonAwakePrefab/';
const NO_PICTURE = 'exclusive_0';

/** A core at one moment, for the comparison after it has grown. */
export interface CoreState {
  strongLevel: number;
  gradeAtt: AttrMap;
}

/** A unit's exclusive equipment: its cores are activated first, and strengthened once the unit is awakened. */
@component('varkonAwakeEqpActInfoPrefab')
export class varkonAwakeEqpActInfoPrefab extends Popup implements NeedOwner {
  private idAlias = '';
  private type = 1;
  picks: PickingScreen['picks'] = {};

  setData(idAlias: string): void {
    this.idAlias = idAlias;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const type of CORES) this.$ui[`_toggle${type}`].on(TOGGLED, () => this.select(type));
    // The next level costs more, and lies beneath the result of the last one.
    this.$ui._btn_strong.awaitsRest = true;
    this.updateUI();
  }

  // ---- What it shows; all of it as it is now

  get unit(): HeroRecord {
    const unit = Invoke.heroData.getDataByIdAlias(this.idAlias)!;
    Invoke.heroData.setDefineProperty(unit);
    return unit;
  }

  private get core(): ExclusiveCoreRow | null {
    return Invoke.HeroAwakeManager.coreOf(this.unit.id, this.type);
  }

  private get isActive(): boolean {
    return this.unit.exclusiveMap?.[this.type] !== undefined;
  }

  private get level(): number {
    return this.unit.exclusiveMap?.[this.type]?.strongLevel ?? 0;
  }

  private get topLevel(): number {
    return Number(Invoke.Config.get('exclusive')?.getRow(0)?.getValFromColName('maxUpgrade') ?? 0);
  }

  private get needs(): AwakeNeed[] {
    const { need1, need2, need3 } = this.core ?? {};
    return [need1, need2, need3].flatMap((need) => need || []).filter(Boolean);
  }

  /** What the next level costs. */
  private get price(): readonly ItemAmount[] {
    const query = {
      key: 'type',
      value: this.type,
      key2: 'grade',
      value2: this.level + 1,
      isAllowRowNull: true,
    } as const;
    return Invoke.Config.getRow('exclusiveUpgrade', query)?.getValFromColName('need') || [];
  }

  private get state(): CoreState {
    const [first = {}] = this.core?.activationAtt ?? [];
    const added = (this.core && Invoke.HeroAwakeManager.gradeBonus(this.core, this.level)) ?? {};
    const [name = Object.keys(added)[0] ?? ''] = Object.keys(first);
    return { strongLevel: this.level, gradeAtt: { [name]: (first[name] ?? 0) + (added[name] ?? 0) } };
  }

  updateUI(): void {
    if (!this.idAlias) return;
    const { HeroAwakeManager, Card } = Invoke;
    const { _txt_name, _txt_owner } = this.$ui;
    const { id } = this.unit;
    _txt_name.$i18nLabel.init(HeroAwakeManager.exclusiveOf(id)?.name ?? '');
    _txt_owner.$i18nLabel.init('6_varkon_10064', [`<LAN>${Card.GetNameById(id)}</LAN>`]);
    this.$ui[`_toggle${this.type}`].$Toggle.isChecked = true;
    this.select(this.type);
  }

  private select(type: number): void {
    if (type !== this.type) varkonAwakeHelper.cleanHeroDataByIdAliasArr(this);
    this.type = type;
    const { _txt_activation, _txt_des } = this.$ui;
    _txt_activation.$i18nLabel.init('6_varkon_10068', [() => bonusText(this.core?.activationAtt[0] ?? {})]);
    _txt_des.$i18nLabel.init(this.core?.des ?? '');
    this.redraw();
  }

  private redraw(): void {
    this.showState();
    this.showNeeds();
    this.showStrength();
    this.showStars();
  }

  private showState(): void {
    const isAwakened = Invoke.HeroAwakeManager.isAwakened(this.unit);
    const { _node_strong, _node_active, _btn_reset, _img_active, _btn_active, _txt_activation, _img_mask } = this.$ui;
    for (const type of CORES) {
      this.$ui[`_img_lock${type}`].active = !isAwakened && !this.unit.exclusiveMap?.[type];
      this.$ui[`_toggle${type}`].$Reminder.setRedCount(Number(canActivate(this.idAlias, type)));
    }
    _node_strong.active = _btn_reset.active = isAwakened;
    _node_active.active = !isAwakened;
    _txt_activation.active = _img_mask.active = !isAwakened;
    _img_active.active = !isAwakened && this.isActive;
    _btn_active.active = !isAwakened && !this.isActive;
  }

  /** What activating takes, or the next level. */
  private showNeeds(): void {
    const isAwakened = Invoke.HeroAwakeManager.isAwakened(this.unit);
    const isAtTop = this.level >= this.topLevel;
    const { _btn_strong, _btn_oneKey, _txt_cost, _txt_max } = this.$ui;
    const needs = this.isActive ? [] : this.needs;
    const price = isAtTop ? [] : this.price;
    for (const place of [0, 1]) {
      this.fill(`_need${place + 1}`, place, isAwakened ? undefined : needs[place]);
      this.fill(`_cost${place + 1}`, place, isAwakened ? price[place] : undefined);
    }
    _btn_strong.active = _btn_oneKey.active = _txt_cost.active = !isAtTop;
    _txt_max.active = isAtTop;
  }

  private fill(slot: string, place: number, need: AwakeNeed | undefined): void {
    const node = this.$ui[slot];
    node.active = need !== undefined;
    if (need) node.getComponent(varkonAwakeEqpActItem)!.setData(need, place, [], this);
  }

  picked(): void {
    this.showNeeds();
  }

  private showStrength(): void {
    const { HeroAwakeManager, Loader } = Invoke;
    const { _img_equip, _img_quality, _txt_power, _txt_level, _txt_bonus, _txt_name, _attrs } = this.$ui;
    const icon = HeroAwakeManager.exclusiveOf(this.unit.id)?.icon || NO_PICTURE;
    Loader.loadSpriteFrameOr(`${ART}awakeEquip/${icon}`, `${ART}awakeEquip/${NO_PICTURE}`, _img_equip.$Sprite);
    const star = HeroAwakeManager.getHeroAwakeStrongStar(this.idAlias);
    Loader.loadSpriteFrame(`${ART}img_awakeQuaUI${star}`, this.$ui._img_shine.$Sprite);
    Loader.loadSpriteFrame(`${ART}img_awakeQuaEq${star}`, _img_quality.$Sprite);
    _txt_name.$Label.color = hex(HeroAwakeManager.GetColorValueById(star));
    _txt_power.$Label.string = `${HeroAwakeManager.GetHeroAwakeEquipPower(this.idAlias)}`;
    _txt_level.$i18nLabel.init('6_varkon_10089', [this.level, this.topLevel]);
    _txt_bonus.$i18nLabel.init('6_varkon_10090', [this.isActive ? () => bonusText(this.state.gradeAtt) : '']);
    const sum = Object.entries(HeroAwakeManager.getDataByBaseAttrAdd(this.idAlias));
    _attrs.$ScrollViewE.setDatas(sum.map(([key, value]) => bonusLine(key, value)));
  }

  private showStars(): void {
    const { _stars, _bar, _txt_exp, _txt_star } = this.$ui;
    _stars.$ScrollViewE.setScrollviewDatas(Invoke.Config.getRowInfos('exclusiveStar'), this.idAlias);
    const { starLevel = 0, starExp = 0 } = this.unit.exclusiveData ?? {};
    const hasStars = starLevel > 0 && Invoke.HeroAwakeManager.isAwakened(this.unit);
    _bar.active = _txt_exp.active = _txt_star.active = hasStars;
    if (!hasStars) return;
    const goal = Invoke.Config.getRowAttr('exclusiveStar', 'star', starLevel, 'exp') ?? 0;
    _txt_star.$i18nLabel.init('6_varkon_10067', [starLevel]);
    _txt_exp.$Label.string = `${starExp}/${goal}`;
    _bar.$ProgressBar.progress = goal ? Math.min(1, starExp / goal) : 1;
  }

  // ---- Buttons

  _onBtn_activeTouchEnd(): void {
    const { needs, core } = this;
    if (!core) return;
    if (!needs.every((need, place) => isMet(this, need, place))) {
      TooltipText.i18nShow('6_varkon_10102');
      return;
    }
    const costs = [varkonAwakeHelper.picksFor(this, 0), varkonAwakeHelper.picksFor(this, 1)] as const;
    askToUseUp(costs.flat(), () => this.activate(core, ...costs));
  }

  private activate(core: ExclusiveCoreRow, cost1: readonly StarUpPick[], cost2: readonly StarUpPick[]): void {
    const { idAlias, type } = this;
    varkonAwakeHelper.heroExclusiveActive({ idAlias, cost1, cost2, exclusiveId: core.exclusiveId, type }, () => {
      if (this.isValid) {
        this.redraw();
        openScreen<varkonAwakeActiveSuccPrefab>(`${HUB}varkonAwakeActiveSuccPrefab`, 'Canvas', {
          type,
          activationAtt: core.activationAtt[0],
        });
      }
      Invoke.Event.emit(EventKeyEnum.VARKONAWAKEACTIVE, 'udpateToggleAwakeState');
      unitChanged(idAlias);
    });
  }

  _onBtn_strongTouchEnd(): void {
    this.strengthen(varkonAwakeHelper.heroExclusiveStrong);
  }

  _onBtn_oneKeyTouchEnd(): void {
    this.strengthen(varkonAwakeHelper.heroExclusiveOneKeyStrong);
  }

  private strengthen(request: (data: CoreRequest, done: () => void) => void): void {
    const { idAlias, type, state: before } = this;
    if (!Invoke.Bag.isHaveNeed(this.price)) {
      TooltipText.i18nShow('6_varkon_10091');
      return;
    }
    const starLevel = Invoke.HeroAwakeManager.getHeroAwakeStrongStar(idAlias);
    request({ idAlias, type }, () => {
      if (!this.isValid) return;
      this.redraw();
      const newStarLevel = Invoke.HeroAwakeManager.getHeroAwakeStrongStar(idAlias);
      if (newStarLevel === starLevel)
        openScreen<varkonAwakeStrongSuccPrefab>(`${HUB}varkonAwakeStrongSuccPrefab`, 'Canvas', before, this.state);
      else
        openScreen<varkonAwakeUpStarSuccPrefab>(`${HUB}varkonAwakeUpStarSuccPrefab`, 'Canvas', {
          idAlias,
          type,
          starLevel,
          newStarLevel,
        });
      unitChanged(idAlias);
    });
  }

  _onBtn_resetTouchEnd(): void {
    const type = CORES.find((core) => (this.unit.exclusiveMap?.[core]?.strongLevel ?? 0) > 0);
    if (!type) TooltipText.i18nShow('6_varkon_10101');
    else
      openScreen<varkonAwakeResetPrefab>(
        `${HUB}varkonAwakeResetPrefab`,
        'Canvas',
        this.idAlias,
        type,
        () => this.isValid && this.redraw(),
      );
  }
}
