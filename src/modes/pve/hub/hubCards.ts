/*
 * Builds the table from which the hub draws its cards and opens what lies behind them. Each entry
 * holds a title key, an unlock id, reminders and a mode type next to an `open` function. The
 * reminders are gathered once, when the module loads, while `open` does its work only at the
 * touch. Some cards go straight to a screen through `screen`; others lead to a set of timed modes
 * or to a helper of their own.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { knightExpHelper } from '@/modes/challenge/knight/knightExpHelper';
import { getRedTypesByBattleScenes as redsOf } from '@/modes/sceneReds';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openWanted } from '@/ui/screens/openScreen';
import { ENUM_PVE_TYPE as Type } from './pveHelper';
import { openTimedModes } from './timedModes';

/** An entrance of the hub: a mode, or a group of them. */
export interface PveHubCard {
  /** The text key of its title. */
  name: string;
  /** The feature, in table `system_open`. */
  unlockId: number;
  /**
   * These need not belong to the scene that `open` looks at: the magician trial takes its
   * reminders from PVE_BATTLE but goes back into a WIZARDTRIAL_BATTLE.
   */
  red: readonly Red[];
  type: Type;
  open(): void;
}

/** Goes back into an unfinished battle of the scene, if there is one. */
const screen = (path: string, scene?: Scene) => (): void => {
  // Runs at each touch, so a battle left a moment ago is found. A card without a scene, such as
  // the memory corridor, skips the check and opens its screen directly.
  if (scene && BattlingDataMgr.checkBackBattling(scene)) return;
  openWanted(`mainScene/prefabs/${path}`, 'TopFullScreen');
};

/** The cards of the hub by the nodes that show them. */
export const HUB_CARDS = {
  _btnPhantomHall: {
    name: '13_pvePhantomHall1',
    unlockId: 163,
    red: redsOf([Scene.PVE_VIR]),
    type: Type.VIR,
    open: screen('pvePhantomHall/pvePhantomHall', Scene.PVE_VIR),
  },
  _btnMemoryCorridor: {
    name: '13_pveMemoryCorridor1',
    unlockId: 252,
    red: redsOf([Scene.MEMORYCORRIDOR]),
    type: Type.MEMORYCORRIDOR,
    open: screen('pveMemoryCorridor/pveMemoryCorridor'),
  },
  _btnKingdomTour: {
    name: '13_pveKingdomTour1',
    unlockId: 251,
    red: redsOf([
      Scene.BOSSCAMPAIGN,
      Scene.SNOWSECRET,
      Scene.TRAVEL,
      Scene.PVE_HUNT,
      Scene.PVE_MINE,
      Scene.PVE_FANTASY,
    ]),
    type: Type.WORLDADVENTURE,
    // No unfinished battle is looked for here; `pveDemonPalaceItem` does that for the mode that is
    // touched.
    open: () => openTimedModes(2),
  },
  _btnMagicianTrial: {
    name: '13_pveMagicianTrial1',
    unlockId: 101,
    red: redsOf([Scene.PVE_BATTLE]),
    type: Type.BATTLE,
    open: screen('pveMagicianTrial/pveMagicianTrial', Scene.WIZARDTRIAL_BATTLE),
  },
  _btnDemonPalace: {
    name: '13_pveDemonPalace1',
    unlockId: 1101,
    red: redsOf([
      Scene.TREASUREHALL_UNREAL,
      Scene.PVE_PLANE,
      Scene.PVE_FORT,
      Scene.PVE_SOLO_FORT,
      Scene.PVE_ANNI,
      Scene.PVE_FORTRESS,
      Scene.PVE_THUNDERSPACE,
    ]),
    type: Type.DEMONPALACE,
    open: () => openTimedModes(1),
  },
  _btnKnightExp: {
    name: '5_knightExp_1',
    unlockId: 1111,
    red: [Red.knightExp, Red.knightExpInside],
    type: Type.KNIGHT_EXP,
    open: () => knightExpHelper.openKnightExp(),
  },
} satisfies Record<string, PveHubCard>;
