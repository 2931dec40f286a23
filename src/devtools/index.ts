import { BattleData } from '@/battle/BattleData';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { providePrefabs } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { logClicks } from './clickPath';

/*
 * The developers' tools. Only test builds load them: players' builds have none of their files.
 */

const EDITOR = 'testScene/prefabs/cfgSkillCameraEvent';

providePrefabs(
  import.meta.glob(['/assets/scenes/{testScene,battle3dScene,battle3dCanvas}.tsx', '/assets/testScene/**/*.tsx']),
);

if (AppConst.isWebTest() && /clickInfo=1|guideCfg=1/.test(globalThis.location?.search ?? '')) logClicks();

// The console has named an animation whose camera is to be changed.
EventManager.Event.on(EventKeyEnum.battle3dStart, () => {
  if (BattleData.import3dCameraAnimName) openScreen(EDITOR, 'TopNotWait');
});
