/*
 * Fills the upgrade panel for the preview by passing `ReformType.upgrades` to its component, which
 * must be on the sampled node.
 */
import { guildReformLabSkillUpPrefab } from '@/guild/reform_lab/guildReformLabSkillUpPrefab';
import { ReformType } from '@/guild/reform_lab/reformRules';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(guildReformLabSkillUpPrefab)!.setData(ReformType.upgrades));
