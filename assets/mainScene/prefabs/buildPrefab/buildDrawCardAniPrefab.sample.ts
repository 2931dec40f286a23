import { buildDrawCardAniPrefab } from '@/economy/draws/reveal/buildDrawCardAniPrefab';
import { Node } from '@/engine';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  // At its end it takes the screen along on which it plays.
  const screen = new Node('screen');
  node.parent!.addChild(screen);
  Object.assign(screen, { width: node.width, height: node.height });
  screen.addChild(node);
  node.getComponent(buildDrawCardAniPrefab)!.setData(drawn());
});
