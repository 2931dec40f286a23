/*
 * Shows the stage dialog with real data from the config.
 */
import { Invoke } from '@/core/services';
import { stageEvents, stageIcon } from '@/mainline/core/stageEvents';
import { mainLineEventDetail1Prefab } from '@/mainline/screens/mainLineEventDetail1Prefab';
import { sample } from '../../../../tools/preview/sample';

const STAGE = 10809;

export default sample((node) => {
  // The `!` relies on the config having a row for `STAGE`.
  const stage = Invoke.Config.getRowInfo('principal_chapter', 'id', STAGE)!;
  const { eventDatas, eventIndex } = stageEvents(stage);
  const detail = node.getComponent(mainLineEventDetail1Prefab)!;
  const icon = detail.$ui._sp.$Sprite;
  // `setData` takes the sprite as an argument, so it runs in the callback, once the stage's
  // picture has been loaded for it.
  Invoke.Loader.loadSpriteFrame(stageIcon(stage), icon, () => detail.setData(STAGE, icon, eventDatas, eventIndex));
});
