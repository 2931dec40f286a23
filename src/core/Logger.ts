/*
 * Prints leveled entries to the console and passes errors on to a hook. The leveled methods
 * compare their type with `level` first; `print` then turns the values into one `LogObj`, formats
 * it and picks the console method. `performance` writes its line directly and keeps running
 * timings in a list. Uncaught errors reach `upLoad` through `window.onerror` without being printed
 * here. Loading the module creates the shared `logger` and subscribes it to `onFault`.
 */
import dayjs from 'dayjs';
import { onFault } from '@/engine/core/fault';

/** The kinds of entry; a logger prints those whose number is at least its level. */
export enum LogType {
  Log = 1,
  Warn,
  Request,
  Response,
  Notify,
  Performance,
  Error,
  /**
   * As a level this silences errors too; only `out` still prints.
   */
  Max,
}

/**
 * In milliseconds, as `performance.now()` counts: 6 minutes.
 */
const STALE_TIMING = 360_000;

const inBlock = (title: string, text: string): string => (text ? `${title}:\n${text}\n` : '');

/** One entry of the log. */
export class LogObj {
  readonly time = new Date();

  constructor(
    readonly type: LogType,
    readonly className = '',
    readonly message = '',
    readonly stack = '',
  ) {}

  format(): string {
    const source = this.className && ` - ${this.className}`;
    // A numeric enum also maps numbers to names, so type 7 prints as "Error".
    const head = `${dayjs(this.time).format('YYYY/MM/DD HH:mm:ss.SSS')} - ${LogType[this.type]}${source}\n`;
    const message = this.message && `\t${this.message.replaceAll('\n', '\n\t')}`;
    return head + inBlock('message', message) + inBlock('stack', this.stack);
  }
}

/**
 * The leveled logger. The first argument says who speaks, all further ones what is said:
 *
 *     logger.error(this, 'no row for', id);
 */
export class Logger {
  /** The least `LogType` that is printed. */
  level = LogType.Performance;
  private readonly filterKey: string;
  private timings: { key: string; start: number }[] = [];

  constructor(readonly className = 'Logger') {
    this.filterKey = `${className}.`;
    this.watchGlobalErrors();
  }

  log(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Log) this.print(LogType.Log, source, values);
  }

  warn(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Warn) this.print(LogType.Warn, source, values);
  }

  request(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Request) this.print(LogType.Request, source, values);
  }

  response(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Response) this.print(LogType.Response, source, values);
  }

  notify(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Notify) this.print(LogType.Notify, source, values);
  }

  error(source: unknown, ...values: unknown[]): void {
    if (this.level <= LogType.Error) this.print(LogType.Error, source, values, this.callStack());
  }

  /** Prints at every level. */
  out(source: unknown, ...values: unknown[]): void {
    this.print(LogType.Log, source, values);
  }

  /** `performance(key, false)` starts a timing, `performance(key)` ends and reports it. */
  performance(key: string, end = true): void {
    if (this.level > LogType.Performance) return;
    const now = performance.now();
    if (!end) {
      this.timings.push({ key, start: now });
      return;
    }
    // Runs backwards, since `splice` then shifts only entries already visited. It doesn't stop at
    // the first hit: every timing of this key ends, and so do those of other keys that have run
    // for 6 minutes or more.
    for (let i = this.timings.length - 1; i >= 0; i--) {
      const timing = this.timings[i];
      const spent = now - timing.start;
      if (timing.key !== key && spent < STALE_TIMING) continue;
      this.timings.splice(i, 1);
      const title = timing.key === key ? '-->>性能' : '-->>性能超时';
      // The number after the title is how many timings are left once this one is removed.
      console.log(`${title}${this.timings.length}:${timing.key} ${Math.round(spent)} ms`);
    }
  }

  /** Receives every error entry and every uncaught error; a build that reports them replaces it. */
  upLoad(_entry: LogObj): void {}

  private print(type: LogType, source: unknown, values: unknown[], callStack = ''): void {
    const stacks = callStack ? [callStack] : [];
    const parts = values.map((value) => {
      if (value instanceof Error) {
        // Goes behind the stack of the logging call, if there is one; the message stays among the
        // values.
        if (value.stack) stacks.push(value.stack);
        return value.message;
      }
      return typeof value === 'string' ? value : asJson(value);
    });
    const entry = new LogObj(type, sourceName(source), parts.join('\n'), stacks.join('\n'));
    if (type === LogType.Error) {
      console.error(entry.format());
      this.upLoad(entry);
    } else if (type === LogType.Warn) console.warn(entry.format());
    else console.log(entry.format());
  }

  private callStack(): string {
    // Drops each line that contains the filter key, such as "at Logger.error", so that the
    // caller's frames lead.
    const lines = new Error().stack?.split('\n') ?? [];
    return lines.filter((line) => !line.includes(this.filterKey)).join('\n');
  }

  private watchGlobalErrors(): void {
    if (typeof window === 'undefined') return;
    const previous = window.onerror;
    // Each logger wraps the handler it finds, so a second instance adds its own `upLoad` call and
    // replaces none. The earlier handler's result is returned because `true` keeps the browser
    // from reporting the error itself.
    window.onerror = (event, source, line, column, error) => {
      const handled = previous?.call(window, event, source, line, column, error);
      const stack = error?.stack ?? `${source} line-${line} column-${column}`;
      this.upLoad(new LogObj(LogType.Error, 'global', error?.message ?? String(event), stack));
      return handled;
    };
  }
}

/**
 * An instance gives the name of its class, a class or function its own name, and null or undefined
 * their text.
 */
function sourceName(source: unknown): string {
  if (typeof source === 'string') return source;
  if (typeof source === 'function') return source.name;
  return source?.constructor?.name ?? String(source);
}

/** Logging must not throw: what JSON can't hold (cycles, big integers) is named instead. */
function asJson(value: unknown): string {
  try {
    // `stringify` returns undefined for undefined, functions and symbols, which then fall to
    // `String`.
    return JSON.stringify(value) ?? String(value);
  } catch {
    return String(value);
  }
}

export const logger = new Logger();

onFault((where, error) => logger.error(where, error));
