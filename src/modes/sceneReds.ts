import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

const REDS: Partial<Record<Scene, readonly Red[]>> = {
  [Scene.PVE_VIR]: [Red.phantomHall],
  [Scene.PVE_BATTLE]: [Red.pveMagicianTrialNoticeByType],
  [Scene.PVE_PLANE]: [Red.PVESPACETIMEREWARDS, Red.PVESPACETIMEPASSREWARDS, Red.PVESPACETIMESWEEP],
  [Scene.PVE_ANNI]: [Red.PVEMAWAR],
  [Scene.PVE_FORT]: [Red.FortPass, Red.fortSweep],
  [Scene.PVE_SOLO_FORT]: [Red.FortPass, Red.fortSweep],
  [Scene.PVE_FORTRESS]: [Red.PVEFORTRESS],
  [Scene.PVE_THUNDERSPACE]: [Red.pveThunderSpace],
  [Scene.PVE_FANTASY]: [Red.pveFantasyStarHelp, Red.pveFantasyStarTask, Red.pveFantasyStarReward],
  [Scene.MEMORYCORRIDOR]: [Red.memoryCorridor],
  [Scene.PVE_TACTIC]: [Red.pveTactic],
  [Scene.BOSSCAMPAIGN]: [Red.bossCampaign],
  [Scene.SNOWSECRET]: [Red.snowSecret],
  [Scene.PVE_HUNT]: [Red.HuntMain],
  [Scene.PVE_MINE]: [Red.pveMineOccupied, Red.pveMineRob, Red.pveMineReward],
  [Scene.PVP_COLSTAR]: [
    Red.pvpColstarReward,
    Red.pvpColstarTask,
    Red.pvpColstarTurnTable,
    Red.pvpColstarShop,
    Red.pvpColstarRandShop,
    Red.pvpColstarHelp,
  ],
  [Scene.TREASUREHALL_UNREAL]: [Red.TREASUREHALL],
  [Scene.TRAVEL]: [Red.TRAVEL_DICK],
};

/** The red dots of the modes that are played in these scenes; what several of them share counts once. */
export const getRedTypesByBattleScenes = (scenes: readonly Scene[]): Red[] => [
  ...new Set(scenes.flatMap((scene) => REDS[scene] ?? [])),
];
