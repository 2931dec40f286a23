/*
 * The data that takes the player from the hub to the ship's screens. The hub walks through the
 * list once when it starts: it finds each node by its name, hands the red dots to the node's
 * reminder and opens the screen on a tap. It reads only `node`, `screen` and `reds`; the other
 * fields describe the feature itself.
 */
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { SCIENCE_UNLOCK, TACTICS_UNLOCK } from '../core/carrierData';

/** Something that floats through the hub and leads to a screen. */
export interface HubEntry {
  /**
   * The hub looks the node up in its `$ui` by this key, so it has to match the name in the prefab.
   */
  node: string;
  /** Below mainScene/prefabs/carrierPrefab. */
  screen: string;
  /**
   * Handed over as a whole, so one entry can gather the dots of several features, as the captain's
   * does with five.
   */
  reds: readonly Red[];
  /** The feature's id in table `system_open`. */
  unlock: number;
  /** The text key of its name. */
  name: string;
  /**
   * The full path, unlike `screen`: most begin with `RES`, the one for merit lies under mainScene.
   */
  picture: string;
}

const RES = '$bundleRes/public/';

export const HUB_ENTRIES: readonly HubEntry[] = [
  {
    node: '_img_fl_mj',
    screen: 'carrierPage/carrierTeamDetailPrefab',
    reds: [Red.CarrierUnLockScience],
    unlock: SCIENCE_UNLOCK,
    name: 'carrier_tech',
    picture: `${RES}carrierPic/_img_MotherShip001`,
  },
  {
    node: '_img_fl_zs',
    screen: 'carrierTactics/carrierTacticsPrefab',
    reds: [Red.CarrierTacticsPage],
    unlock: TACTICS_UNLOCK,
    name: 'carrier_tactics',
    picture: `${RES}img/tacticsIcon/tactics1`,
  },
  {
    node: '_img_fl_zy',
    screen: 'reinforce/reinforcePrefab',
    reds: [Red.CarrierReinforce, Red.reinforceBuildFree],
    unlock: 177,
    name: 'carrier_reinforce',
    picture: `${RES}reinforce/bigImg/1`,
  },
  {
    node: '_img_fl_ts',
    screen: 'commander/knowledgePrefab',
    reds: [Red.CarrierCommander],
    unlock: 176,
    name: 'carrier_knowledge',
    picture: `${RES}itemIcon/plan_order`,
  },
  {
    node: '_img_fl_jz',
    screen: 'carrierCaptain/carrierTeamCaptainPrefab',
    reds: [
      Red.CarrierCaptainUpgrade,
      Red.CarrierUpgrade,
      Red.PlayerSkinId,
      Red.meritoriousPeopleSkill,
      Red.meritoriousPeopleSkillUp,
    ],
    unlock: 0,
    name: 'carrier_captain',
    picture: `${RES}peopleHeadMilitary/1`,
  },
  {
    node: '_img_fl_gx',
    screen: 'meritorious/meritoriousPrefab',
    reds: [Red.CarrierMeritorious],
    unlock: 0,
    name: 'carrier_merit',
    picture: 'mainScene/img/carrierPic/carrierJx/carrierJx6',
  },
];
