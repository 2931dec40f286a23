import { pick } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RelicRow } from '@/units/bonuses/relics';
import { strengthen } from '@/units/strengthen';
import './pilotData';

declare module '@/units/bonuses/relics' {
  interface RelicRow {
    name: string;
    quality: number;
    max_star: number;
    skill: number;
    /** Voices, separated by commas, or "0": at once, and on demand. */
    sound: string;
    sound_ex: string;
  }
}

/** What screens tell of a pilot. */
export type PilotInfo = Pick<RelicRow, 'id' | 'name' | 'quality' | 'max_star' | 'skill' | 'sound' | 'sound_ex'>;

/** A unit, and the pilot or driver who shall board it. */
type Boarding = { heroIdAlias: string } & ({ pilotIdAlias: string } | { driverIdAlias: string });

/** The requests and rules of pilots and drivers. */
export class pilotHelper {
  /** The highest level of a driver. */
  static getPilotMaxLevel({ id }: { id: number }): number {
    return Invoke.Config.get('driver')?.getRowsFromColName('id', id).at(-1)?.getValFromColName('lev') ?? 0;
  }

  static getPilotDataById(pilotId: number): PilotInfo | null {
    const row = Invoke.Config.getRowInfo('pilot', 'id', pilotId);
    return row && pick(row, ['id', 'name', 'quality', 'max_star', 'skill', 'sound', 'sound_ex']);
  }

  /** Of a pilot that the player has. */
  static getPilotDataByAliasId(idAlias: string): (PilotInfo & { type: 'jishi' }) | null {
    const owned = Invoke.pilotData.getDataByIdAlias(idAlias);
    const info = owned && pilotHelper.getPilotDataById(owned.id);
    return info && { ...info, type: 'jishi' };
  }

  static pilotUnlock(pilot: { id: number }, callback?: (reply: RouteResponse) => void): void {
    askOr('game.pilotHandler.pilotUnlock', pilot, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_ALLREMINDER);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_UNLOCKONBATTLEALL);
    });
  }

  static upgradeStar(pilot: { id: number }, callback?: (reply: RouteResponse) => void): void {
    strengthen('game.pilotHandler.upgradeStar', pilot, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_ALLREMINDER);
    });
  }

  static entryHero(boarding: Boarding, callback?: (reply: RouteResponse) => void): void {
    askOr('game.driverHandler.entryHero', boarding, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.AddPilotByMainHero);
    });
  }

  static leaveHero(driver: { driverIdAlias: string }, callback?: (reply: RouteResponse) => void): void {
    askOr('game.driverHandler.leaveHero', driver, (reply) => {
      ReminderProxy.changeValue(ReminderProfessionType.AddPilotByMainHero);
      callback?.(reply);
    });
  }
}
