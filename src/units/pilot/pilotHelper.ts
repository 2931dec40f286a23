import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

/** A unit, and the pilot or driver who shall board it. */
type Boarding = { heroIdAlias: string } & ({ pilotIdAlias: string } | { driverIdAlias: string });

/** The requests and rules of pilots and drivers. */
export class pilotHelper {
  /** The highest level of a driver. */
  static getPilotMaxLevel({ id }: { id: number }): number {
    return Invoke.Config.get('driver')?.getRowsFromColName('id', id).at(-1)?.getValFromColName('lev') ?? 0;
  }

  static entryHero(boarding: Boarding, callback?: (reply: RouteResponse) => void): void {
    Invoke.Net.request('game.driverHandler.entryHero', boarding, (reply) => {
      if (reply.code !== 200) return;
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.AddPilotByMainHero);
    });
  }
}
