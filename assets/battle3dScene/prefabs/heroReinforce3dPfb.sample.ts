/*
 * Previews a reinforcement from a plain info object, then loops skill0.
 */
import { sample } from '../../../tools/preview/sample';

export default sample(({ $heroReinforce3dPfb: view }) => {
  view.initHeroInfo({ id: 41, teamId: 1, heroId: 7101 });
  view.playAnimation('skill0', true);
});
