// npm start: installs what is missing, builds the client and its stand-in server, and serves both.
import { spawn } from 'node:child_process';
import { installPackages } from './prepare.mjs';

installPackages();
const { build } = await import('./build.mjs');
await build();
const server = spawn(process.execPath, ['dist/demo/main.js'], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
