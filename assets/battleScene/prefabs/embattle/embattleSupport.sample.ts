/*
 * Previews the support slot with index 0.
 */
import { embattleSupport } from '@/formation/support/embattleSupport';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(embattleSupport)!.setData({ index: 0 }));
