/*
 * Previews the reset dialog with a real skill record, the second entry of what
 * `GetHeroReformSkill` gives for attributes. With fewer than two entries, `setData` would receive
 * undefined.
 */
import { guildReformLabResetPrefab } from '@/guild/reform_lab/guildReformLabResetPrefab';
import { ReformType } from '@/guild/reform_lab/reformRules';
import { cardHelper } from '@/units/data/cardHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(guildReformLabResetPrefab)!.setData(cardHelper.GetHeroReformSkill(1, ReformType.attributes)[1]),
);
