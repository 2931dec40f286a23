import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { basisInPercent } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { inFront } from '@/ui/screens/inFront';
import { Popup } from '@/ui/screens/Popup';
import { type HeroAddSpeedInfo, heroRatio } from './facilitySpeeds';
import './workshopAddHeroItem';
import './workshopAddHeroItem1';
import { workshopHelper } from './workshopHelper';

const SLOTS = 4;

/** Lets the player choose the units of a facility. */
@component('workshopAddHero')
export class workshopAddHero extends Popup {
  private facilitiesId = 0;
  private heroes: HeroAddSpeedInfo[] = [];

  setFacilitiesId(facilitiesId: number): void {
    this.facilitiesId = facilitiesId;
  }

  start(): void {
    const { facilitiesId } = this;
    Invoke.Event.on(EventKeyEnum.workshopAddHero_addHero, inFront(this, this.addHero), this);
    Invoke.Event.on(EventKeyEnum.workshopAddHero_delHero, inFront(this, this.delHero), this);
    const placed = [...workshopHelper.getHeroListByFacilitiesId(facilitiesId)].sort((a, b) => a.pos - b.pos);
    this.heroes = placed.map(({ id, pos }) => workshopHelper.getHeroAddSpeedInfo(facilitiesId, id, pos));
    Invoke.Event.on(EventKeyEnum.workshop_updateFacilitiesAddSpeedList, this.showSelection, this);
    this.showSelection();
  }

  private addHero(heroId: number): void {
    this.heroes.push(workshopHelper.getHeroAddSpeedInfo(this.facilitiesId, heroId, this.heroes.length + 1));
    this.showSelection();
  }

  private delHero(heroId: number): void {
    this.heroes = this.heroes.filter((hero) => hero.heroId !== heroId);
    this.showSelection();
  }

  /** Without units that have been sent to another facility, also while this lay beneath a page. */
  private showSelection(): void {
    const { facilitiesId } = this;
    const { _scrollview, _scrollviewSlots, _labRatio, _labEmpty } = this.$ui;
    const busy = new Set(workshopHelper.getOtherFacilitiesHeroList(facilitiesId).map(({ id }) => id));
    this.heroes = this.heroes.filter(({ heroId }) => !busy.has(heroId));
    const selection = Array.from({ length: SLOTS }, (_, index) => this.heroes[index] ?? null);
    _scrollviewSlots.$ScrollViewE.setScrollviewDatas(selection.map((hero, index) => ({ hero, facilitiesId, index })));
    const candidates = workshopHelper.getCandidates(facilitiesId).filter(({ heroId }) => !busy.has(heroId));
    _scrollview.$ScrollViewE.setScrollviewDatas(candidates, { facilitiesId, selection });
    _labEmpty.active = candidates.length === 0;
    const facility = workshopHelper.getFacilitiesAddSpeed(facilitiesId);
    _labRatio.$Label.string = `+${basisInPercent(facility ? heroRatio({ ...facility, heroAddSpeedList: this.heroes }) : 0)}`;
  }

  _onBtnOkTouchEnd(): void {
    const heroIds = this.heroes.map(({ heroId }, index) => ({ id: heroId, pos: index + 1 }));
    workshopHelper.dispatchHero({ id: this.facilitiesId, heroIds }, () => this.close());
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}
