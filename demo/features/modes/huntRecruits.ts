import { feature } from '../../feature';
import { isGoodTrait, TRAITS } from '../../hunt';

/*
 * The hunt's recruits, with their traits.
 */

export default feature({
  tables: {
    fb_hunt_char: TRAITS.map((trait) => {
      return { skill_passive_id: trait.id, hero: 0, desc: `hunt_trait${trait.id}`, type: isGoodTrait(trait) ? 1 : 2 };
    }),
  },

  texts: {
    ...Object.fromEntries(TRAITS.map(({ id, text }) => [`hunt_trait${id}`, text])),
    '9_hunt_97': ['猎币不足', 'Not enough hunt coins'],
    '9_hunt_98': ['刷新次数已用完', 'No renewals are left'],
  },
});
