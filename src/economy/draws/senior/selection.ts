import { chunk } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { buildHelper, Pool } from '@/economy/draws/buildHelper';

export enum SelectMode {
  wish,
  blessing,
}

export interface SelectCandidate {
  /** The unit. */
  id: number;
  select: boolean;
  /** This wish has come true, and stays. */
  complete: boolean;
}

/** The candidates of one race. */
export interface SelectTab {
  race: number;
  units: SelectCandidate[];
}

export const MOST_WISHES = 3;

/** What the player picks for the senior pool: up to three wishes, each of another race, or one unit to be blessed with. */
export class Selection {
  readonly tabs: SelectTab[] = [];
  /** In the order in which they were made. */
  picks: SelectCandidate[] = [];
  private readonly countBefore: number;

  constructor(readonly mode: SelectMode) {
    const { wishList = [], hitWishList = [], blessingHeroId } = buildHelper.getBuildDataById(Pool.senior) ?? {};
    const { summonplus_wishpool: pool = [], summonplus_choose = [] } =
      Invoke.Config.getRowInfo('summonPlus', 'id', Pool.senior) ?? {};
    const isWish = mode === SelectMode.wish;
    const chosen = isWish ? wishList : [Number(blessingHeroId)];
    for (const id of (isWish ? pool : [summonplus_choose].flat()).flatMap(unitsOf)) {
      const select = chosen.includes(id);
      const unit = { id, select, complete: isWish && select && hitWishList.includes(id) };
      this.tabOf(id).units.push(unit);
      if (unit.select) this.picks.push(unit);
    }
    this.countBefore = this.picks.length;
  }

  /** Picks a unit, or takes a wish back. Gives the key of what speaks against it. */
  toggle(unit: SelectCandidate): string | null {
    if (this.mode === SelectMode.blessing) {
      for (const pick of this.picks) pick.select = false;
      this.picks = [];
      this.pick(unit);
      return null;
    }
    const { units } = this.tabOf(unit.id);
    if (units.some(({ select, complete }) => select && complete)) return '4_wish64';
    if (unit.select) {
      unit.select = false;
      this.picks = this.picks.filter((pick) => pick !== unit);
      return null;
    }
    if (units.some(({ select }) => select)) return '4_wish51';
    if (this.picks.length >= MOST_WISHES) return '4_wish50';
    this.pick(unit);
    return null;
  }

  /** Wishes can be replaced, but not given up. */
  get hasFewer(): boolean {
    return this.picks.length < this.countBefore;
  }

  private pick(unit: SelectCandidate): void {
    unit.select = true;
    this.picks.push(unit);
  }

  private tabOf(id: number): SelectTab {
    const race = Invoke.Card.GetRaceById(id);
    let tab = this.tabs.find((one) => one.race === race);
    if (!tab) {
      tab = { race, units: [] };
      this.tabs.push(tab);
    }
    return tab;
  }
}

const unitsOf = (drop: number): number[] =>
  chunk([...(Invoke.Config.getRowAttr('drop', 'id', drop, 'drop') ?? [])], 3).flatMap(([, id]) => id ?? []);
