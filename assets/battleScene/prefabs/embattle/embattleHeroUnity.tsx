/*
 * Stacks three forms of a unit's cell in one place, with a cell-sized `_btn` last, above whichever
 * form is showing.
 */
import { Fill, HERO_CELL, HeroCard, HeroHead, HeroState } from '@kit';
import { embattleHeroUnity } from '@/formation/embattle/embattleHeroUnity';

export default (
  <node name="embattleHeroUnity" {...HERO_CELL} is={embattleHeroUnity}>
    <HeroCard name="_embattleHero_0" />
    <HeroHead name="_embattleHero_1" />
    <HeroState name="_embattleHero" />
    <node name="_btn" {...HERO_CELL}>
      <Fill />
    </node>
  </node>
);
