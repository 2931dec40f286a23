import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { onBagData, onUserData } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import '@/bag/bagData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/userData';
import type { AtlasData, AtlasUnit } from '../bonuses/atlas';
import { getAttrCombat, mergeAttrAdded, toUnitAttr } from '../data/attributes';
import type { AttrMap } from '../data/HeroRecord';
import { GetStarMaxById, getHeroBaseAttr, lastLevelOfStar, lastStepAt } from '../data/heroGrowth';
import { getHeroSkillAttr } from '../data/heroSkills';

declare module '@/core/services' {
  interface Services {
    handbookData: handbookData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    heroIndex: HeroIndexRow;
  }
}

/** A unit in the atlas. A feature adds the columns that it reads. */
export interface HeroIndexRow {
  id: number;
  /** The name of its maker's logo. */
  icon: string;
  /** Text keys, with commas between them. */
  desctext: string;
}

declare module '../bonuses/atlas' {
  interface AtlasData {
    /** The units whose reward was claimed. */
    completeHeroIdList?: readonly (number | string)[];
    /** What has come together for the next level. */
    totalProgress?: number;
  }
  interface AtlasUnit {
    level?: number;
    totalProgress?: number;
  }
}

/** What the atlas says of a unit: never owned, owned with its reward waiting, or claimed. */
export type AtlasState = 0 | 1 | 2;

export interface AtlasInfo {
  data: Required<AtlasData>;
  /** How many copies of a unit the player ever had. */
  heroCountMap: Record<string, number>;
}

const REDS = [
  Red.HANDBOOKPREFABALLNEWHEROS,
  Red.HANDBOOKPREFABBYNEWHEROID,
  Red.RECOMMENDED_ALL,
  Red.RECOMMENDED_SINGLE_HERO,
  Red.RECOMMENDED_GROUP_HERO,
];

/**
 * The atlas of all units, as `Invoke.handbookData`. It keeps nothing of its own: which units the player has met stands
 * in the bag, and what was claimed and collected in the player record.
 */
export class handbookData {
  getHandBookInfo(): AtlasInfo {
    const { atlasData } = Invoke.userData.getUserInfo();
    const data = { completeHeroIdList: [], data: {}, level: 1, totalProgress: 0, ...atlasData };
    return { data, heroCountMap: Invoke.bagData.getBagData().heroCountMap ?? {} };
  }

  /** Takes what the server says of the atlas in its replies. */
  setHandBookInfo({ data, heroCountMap }: { data?: AtlasData; heroCountMap?: Record<string, number> }): void {
    if (data) {
      mergeData(Invoke.userData.getUserInfo(), { atlasData: data });
      EventManager.Event.emit(PlayerEvent.changed, { atlasData: data });
    }
    if (heroCountMap) mergeData(Invoke.bagData.getBagData(), { heroCountMap });
    recount();
  }

  getHandBookState(id: number): AtlasState {
    if (!Invoke.bagData.getBagData().heroCountMap?.[id]) return 0;
    const claimed = Invoke.userData.getUserInfo().atlasData?.completeHeroIdList ?? [];
    return claimed.some((other) => Number(other) === Number(id)) ? 2 : 1;
  }

  /** How many of the atlas's units the player has met. */
  getHaveRobotNumber(): number {
    const { heroCountMap } = this.getHandBookInfo();
    return Invoke.Config.getRowInfos('heroIndex').filter(({ id }) => heroCountMap[id]).length;
  }

  /** How far the data of a unit have come. */
  dataOf(id: number): Required<AtlasUnit> {
    const unit = Invoke.userData.getUserInfo().atlasData?.data?.[id];
    return { level: 1, totalProgress: 0, userProMap: {}, ...unit };
  }

  /** What a unit has by itself when it is raised as far as it goes. */
  getHeroProperty(id: number): AttrMap {
    const star = GetStarMaxById(id);
    const level = lastLevelOfStar(star);
    const base = getHeroBaseAttr(id, level, lastStepAt(level), star);
    return mergeAttrAdded(toUnitAttr(base), toUnitAttr(getHeroSkillAttr(id, level, star)));
  }

  getHandBookHeroCombat(id: number): number {
    return getAttrCombat(this.getHeroProperty(id), true);
  }

  getHeroBaseCombat(id: number, level: number, step: number, star: number): number {
    return getAttrCombat(getHeroBaseAttr(id, level, step, star), true, true);
  }
}

function recount(): void {
  for (const type of REDS) ReminderProxy.changeValue(type);
}

provide('handbookData', () => new handbookData());
onBagData('heroCountMap', recount);
onUserData('atlasData', recount);
