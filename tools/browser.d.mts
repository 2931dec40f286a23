/*
 * Gives TypeScript the type of `launch` from `browser.mjs`, a Playwright browser.
 */
import type { Browser } from 'playwright-core';
export function launch(): Promise<Browser>;
