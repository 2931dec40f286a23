import '@fontsource-variable/noto-sans-sc';
import './core/ownAssets';
import { loadScene } from './engine';
import { openPage } from './engine/web/page';

await openPage();
await loadScene(new URLSearchParams(location.search).get('scene') ?? 'mainScene');
