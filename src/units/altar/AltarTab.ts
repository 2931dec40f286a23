import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { whenOutdated } from '@/net/missed';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';
import { hear } from '../unitNews';
import './heroAltarHero';
import { fits, type heroAltarSelect, type UnitFilter } from './heroAltarSelect';

const SELECTOR = 'mainScene/prefabs/heroAltar/heroAltarSelect';

/** The base of the altar's services for one unit: the player chooses it, and a tap on it takes it away again. */
export abstract class AltarTab extends Diza {
  protected unit: HeroRecord | null = null;
  /** The units that the player can choose from. */
  protected abstract readonly filter: UnitFilter;

  start(): void {
    hear(EventKeyEnum.VARKONUPDATE, this, { updateDataSelectHeroScollView: () => this.follow() });
    whenOutdated(this, this.follow);
    this.showUnit();
  }

  /** Who was served has no more business here. */
  private follow(): void {
    const unit = this.unit && Invoke.heroData.getDataByIdAlias(this.unit.idAlias);
    this.choose(unit && fits(this.filter, unit) ? unit : null);
  }

  setSelectData(idAlias: string): void {
    this.choose(Invoke.heroData.getDataByIdAlias(idAlias));
  }

  protected choose(unit: HeroRecord | null): void {
    this.unit = unit;
    if (this.isStarted) this.showUnit();
  }

  protected showUnit(): void {
    const { _btnSelect, _heroAltarHero, _qure } = this.$ui;
    _btnSelect.active = !this.unit;
    _heroAltarHero.active = _qure.active = this.unit !== null;
    if (this.unit) _heroAltarHero.$heroAltarHero.setData(this.unit);
  }

  _onBtnSelectTouchEnd(): void {
    openScreen<heroAltarSelect>(SELECTOR, 'Canvas', this.filter, [], (keys: readonly string[]) => this.onChoice(keys));
  }

  @isComponentValid()
  private onChoice([idAlias]: readonly string[]): void {
    if (idAlias) this.setSelectData(idAlias);
  }

  _onHeroAltarHeroTouchEnd(): void {
    this.choose(null);
  }
}
