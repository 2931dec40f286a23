import { DIAMOND } from '@/core/currency';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager, type Sent } from '@/core/EventManager';
import { tellDrawings } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import type { Emitter } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { onLoginData, routeBagData } from '@/net/loginData';
import { keepMissed, noteChange } from '@/net/missed';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import './bagData';
import type { BagRecord } from './bagData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.change_pibro]: [changed: readonly string[]];
    /** The changed entries, by their keys. */
    [Event.change_bag_propertyList]: [changed: readonly string[]];
    [Event.change_bag_equipList]: [changed: readonly string[]];
    [Event.change_bag_chipList]: [changed: readonly string[]];
    [Event.change_bag_heroList]: [changed: readonly string[]];
    [Event.change_collect]: [changed: readonly string[]];
  }
}

type FeatureMap = 'equipMap' | 'chipMap' | 'pilotMap' | 'artifactMap' | 'pibroMap' | 'collectMap';
export type BagDelta = Partial<BagRecord> & { [K in FeatureMap]?: object };

/** Merges a change of the bag and lets the app follow: first the units, then screens and red dots. */
export function onBagChange(delta: BagDelta): void {
  noteChange(Invoke.bagData.getBagData(), delta);
  Invoke.bagData.mergeBagData(delta, true);
  tellChange(delta);
}

function tellChange(delta: BagDelta): void {
  routeBagData(delta);
  emit(PlayerEvent.changed, delta);
  const { driverMap, propMap, equipMap, chipMap, heroMap, reinforceMap, pilotMap, artifactMap } = delta;
  if (propMap || equipMap || chipMap) emit(Event.change_bag);
  if (driverMap) emit(Event.VARKONUPDATE, 'updateDataSelectHeroScollView', '-1');
  if (driverMap || artifactMap) emit(Event.PILOTBAGSELECT);
  if (propMap) {
    emit(Event.change_bag_propertyList, Object.keys(propMap));
    recount(Red.BagPieceEnableUse);
    if (DIAMOND in propMap) recount(Red.vipReceive);
    for (const [ms, types] of AFFORDABLE) setTimeout(recount, ms, ...types);
  }
  if (equipMap) emit(Event.change_bag_equipList, Object.keys(equipMap));
  if (chipMap) {
    emit(Event.change_bag_chipList, Object.keys(chipMap));
    recount(Red.BAGCHIPCOMPOUND);
  }
  if (heroMap) {
    emit(Event.change_bag_heroList, Object.keys(heroMap));
    emit(Event.progress_hero_star_n);
    recount(Red.MainHeroStarUp, Red.MainHeroOneKeyUpStar);
  }
  if (reinforceMap) {
    emit(Event.change_reinforce);
    emit(Event.progress_reinforce);
  }
  if (pilotMap) {
    emit(Event.change_remains);
    recount(Red.PILOTBAG_ALLREMINDER);
  }
  if (artifactMap) recount(Red.NEWPILOTBAG_ALLREMINDER);
  if (pilotMap || artifactMap) emit(Event.VARKONUPDATE, 'updateHeroData');
  if (delta.pibroMap) emit(Event.change_pibro, Object.keys(delta.pibroMap));
  if (delta.collectMap) emit(Event.change_collect, Object.keys(delta.collectMap));
  tellDrawings([...Object.keys(delta), ...Object.keys(propMap ?? {})]);
}

/** What items may newly pay for. The counters look through much of the bag, so they take turns. */
const AFFORDABLE: readonly [ms: number, types: Red[]][] = [
  [
    100,
    [
      Red.BuildFirendEnable10,
      Red.BuildFirendFree,
      Red.BuildHighFree,
      Red.BuildHigh10,
      Red.BuildHigh100,
      Red.buildLimit,
      Red.buildLimit10,
      Red.buildLimitCount,
      Red.BuildPilotNormal,
      Red.BuildPilotAdvance,
      Red.buildWish,
      Red.buildWish10,
      Red.GuangbuildWish,
      Red.buildBuild,
      Red.BuildAttribute,
      Red.BuildPibrua,
    ],
  ],
  [
    200,
    [
      Red.CarrierUnLockScience,
      Red.CarrierTacticsPage,
      Red.CarrierCaptainUpgrade,
      Red.CarrierCommander,
      Red.CarrierReinforce,
      Red.CarrierUpgrade,
    ],
  ],
  [
    300,
    [
      Red.HeroWearSkin,
      Red.MainHeroLevelUp,
      Red.MainHeroStepUp,
      Red.MainHeroStarUp,
      Red.MainHeroEquip,
      Red.MainHeroChip,
      Red.AddPilotByMainHero,
      Red.PILOTBAG_ALLREMINDER,
      Red.NEWPILOTBAG_ALLREMINDER,
    ],
  ],
];

function emit<E extends Event | PlayerEvent>(event: E, ...args: Sent<E>): void {
  (EventManager.Event as Emitter).emit(event, ...args);
}

function recount(...types: Red[]): void {
  for (const type of types) ReminderProxy.changeValue(type);
}

onLoginData('bagData', (data) => {
  keepMissed(Invoke.bagData.getBagData(), data, tellChange);
  Invoke.bagData.mergeBagData(data);
});
connectorHelper.on('on_bag_change', onBagChange);
