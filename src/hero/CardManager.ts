import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { Confirm } from '@/ui/Confirm';
import { openWanted } from '@/ui/openScreen';

declare module '@/core/services' {
  interface Services {
    Card: CardManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    hero: HeroRow;
    /** How far bags can grow. */
    bagMax: { id: string; num: number };
  }
}

const ALTAR = 1020;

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

  /** Whether so many more units find no place; the player is then shown how to make room. */
  tipHeroBagFull(more: number): boolean {
    const { userData, heroData, Config } = Invoke;
    const size = userData.getHeroBagNum();
    if (heroData.getDatas(true).length + more <= size) return false;
    const canGrow = size < (Config.getRowAttr('bagMax', 'id', 'hero_bag_max', 'num') ?? 0);
    Confirm.show({
      strTip: canGrow ? 'hero_list3' : 'hero_list4',
      strBtnL: 'hero_list1',
      strBtnR: 'hero_list2',
      bOneBtn: !canGrow,
      bClickMaskClose: true,
      cbClickL: () => openWanted('mainScene/prefabs/varkonPrefab/varkonAddHeroBag', 'Canvas'),
      cbClickR() {
        if (!UnlockManager.getInstance().isUnlockOrTip(ALTAR)) return;
        openWanted('mainScene/prefabs/heroAltar/heroAltar', 'TopFullScreen');
      },
    });
    return true;
  }
}

provide('Card', () => new CardManager());
