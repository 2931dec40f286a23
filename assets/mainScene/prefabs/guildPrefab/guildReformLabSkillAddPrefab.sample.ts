/*
 * Fills the added-skills panel for the preview by handing `ReformType.added` to the component
 * found on the sampled node.
 */
import { guildReformLabSkillAddPrefab } from '@/guild/reform_lab/guildReformLabSkillAddPrefab';
import { ReformType } from '@/guild/reform_lab/reformRules';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(guildReformLabSkillAddPrefab)!.setData(ReformType.added));
