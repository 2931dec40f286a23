import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

/** The passes that the client knows by name. */
export enum WARORDERTYPE {
  dailyQuestPass = 'dailyQuestPass',
  dailyQuestPass1 = 'dailyQuestPass1',
  dailyQuestPass2 = 'dailyQuestPass2',
  FortPass = 'FortPass',
  FortPass1 = 'FortPass1',
  FortPass2 = 'FortPass2',
  FortPass3 = 'FortPass3',
  FortPass4 = 'FortPass4',
  FortPass5 = 'FortPass5',
  FortPass6 = 'FortPass6',
  FortPass7 = 'FortPass7',
  FortPass8 = 'FortPass8',
  FortPass9 = 'FortPass9',
  FortPass10 = 'FortPass10',
  VirtualPass = 'VirtualPass',
  VirtualPass1 = 'VirtualPass1',
  VirtualPass2 = 'VirtualPass2',
  VirtualPass3 = 'VirtualPass3',
  VirtualPass4 = 'VirtualPass4',
  VirtualPass5 = 'VirtualPass5',
  VirtualPass6 = 'VirtualPass6',
  VirtualPass7 = 'VirtualPass7',
  VirtualPass8 = 'VirtualPass8',
  VirtualPass9 = 'VirtualPass9',
  VirtualPass10 = 'VirtualPass10',
  PrincipalPass = 'PrincipalPass',
  PrincipalPass1 = 'PrincipalPass1',
  PrincipalPass2 = 'PrincipalPass2',
  PrincipalPass3 = 'PrincipalPass3',
  PrincipalPass4 = 'PrincipalPass4',
  PrincipalPass5 = 'PrincipalPass5',
  PrincipalPass6 = 'PrincipalPass6',
  PrincipalPass7 = 'PrincipalPass7',
  PrincipalPass8 = 'PrincipalPass8',
  PrincipalPass9 = 'PrincipalPass9',
  PrincipalPass10 = 'PrincipalPass10',
  PrincipalSupplyPass = 'PrincipalSupplyPass',
  CracksPass = 'CracksPass',
}

interface Family {
  /** The number in the names of its pictures. */
  art: string;
  /** The text key. */
  name: string;
  /** The red dot of all its passes, and that of a single one, which is asked for with the pass's id. */
  red: Red;
  ownRed?: Red;
}

/** Passes of the same kind, by the part of the id that they share. */
export const FAMILIES: Readonly<Record<string, Family>> = {
  dailyQuestPass: { art: '1', name: 'pass_name_3', red: Red.WarOrderDaily },
  FortPass: { art: '2', name: 'fort_10', red: Red.FortPass, ownRed: Red.FortPass_n },
  VirtualPass: { art: '3', name: 'pass_name_1', red: Red.VirtualPass, ownRed: Red.VirtualPass_n },
  CracksPass: { art: '4', name: 'pass_name_4', red: Red.CracksPass },
  PrincipalSupplyPass: { art: '5', name: 'pass_name_5', red: Red.PrincipalSupplyPass },
  PrincipalPass: { art: '6', name: 'pass_name_2', red: Red.PrincipalPass, ownRed: Red.PrincipalPass_n },
};

/** Those whose passes share one tab, in the order in which the tabs follow. */
export const SHARED_TABS = ['FortPass', 'VirtualPass', 'PrincipalPass'] as const;
/** Never a tab: they have a panel among the tasks. */
export const DAILY = 'dailyQuestPass';
/** Brought on by the main line instead of experience. */
export const MAIN_LINE = 'PrincipalPass';

/** Passes that are brought on by tasks of their own, with the red dot of these. */
export const TASK_PASSES: Readonly<Record<string, Red>> = {
  summonPass: Red.WarOrderSummonPass,
  colstarPass: Red.colstarPass,
};

const familyReds = Object.entries(FAMILIES).flatMap(([family, { red }]) => (family === DAILY ? [] : [red]));
/** What waits on the screen of the passes. */
export const SCREEN_REDS: readonly Red[] = [...familyReds, ...Object.values(TASK_PASSES)];
/** All that is counted of passes. */
export const PASS_REDS: readonly Red[] = [
  ...SCREEN_REDS,
  ...Object.values(FAMILIES).flatMap(({ ownRed }) => ownRed ?? []),
  Red.WarOrderDaily,
  Red.WarOrderDailyLocal,
];

const NUMBERED = [DAILY, ...SHARED_TABS];

/** The family of a pass; the others are families of their own. */
export const familyOf = (id: string): string => NUMBERED.find((family) => id.includes(family)) ?? id;

/** The levels of other passes are headed by what it takes to get there. */
export const isHeadedByLevel = (id: string): boolean => !(familyOf(id) in FAMILIES);
