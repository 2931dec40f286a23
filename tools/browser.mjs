// A headless Chromium that draws with WebGL in software, the same on every machine.
import { chromium as playwright } from 'playwright-core';
import { chromium } from './chromium.mjs';

export const launch = () =>
  playwright.launch({
    executablePath: chromium(),
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--disable-background-networking',
    ],
  });
