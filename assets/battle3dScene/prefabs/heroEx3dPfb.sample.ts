/*
 * Previews hero 1: its info goes in first, then skill3 loops.
 */
import { unitOf } from '@/testing/report';
import { sample } from '../../../tools/preview/sample';

export default sample(({ $heroEx3dPfb: view }) => {
  view.initHeroInfo(unitOf(1, 1, 0, { heroId: 1 }));
  view.playAnimation('skill3', true);
});
