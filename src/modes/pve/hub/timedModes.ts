import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { getRedTypesByBattleScenes } from '@/modes/sceneReds';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openWanted } from '@/ui/screens/openScreen';
import { ENUM_PVE_TYPE as Type } from './pveHelper';

/** A card among the timed modes. */
export interface TimedMode {
  /** The card of the hub behind which it stands: 1 is the demon palace, 2 the world adventure. */
  set: TimedSet;
  /** Where its battles are fought. */
  scene: Scene;
  /** The feature, in table `system_open`. */
  unlockId: number;
  /** The text key of its name. */
  name: string;
  /** Its pictures in mainScene/img/pvePrefab/bg: the ground, and what stands for the mode. */
  ground: string;
  emblem: string;
  /** Whose rewards it shows. */
  reward?: Type;
  /** The screen in mainScene/prefabs. */
  path: string;
  /** What its red dot counts, where that isn't everything of its scene. */
  red?: readonly Red[];
  /** Other scenes whose unfinished battles belong to it. */
  alsoFoughtIn?: readonly Scene[];
}

/** What a mode says of itself now. */
export interface ModeState {
  /** A closed mode can't be entered. It is open unless it says otherwise. */
  isOpen?: boolean;
  /** When it ends, or begins if it is closed, by the server's clock. */
  until?: number;
  /** Text keys for the time that is left: days and hours, hours and minutes, minutes and seconds. */
  timeKeys?: readonly [string, string, string];
  /** The tries of the day that cost nothing, and how many tries were made. */
  tries?: { free: number; used: number };
  /** The text key of a line in the place of the tries. */
  note?: string;
  /** The furthest level, with its chapter. */
  level?: string;
  /** Ends the name of the emblem, where there are several. */
  emblem?: string;
  /** The text key of why the player can't take part; it stands on the card and answers taps. */
  refusal?: string;
  /** Leads into the mode, where that takes more than opening its screen. */
  open?: () => void;
}

const P = 'UI_Challenge_BG_';

/** The modes that the hub groups behind two of its cards, in their order there. */
export const TIMED_MODES: readonly TimedMode[] = [
  {
    set: 1,
    scene: Scene.PVE_SOLO_FORT,
    unlockId: 103,
    name: '13_pveSpaceWarp1',
    ground: `${P}00010`,
    emblem: `${P}10001`,
    reward: Type.FORT,
    path: 'pveSpaceWarp/pveSpaceWarp',
    alsoFoughtIn: [Scene.PVE_FORT],
  },
  {
    set: 1,
    scene: Scene.PVE_PLANE,
    unlockId: 73,
    name: '13_pveForgetLand1',
    ground: `${P}00011`,
    emblem: `${P}10003`,
    reward: Type.PLANE,
    path: 'pveForgottenLand/pveForgottenLand',
    red: [Red.PVESPACETIMEREWARDS, Red.PVESPACETIMEPASSREWARDS],
  },
  {
    set: 1,
    scene: Scene.PVE_PLANE,
    unlockId: 73,
    name: 'spaceTime_name',
    ground: `${P}00011`,
    emblem: `${P}10008`,
    reward: Type.PLANE,
    path: 'pveSpaceTimePrefab/pveSpaceTimePrefab',
    red: [Red.PVESPACETIMEREWARDS, Red.PVESPACETIMESWEEP],
  },
  {
    set: 1,
    scene: Scene.TREASUREHALL_UNREAL,
    unlockId: 1034,
    name: '13_pveTreasureHall1',
    ground: `${P}00012`,
    emblem: `${P}10002`,
    reward: Type.FORTRESS,
    path: 'pveTreasureHall/pveTreasureHall',
    alsoFoughtIn: [Scene.TREASUREHALL_REAL],
  },
  {
    set: 1,
    scene: Scene.PVE_ANNI,
    unlockId: 108,
    name: 'anni_name',
    ground: `${P}00010`,
    emblem: `${P}10009`,
    reward: Type.ANNI,
    path: 'pveMAwarPrefab/pveMAwarPrefab',
  },
  {
    set: 1,
    scene: Scene.PVE_FORTRESS,
    unlockId: 105,
    name: 'fortress_name',
    ground: `${P}00012`,
    emblem: `${P}10011`,
    reward: Type.FORTRESS,
    path: 'pveMobileFortressPrefab/pveMobileFortressPrefab',
  },
  {
    set: 1,
    scene: Scene.PVE_THUNDERSPACE,
    unlockId: 213,
    name: '7_thunder19',
    ground: `${P}00011`,
    emblem: `${P}10012`,
    reward: Type.THUNDERSPACE,
    path: 'pveThunderSpace/pveThunderSpacePrefab',
  },
  {
    set: 2,
    scene: Scene.BOSSCAMPAIGN,
    unlockId: 1033,
    name: '13_pveBossCampaign1',
    ground: `${P}00012`,
    emblem: `${P}10004`,
    reward: Type.BOSSCAMPAIGN,
    path: 'pveBossCampaign/pveBossCampaign',
  },
  {
    set: 2,
    scene: Scene.SNOWSECRET,
    unlockId: 107,
    name: '13_snowSecret1',
    ground: `${P}00012`,
    emblem: `${P}10005`,
    reward: Type.SNOWSECRET,
    path: 'pveSnowSecret/pveSnowSecret',
  },
  {
    set: 2,
    scene: Scene.TRAVEL,
    unlockId: 1061,
    name: '14_travel_1',
    ground: `${P}00012`,
    emblem: `${P}10006`,
    reward: Type.KINGDOMTOUR,
    path: 'travelPrefab/travelPrefab',
  },
  {
    set: 2,
    scene: Scene.PVE_HUNT,
    unlockId: 109,
    name: 'hunt_title',
    ground: `${P}00011`,
    emblem: `${P}10014`,
    reward: Type.HUNT,
    path: 'huntPrefab/huntMain/huntMainPrefab',
    alsoFoughtIn: [Scene.PVE_TASK_HUNT],
  },
  {
    set: 2,
    scene: Scene.PVP_COLSTAR,
    unlockId: 208,
    name: '5_colstar_34',
    ground: `${P}00012`,
    emblem: `${P}10007`,
    reward: Type.PVP_COLSTAR,
    path: 'pvpColstar/pvpColstar',
  },
  {
    set: 2,
    scene: Scene.PVE_MINE,
    unlockId: 134,
    name: '5_pveMine_63',
    ground: `${P}00010`,
    emblem: `${P}10010`,
    reward: Type.MINE,
    path: 'pveMine/pveMine',
  },
  {
    set: 2,
    scene: Scene.PVE_FANTASY,
    unlockId: 251,
    name: '12_pveFantasy10',
    ground: `${P}00011`,
    emblem: `${P}10013`,
    path: 'pveFantasy/pveFantasy',
  },
];

/** What the card's red dot counts. */
export const redsOf = ({ red, scene }: TimedMode): readonly Red[] => red ?? getRedTypesByBattleScenes([scene]);

/**
 * What the cards show of each mode beside its name. A mode answers for itself, beside its store, and has the cards
 * drawn again with `REFRESH_PVEBATTLENUM`:
 *
 *     modeStates[BATTLE_SCENE.SNOWSECRET] = () => ({ isOpen: isOpen(), until: isOpen() ? end : nextStart });
 *
 * `changed` draws the card again, for what has to be asked from the server first.
 */
export const modeStates: { [scene in Scene]?: (changed: () => void) => ModeState } = {};

export type TimedSet = 1 | 2;

/** The text keys of their titles. */
export const TIMED_SETS: Readonly<Record<TimedSet, string>> = { 1: '13_pveDemonPalace1', 2: '13_pveKingdomTour1' };

const SCREEN = 'mainScene/prefabs/pveDemonPalace/pveDemonPalacePrefab';

export const openTimedModes = (set: TimedSet): void =>
  openWanted(SCREEN, 'TopFullScreen', ({ $pveDemonPalacePrefab }) => $pveDemonPalacePrefab.setPveType(set));
