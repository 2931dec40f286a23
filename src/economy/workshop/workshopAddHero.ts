import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { type HeroAddSpeedInfo, heroRatio, percent } from './facilitySpeeds';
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
    Invoke.Event.on(EventKeyEnum.workshopAddHero_addHero, this.addHero, this);
    Invoke.Event.on(EventKeyEnum.workshopAddHero_delHero, this.delHero, this);
    const placed = [...workshopHelper.getHeroListByFacilitiesId(facilitiesId)].sort((a, b) => a.pos - b.pos);
    this.heroes = placed.map(({ id, pos }) => workshopHelper.getHeroAddSpeedInfo(facilitiesId, id, pos));
    const busy = new Set(workshopHelper.getOtherFacilitiesHeroList(facilitiesId).map(({ id }) => id));
    const candidates = workshopHelper.getCandidates(facilitiesId).filter(({ heroId }) => !busy.has(heroId));
    this.$ui._scrollview.$ScrollViewE.initScrollview(candidates, 'workshopAddHeroItem');
    this.$ui._labEmpty.active = candidates.length === 0;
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

  private showSelection(): void {
    const { facilitiesId } = this;
    const { _scrollview, _scrollviewSlots, _labRatio } = this.$ui;
    const selection = Array.from({ length: SLOTS }, (_, index) => this.heroes[index] ?? null);
    _scrollviewSlots.$ScrollViewE.setScrollviewDatas(selection.map((hero, index) => ({ hero, facilitiesId, index })));
    const candidates = _scrollview.$ScrollViewE.getScrollviewDatas();
    _scrollview.$ScrollViewE.setScrollviewDatas(candidates, { facilitiesId, selection });
    const facility = workshopHelper.getFacilitiesAddSpeed(facilitiesId);
    _labRatio.$Label.string = `+${percent(facility ? heroRatio({ ...facility, heroAddSpeedList: this.heroes }) : 0)}`;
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
