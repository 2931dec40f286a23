/*
 * Fills the attribute panel for the preview by passing `ReformType.attributes` to its component,
 * which must sit on the sampled node itself.
 */
import { guildReformLabAttrPrefab } from '@/guild/reform_lab/guildReformLabAttrPrefab';
import { ReformType } from '@/guild/reform_lab/reformRules';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(guildReformLabAttrPrefab)!.setData(ReformType.attributes));
