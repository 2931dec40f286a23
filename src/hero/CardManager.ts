import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    Card: CardManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    hero: HeroRow;
  }
}

export interface HeroRow {
  id: number;
  /** The name of its head picture. */
  head: string;
  race: number;
  job: number;
  /** The stars that it begins with. */
  star: number;
}

/** What the tables say about units, as `Invoke.Card`. */
export class CardManager {
  GetRaceById(id: number): number {
    return Invoke.Config.getRowAttr('hero', 'id', id, 'race') ?? 0;
  }

  GetJobById(id: number): number {
    return Invoke.Config.getRowAttr('hero', 'id', id, 'job') ?? 0;
  }

  GetStarById(id: number): number {
    return Invoke.Config.getRowAttr('hero', 'id', id, 'star') ?? 0;
  }

  /** The quality whose colour frames a unit of so many stars. */
  GetHeroColoreByStar(star: number): number {
    if (star >= 10) return 7;
    return Math.max(1, Math.min(6, star));
  }
}

provide('Card', () => new CardManager());
