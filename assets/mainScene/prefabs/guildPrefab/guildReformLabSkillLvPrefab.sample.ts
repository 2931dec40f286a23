/*
 * Previews the skill level dialog with the same kind of record as the reset sample: index 1 of the
 * attribute skills returned by `GetHeroReformSkill`.
 */
import { guildReformLabSkillLvPrefab } from '@/guild/reform_lab/guildReformLabSkillLvPrefab';
import { ReformType } from '@/guild/reform_lab/reformRules';
import { cardHelper } from '@/units/data/cardHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(guildReformLabSkillLvPrefab)!.setData(cardHelper.GetHeroReformSkill(1, ReformType.attributes)[1]),
);
