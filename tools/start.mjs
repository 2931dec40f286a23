// npm start: builds the client and its stand-in server, and serves both.
import { spawn } from 'node:child_process';
import { build } from './build.mjs';

// Apart from dist/, which may be on its way to players.
const DIST = '.cache/start';
await build({ test: true, into: DIST });
const server = spawn(process.execPath, [`${DIST}/demo/main.js`, `${DIST}/page`], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
