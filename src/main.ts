import '@fontsource-variable/noto-sans-sc';
import './core/AppMain';
import './core/ownAssets';
import './features';
import './ui/connectionOverlays';
import { AppConst } from './core/AppConst';
import { loadScene } from './engine';
import { openPage } from './engine/web/page';

AppConst.resetByPlatform();
await openPage();
await loadScene(new URLSearchParams(location.search).get('scene') ?? 'mainScene');
