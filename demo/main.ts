/*
 * Starts the demo server on the port from the environment, else 7456, and prints ready addresses
 * for sample players.
 */
import { startDemo } from './server';

const demo = await startDemo({ port: Number(process.env.PORT ?? 7456), page: process.argv[2] });
const address = (uid: string): string =>
  `${demo.address}/?uid=${uid}&host=127.0.0.1&port=${demo.port}&localClientCfg=1&lang=en`;
console.log(`${address('demo')}
A beginner, under each name that starts with "new":
${address('new1')}
In Chinese: lang=cn`);
