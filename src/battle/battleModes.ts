import type { ItemAmount } from '@/bag/ItemAmount';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { BattleInfo } from './BattleInfo';
import { type MapIdInfo, parseMapId } from './parseMapId';

/** A battle that has been played to its end. */
export interface PlayedBattle {
  /** Of its last fight. */
  uuid: string;
  mapId: string;
  place: MapIdInfo;
  battleInfo: BattleInfo | null;
}

/** What settling a battle brings; each mode adds what its result screens show. */
export interface Settlement {
  rewards?: ItemAmount[];
  /** When missing, the report tells who has won. */
  bWin?: boolean;
}

/**
 * What a mode does for its battles. It registers that beside its requests:
 *
 *     battleModes[BATTLE_SCENE.PVE_RIFT] = {
 *       start: ({ riftInfo }, failed) => askOr(route('battle'), riftInfo!, undefined, failed),
 *       end({ mapId }, settled, failed) {
 *         askOr(route('battleEnd'), { mapId }, ({ result }) => settled(result!), failed);
 *       },
 *     };
 */
export interface BattleMode {
  /** Asks the server for the battle of a line-up; its report comes as a push. */
  start?(param: CurEmbattleParam, failed: () => void): void;
  end?(battle: PlayedBattle, settled: (settlement: Settlement) => void, failed: (reply: RouteResponse) => void): void;
  /** Where the server wants more than to know that it is over. */
  giveUp?(place: MapIdInfo, done: (rewards: ItemAmount[]) => void, failed: (reply: RouteResponse) => void): void;
  /** Asks for the battle that follows in the open scene; false when there is none. */
  next?(place: MapIdInfo, answered: (reply: RouteResponse) => void): boolean;
  /** Whether a won battle can lead straight on to that one. */
  hasNext?(place: MapIdInfo): boolean;
  /** For modes that go on wave after wave: the last one of what is fought there. */
  getMaxWave?(place: MapIdInfo): number;
  nextWave?(place: MapIdInfo, failed: (reply: RouteResponse) => void): void;
  fort?: Fort;
  /** Leads back to the mode's screen, and calls back once that covers what was open. */
  back?(place: MapIdInfo, settlement: Settlement, done: () => void): void;
}

/** Forts first show both sides; the waves follow. See `addFort`. */
export interface Fort {
  floors: 'fb_fort_floor' | 'fb_fort_floor_solo';
  /** Gives a report of who will fight. */
  beforeChallenge(callback: (reply: RouteResponse<{ battleData: BattleInfo }>) => void): void;
}

export const battleModes: { [scene in BATTLE_SCENE]?: BattleMode } = {};

export function hasNextBattle(mapId: string): boolean {
  const place = parseMapId(mapId);
  return Boolean(place && battleModes[place.battleScene]?.hasNext?.(place));
}
