import type { Vec3 } from '@/engine';

/** What an item icon is asked to show. */
export interface ItemIconOptions {
  /** An item, a unit, or with `isMonsterId` a monster. */
  id: number;
  /** The key of an owned record, whose present state is then shown. */
  idAlias?: string | null;
  num?: number | null;
  /** In place of a count: owned, a slash and needed. */
  strCost?: string;
  colorCost?: string;
  /** A tap explains the item. */
  isClickShowInfo?: boolean;
  /** A quality whose frame is shown instead of the item's. */
  fixedColor?: number;
  bGray?: boolean;
  /** Plays a flash of light over things that are no units. */
  isPlayColorEffect?: boolean;

  isMonsterId?: boolean;
  /** The battle that a monster is shown for. */
  sceneId?: number;

  // Of units, in place of what their record or table says:
  heroLevel?: number;
  heroSyncLevel?: number;
  /** Shows the unit's own level even while a sync slot raises it. */
  hideHeroSyncLevel?: boolean;
  /** Comes before all other levels. */
  fixedHeroLevel?: number;
  /** Robots have theirs from here alone. */
  fixedStar?: number;
  bHideStar?: boolean;
  starPosOffset?: Vec3;
  fixedRace?: number;

  // Of equipment:
  fixEquipStrongLevel?: number;
  isHideSuitEquipStar?: boolean;
}
