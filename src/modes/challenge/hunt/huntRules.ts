import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { HOUR, TimeTool } from '@/core/TimeTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { huntCallFactoryPrefab } from './huntCallFactoryPrefab';
import type { huntCallGetHerosPrefab } from './huntCallGetHerosPrefab';
import type { huntHerosDetailsPrefab } from './huntHerosDetailsPrefab';
import type { HuntEventType } from './huntRecords';

const PICTURES = 'mainScene/img/huntPrefab/';
const SCREENS = 'mainScene/prefabs/huntPrefab/';
/** At the end of a period its results are reckoned. */
const SETTLING = HOUR;
/** From this level of the player's on, fights can be skipped. */
const SKIP_LEVEL = 40;

export const RACE_NAMES: Readonly<Record<number, string>> = {
  1: '9_hunt_88',
  2: '9_hunt_89',
  3: '9_hunt_90',
  4: '9_hunt_91',
  5: '9_hunt_92',
  6: '9_hunt_93',
};

/** By grade; nobody has grade 0. */
const OUTLINES = ['#2a2926', '#3d4a57', '#1f5a3c', '#1d4a82', '#5a2a86', '#8a4a12'];
const COLORS = ['#ffffff', '#c9d4de', '#7be495', '#5fb8ff', '#c58bff', '#ffc45e'];

/** What the hunt's screens ask before they act, and how they show what it knows. */
export class huntRules {
  static readonly coinId = 8960;
  /** The feature, in table `system_open`. */
  static readonly lockId = 109;

  // ---- Times

  /** A period is a week. */
  static getTimeInfo(): { startTime: number; endTime: number } {
    const startTime = TimeTool.getLastWeekServerRefreshTime();
    return { startTime, endTime: TimeTool.getNextWeekServerRefreshTime() };
  }

  /** From then on nothing can be begun. */
  static getSettling = (): number => huntRules.getTimeInfo().endTime - SETTLING;
  static isInLimitTime = (): boolean => Invoke.userData.getServerTime() >= huntRules.getSettling();

  static isInLimitTimeWithTip(): boolean {
    const isClosed = huntRules.isInLimitTime();
    if (isClosed) TooltipText.i18nShow('hunt_settling');
    return isClosed;
  }

  // ---- Prices

  static getCostInfo({ id, num }: ItemAmount): { price: number; haveNum: number; path: string } {
    const img = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
    return { price: num, haveNum: Invoke.Bag.getPropertyCount(id), path: `$bundleRes/public/itemIconMin/${img}` };
  }

  static canPayOrTip(cost: ItemAmount): boolean {
    const { price, haveNum } = huntRules.getCostInfo(cost);
    if (haveNum < price) TooltipText.i18nShow('9_hunt_97');
    return haveNum >= price;
  }

  static isAllowJump = (): boolean => Invoke.userData.getLevel() >= SKIP_LEVEL;

  // ---- Pictures and words

  /** The leader of a map is shown by the head. */
  static getEventIcon = (eventType: HuntEventType, head?: string): string =>
    head ? `$bundleRes/public/heroHead/${head}` : `${PICTURES}huntMapPrefab/event_${eventType}`;

  static getRaceIcon = (race: number): string => `$bundleRes/public/preload/raceIcon/${race}`;

  static getGradeImg = (grade: number): string => `img_grade_${grade}`;
  static getGradeBg = (grade: number): string => `img_bg_grade_${grade}`;
  static getGradeOutLineColor = (grade: number): string => OUTLINES[grade] ?? OUTLINES[0];
  static getGradeColorValue = (grade: number): string => COLORS[grade] ?? COLORS[0];
  static getGradeTxt = (grade: number, level: number): string => `<LAN>hunt_grade${grade}</LAN> ${level}`;

  // ---- Screens that several others lead to

  static showLvUpNotice(race: number, newLevel: number): void {
    TooltipText.i18nShow('hunt_levelUp', [`<LAN>${RACE_NAMES[race]}</LAN>`, newLevel]);
  }

  static showRoster(): void {
    openScreen(`${SCREENS}hunTask/huntHerosListPrefab`, 'Canvas');
  }

  /** With the traits that a unit would bring, for those that are offered. */
  static showHerosDetails(heroId: number, buffs?: readonly number[]): void {
    openScreen<huntHerosDetailsPrefab>(`${SCREENS}hunTask/huntHerosDetailsPrefab`, 'Canvas', { heroId, buffs });
  }

  /** One comes out of the factory, several stand side by side. */
  static showCommonGetHerosView(heroIds: readonly number[]): void {
    const [first] = heroIds;
    if (heroIds.length === 1)
      openScreen<huntCallFactoryPrefab>(`${SCREENS}huntCall/huntCallFactoryPrefab`, 'Canvas', first);
    else openScreen<huntCallGetHerosPrefab>(`${SCREENS}huntCall/huntCallGetHerosPrefab`, 'Canvas', heroIds);
  }
}
