/*
 * Controls a WebKit browser over the WebDriver protocol, with plain HTTP requests to a driver
 * process. `open` starts a virtual screen, then the driver on that screen, and then asks for a
 * session, whose address the other methods build on. Both processes belong to the page object, so
 * `close` has to be called to end them.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

/** Software draws, on a machine that may be busy. */
const WAIT = 120_000;

/** A page in WebKit, on a screen that nobody sees. What runs in it gets and gives plain data. */
export class WebkitPage {
  private constructor(
    private readonly session: string,
    private readonly programs: readonly ChildProcess[],
  ) {}

  static async open(driver: string): Promise<WebkitPage> {
    const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1400x900x24', '-nolisten', 'tcp']);
    // Xvfb picks a free display and writes its number to stdout. Waiting for it also keeps the
    // driver from starting without a screen.
    const [display] = await once(screen.stdout, 'data');
    const port = await freePort();
    const env = { ...process.env, DISPLAY: `:${String(display).trim()}` };
    const programs = [spawn(driver, [`--port=${port}`], { env, stdio: 'ignore' }), screen];
    const sessions = `http://127.0.0.1:${port}/session`;
    // Without bars, the window is all page.
    const options = {
      'webkitgtk:browserOptions': { args: ['--automation', '--full-screen'] },
      timeouts: { script: WAIT },
    };
    for (const end = Date.now() + WAIT; ; await wait(100)) {
      try {
        const { sessionId } = await ask<{ sessionId: string }>('POST', sessions, {
          capabilities: { alwaysMatch: options },
        });
        await ask('POST', `${sessions}/${sessionId}/window/rect`, { width: 1280, height: 720 });
        return new WebkitPage(`${sessions}/${sessionId}`, programs);
      } catch (error) {
        // The driver doesn't listen yet.
        if (error instanceof TypeError && Date.now() < end) continue;
        kill(programs);
        throw error;
      }
    }
  }

  async goto(url: string): Promise<void> {
    await ask('POST', `${this.session}/url`, { url });
  }

  /**
   * Sends the function's source text, so it can't reach variables around it in the test. What it
   * needs must come as arguments that survive JSON.
   */
  async evaluate<Given extends unknown[], Result>(work: (...given: Given) => Result, ...given: Given) {
    // WebDriver adds `done` as the last argument and waits for its call. A failure is passed on in
    // the shape of a driver error, so that `ask` throws it.
    const script = `const [given, done] = arguments;
      (async () => (${work})(...given))().then(
        (value) => done({ value }),
        ({ message }) => done({ error: 'In the page', message }),
      );`;
    const { value } = await ask<{ value: Awaited<Result> }>('POST', `${this.session}/execute/async`, {
      script,
      args: [given],
    });
    return value;
  }

  /** Asks again until there is something. */
  async until<Given extends unknown[]>(work: (...given: Given) => unknown, ...given: Given): Promise<void> {
    // Asks at least once, then every 50 ms. An error thrown in the page ends the wait at once.
    for (const end = Date.now() + WAIT; !(await this.evaluate(work, ...given)); await wait(50)) {
      if (Date.now() > end) throw new Error(`${work.name}(${JSON.stringify(given)}) did not come true.`);
    }
  }

  async close(): Promise<void> {
    try {
      await ask('DELETE', this.session);
    } finally {
      // The processes must go even when the session can't be ended.
      kill(this.programs);
    }
  }
}

function kill(programs: readonly ChildProcess[]): void {
  for (const program of programs) program.kill();
}

async function ask<Answer>(method: string, url: string, body?: object): Promise<Answer> {
  const response = await fetch(url, { method, body: body && JSON.stringify(body) });
  const { value } = await response.json();
  // Successful answers may carry null as their value, hence the `?.`.
  if (value?.error) throw new Error(`${value.error}: ${value.message}`);
  return value;
}

async function freePort(): Promise<number> {
  // Port 0 lets the system choose a free one, which is released again for the driver.
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  return port;
}
