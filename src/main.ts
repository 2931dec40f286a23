/*
 * Starts the game: the bare imports run for their side effects, then the page is opened, and
 * loading the first scene comes last. The awaits at the top level hold back all that stands below
 * them.
 */
import './app/AppMain';
import './app/ResPreloadManager';
import './features';
import './player/whenDayTurns';
import './ui/overlays/connectionOverlays';
import { keepWords } from './app/firstScreens';
import { AppConst } from './core/AppConst';
import { pageQuery } from './core/pageQuery';
import { Invoke } from './core/services';
import { engine, loadScene } from './engine';
import { isCovered } from './engine/input/hit';
import { sayWhenBlind } from './engine/web/blind';
import { loadWholeFont } from './engine/web/font';
import { openPage } from './engine/web/page';
import { onLoginEnd } from './net/loginSteps';

AppConst.resetByPlatform();
const isTestPage = AppConst.isWebTest();
// For the console, and for tests that play in a browser.
if (isTestPage) Object.assign(globalThis, { game: { engine, Invoke, isCovered } });
onLoginEnd(loadWholeFont);
// Players' builds don't have them.
if (import.meta.env.TEST_BUILD) await import('./devtools');
const { canvas } = await openPage();
sayWhenBlind(canvas, document.querySelector('#loading')!);
keepWords();
// Only a test page may choose its scene by the `scene` query; a missing or empty one gives
// hotScene.
void loadScene((isTestPage && pageQuery('scene')) || 'hotScene');
