import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { HeroAddSpeedInfo } from './facilitySpeeds';
import { workshopHelper } from './workshopHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.workshopAddHero_addHero]: [heroId: number];
    [EventKeyEnum.workshopAddHero_delHero]: [heroId: number];
  }
}

interface Candidate {
  heroId: number;
  heroStar: number;
}

/** What the picker shares with its rows. */
export interface Choice {
  facilitiesId: number;
  /** One entry for each slot. */
  selection: readonly (HeroAddSpeedInfo | null)[];
}

const MOST_FEATURED = 2;

/** A unit that can be put into a facility; a tap chooses it or sends it away. */
@component('workshopAddHeroItem')
export class workshopAddHeroItem extends DizaView<Candidate, Choice> {
  protected show({ heroId, heroStar }: Candidate): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: heroId, fixedStar: heroStar });
    this.$ui._imgSelect.active = this.isSelected;
  }

  private get isSelected(): boolean {
    return this.other!.selection.some((hero) => hero?.heroId === this.data!.heroId);
  }

  _onBgTouchEnd(): void {
    const { isSelected } = this;
    if (!isSelected && !this.hasRoom()) return;
    const event = isSelected ? EventKeyEnum.workshopAddHero_delHero : EventKeyEnum.workshopAddHero_addHero;
    Invoke.Event.emit(event, this.data!.heroId);
    this.$ui._imgSelect.active = !isSelected;
  }

  private hasRoom(): boolean {
    const { facilitiesId, selection } = this.other!;
    const filled = selection.filter((hero) => hero !== null);
    if (filled.length >= selection.length) return false;
    if (!workshopHelper.isUnlockLatticeByFacilitiesId(facilitiesId, filled.length)) return false;
    if (filled.filter(({ isUP }) => isUP).length < MOST_FEATURED) return true;
    TooltipText.i18nShow('3_workshopAddHero3');
    return false;
  }
}
