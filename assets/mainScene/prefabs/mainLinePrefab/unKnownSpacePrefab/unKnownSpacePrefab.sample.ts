/*
 * Previews the game after three taps have been played on it.
 */
import { TouchType } from '@/engine';
import { unKnownSpacePrefab } from '@/mainline/events/unKnownSpacePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const game = node.getComponent(unKnownSpacePrefab)!;
  game.init({ id: 110_081, pos: 1, branch: 0 });
  // The prefab leaves _layer empty, so init has to run before children can be tapped by index.
  for (const sector of [16, 10, 3]) game.$ui._layer.children[sector].emit(TouchType.End);
});
