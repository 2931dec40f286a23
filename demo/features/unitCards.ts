import { feature } from '../feature';

/*
 * What stands on the cards of units and of their skills.
 */

export default feature({
  texts: {
    hero_inTeam: ['出战中', 'In team'],
    hero_new: ['新', 'NEW'],
    '1_hero_rarity_1': ['N 级机体', 'Common units'],
    '1_hero_rarity_2': ['R 级机体', 'Uncommon units'],
    '1_hero_rarity_3': ['SR 级机体', 'Rare units'],
    '1_hero_rarity_4': ['SSR 级机体', 'Epic units'],
    '1_hero_rarity_5': ['UR 级机体', 'Legendary units'],
    '1_hero_rarity_6': ['SP 级机体', 'Mythic units'],
  },
});
