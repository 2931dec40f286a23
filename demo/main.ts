import { startDemo } from './server';

const demo = await startDemo({ port: Number(process.env.PORT ?? 7456), page: process.argv[2] });
console.log(`${demo.address}/?uid=demo&host=127.0.0.1&port=${demo.port}&localClientCfg=1`);
