import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

const MINUTE = 60_000;

type Unit = 'month' | 'day' | 'hour' | 'second';

/**
 * A date and time where the server stands. Day.js reckons other offsets through the device's own time: where that has a
 * summer time, clocks and calendars were an hour off around the change.
 */
export class ServerMoment {
  /** What the server's clock shows, as if it stood at UTC. */
  private readonly clock: Dayjs;

  /** The offset from UTC is in minutes. */
  constructor(
    ms: number,
    readonly offset: number,
  ) {
    this.clock = dayjs.utc(ms + offset * MINUTE);
  }

  valueOf(): number {
    return this.clock.valueOf() - this.offset * MINUTE;
  }

  year = (): number => this.clock.year();
  /** From 0 on. */
  month = (): number => this.clock.month();
  date = (): number => this.clock.date();
  /** The day of the week; 0 is Sunday. */
  day = (): number => this.clock.day();
  hour = (): number => this.clock.hour();
  daysInMonth = (): number => this.clock.daysInMonth();
  format = (format: string): string => this.clock.format(format);

  add = (count: number, unit: Unit): ServerMoment => this.move(this.clock.add(count, unit));
  subtract = (count: number, unit: Unit): ServerMoment => this.add(-count, unit);

  /** Weeks begin on Monday. */
  startOf(unit: 'day' | 'week' | 'month'): ServerMoment {
    if (unit === 'week') return this.startOf('day').subtract((this.day() + 6) % 7, 'day');
    return this.move(this.clock.startOf(unit));
  }

  /** That time of the same day. */
  at(hour: number, minute = 0, second = 0): ServerMoment {
    return this.startOf('day').add((hour * 60 + minute) * 60 + second, 'second');
  }

  private move(clock: Dayjs): ServerMoment {
    return new ServerMoment(clock.valueOf() - this.offset * MINUTE, this.offset);
  }
}
