import { clickTips } from '@/ui/overlays/clickTips';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent(clickTips)!
    .setData({ parent: node.parent, i18nString: '3_login5', tipsPosition: { x: -260, y: 0 } }),
);
