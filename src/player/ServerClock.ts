import { publicValue } from '@/core/publicValue';
import { ServerMoment } from '@/core/ServerMoment';
import { DAY, HOUR, MINUTE } from '@/core/TimeTool';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** How many hours after midnight a new day begins. */
    refreshTimeDelay: readonly [hours: number];
  }
}

/**
 * The server's time. Besides its own clock there is the refresh clock, which runs some hours behind, so that its days
 * begin at the daily reset: a refresh day.
 */
export class ServerClock {
  /** How far the server is ahead of this device. */
  private ahead = 0;
  /** In minutes. */
  private serverUtcOffset = -new Date().getTimezoneOffset();

  /** Sets the clock by what the server says, or by this device; the offset from UTC is in minutes. */
  setServerTime(time = Date.now(), utcOffset = this.serverUtcOffset): void {
    this.ahead = time - Date.now();
    this.serverUtcOffset = utcOffset;
  }

  /** Now, in milliseconds. */
  getServerTime(): number {
    return Date.now() + this.ahead;
  }

  getServerUtcOffset(): number {
    return this.serverUtcOffset;
  }

  getServerMoment(): ServerMoment {
    return this.getServerMomentBy(this.getServerTime());
  }

  getServerMomentBy(ms: number): ServerMoment {
    return new ServerMoment(ms, this.serverUtcOffset);
  }

  getServerRefreshMoment(): ServerMoment {
    return this.getServerRefreshMomentBy(this.getServerTime());
  }

  getServerRefreshMomentBy(ms: number): ServerMoment {
    return new ServerMoment(ms, this.refreshOffset() / MINUTE);
  }

  /** That many hours, minutes and seconds after the reset which began the time's refresh day. */
  getServerRefreshMomentByArr(ms: number, [, hours, minutes, seconds = 0, ...more]: readonly number[]): ServerMoment {
    if (hours === undefined || minutes === undefined || more.length > 0) {
      return this.getServerMomentBy(ms - this.refreshDelay());
    }
    const passed = hours * HOUR + minutes * MINUTE + seconds * 1000;
    return this.getServerMomentBy(this.startOfRefreshDay(ms) + passed);
  }

  /** The reset with which the time's refresh day began, or that of a day some days later. */
  protected startOfRefreshDay(ms: number, later = 0): number {
    const offset = this.refreshOffset();
    return (Math.floor((ms + offset) / DAY) + later) * DAY - offset;
  }

  /** A date and time on the refresh clock; months count from 1. */
  protected onRefreshClock([year, month, day, hour = 0, minute = 0]: readonly number[]): number {
    return Date.UTC(year, month - 1, day, hour, minute) - this.refreshOffset();
  }

  private refreshDelay(): number {
    return (publicValue('refreshTimeDelay')?.[0] ?? 0) * HOUR;
  }

  private refreshOffset(): number {
    return this.serverUtcOffset * MINUTE - this.refreshDelay();
  }
}
