import { cloneNode } from '@/engine';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => {
  [2, 3, 4].forEach((id, i) => {
    const counter = i ? cloneNode(node) : node;
    if (i) node.parent!.addChild(counter);
    counter.setPosition((i - 1) * 170, 0);
    counter.$itemNum.setData({ id });
  });
});
