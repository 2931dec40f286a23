import './BagManager';
import { Invoke } from '@/core/services';
import type { ItemIconOptions } from './ItemIconOptions';
import { ItemType, isRobotType, isUnitType } from './itemKinds';

declare module './BagManager' {
  interface ItemRow {
    /** The animation that runs over the icons of special items. */
    colorspine?: string;
  }
}

/** What an icon shows, once all tables, records and wishes of the caller are weighed up. */
export interface ItemLook {
  /** The path of the picture. */
  picture: string;
  isHead: boolean;
  quality: number;
  level?: { value: number; isSynced: boolean };
  star: number;
  race: number;
  job: number;
  strong: number;
  suitStar: number;
  /** Lies over the icon as long as it shows the item. */
  overlay?: string;
  effect?: { path: string; animation: string; isEndless: boolean };
}

const HEADS = '$bundleRes/public/heroHead/';
const ICONS = '$bundleRes/public/itemIcon/';
const GLOWING_STAR = 13;
const FLASH = { path: 'spine/uiSpine/0007_zd_jl', animation: 'run', isEndless: false };

/** Battles that tell nothing about their monsters; the modes add theirs. */
export const secretBattles = new Set<number | undefined>();

export const NOTHING: ItemLook = {
  picture: '',
  isHead: false,
  quality: 0,
  star: 0,
  race: 0,
  job: 0,
  strong: 0,
  suitStar: 0,
};

export function itemLook(options: ItemIconOptions, hideHeroLevel = false): ItemLook {
  if (options.isMonsterId) return monsterLook(options);
  const row = Invoke.Config.getRow('item', { key: 'id', value: options.id });
  const itemType = row?.getValFromColName('itemType');
  if (isUnitType(itemType)) {
    return unitLook(options, itemType === ItemType.starUnit, hideHeroLevel);
  }
  return {
    ...NOTHING,
    picture: ICONS + (row?.getValFromColName('img') ?? ''),
    quality: options.fixedColor ?? row?.getValFromColName('color') ?? 0,
    overlay: row?.getValFromColName('colorspine'),
    effect: options.isPlayColorEffect ? FLASH : undefined,
    ...(itemType === ItemType.equip && equipLook(options)),
    ...(isRobotType(itemType) && { star: options.fixedStar ?? 0 }),
  };
}

function monsterLook({ id, sceneId, fixedHeroLevel, fixedColor = 0 }: ItemIconOptions): ItemLook {
  const row = Invoke.Config.getRow('monster', { key: 'bid', value: id });
  const level = { value: fixedHeroLevel ?? row?.getValFromColName('lv') ?? 0, isSynced: false };
  return {
    ...NOTHING,
    picture: HEADS + (row?.getValFromColName('head') ?? ''),
    isHead: true,
    quality: fixedColor,
    level: secretBattles.has(sceneId) ? undefined : level,
  };
}

function unitLook(options: ItemIconOptions, hasStarInId: boolean, hideLevel: boolean): ItemLook {
  const { idAlias, bHideStar, fixedStar = 0, fixedRace, fixedColor } = options;
  const { Card, Config, heroData } = Invoke;
  const id = hasStarInId ? Number(String(options.id).slice(0, 5)) : options.id;
  const unit = idAlias ? heroData.getDataByIdAlias(idAlias, true) : null;
  const star = () => {
    if (fixedStar > 0) return fixedStar;
    if (idAlias) return unit?.star ?? 0;
    return hasStarInId ? Number(String(options.id).slice(5)) : Card.GetStarById(id);
  };
  const shownStar = bHideStar ? 0 : star();
  // The glow belongs to the unit itself, not to the star that a preview gives it.
  const glow = (idAlias ? unit?.star : fixedStar) ?? 0;
  const animation = `skill${Math.min(glow - GLOWING_STAR, 2)}`;
  return {
    ...NOTHING,
    picture: HEADS + (unit?.skin || Config.getRowAttr('hero', 'id', id, 'head')),
    isHead: true,
    quality: fixedColor ?? Card.GetHeroColoreByStar(shownStar || star()),
    level: hideLevel ? undefined : unitLevel(options, unit),
    star: shownStar,
    race: fixedRace ?? Card.GetRaceById(id),
    job: Card.GetJobById(id),
    effect: glow >= GLOWING_STAR ? { path: 'spine/uiSpine/UI_0095_jtkp_wp', animation, isEndless: true } : undefined,
  };
}

function unitLevel(
  { fixedHeroLevel, heroSyncLevel, heroLevel, idAlias, hideHeroSyncLevel }: ItemIconOptions,
  unit: { level: number; syncLevel: number } | null,
): ItemLook['level'] {
  if (fixedHeroLevel !== undefined) return { value: fixedHeroLevel, isSynced: false };
  if (heroSyncLevel) return { value: heroSyncLevel, isSynced: true };
  if (heroLevel) return { value: heroLevel, isSynced: false };
  if (!idAlias) return undefined;
  if (unit?.syncLevel && !hideHeroSyncLevel) return { value: unit.syncLevel, isSynced: true };
  return { value: unit?.level ?? 0, isSynced: false };
}

function equipLook({ idAlias, fixEquipStrongLevel, isHideSuitEquipStar }: ItemIconOptions) {
  const piece = idAlias ? Invoke.equipData.getDataByIdAlias(idAlias, true) : null;
  return {
    strong: fixEquipStrongLevel || piece?.strong || 0,
    suitStar: isHideSuitEquipStar ? 0 : (piece?.star ?? 0),
  };
}
