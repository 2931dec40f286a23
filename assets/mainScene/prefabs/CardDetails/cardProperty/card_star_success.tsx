/*
 * Lays out the result of a star gain: the unit at the left, its old and new stars beside it and
 * the shared `Growth` lines below them. `StarSuccess` takes title and component from its caller,
 * so another result can use the same layout.
 */
import { color, HeroIcon, Image, Result, Stars } from '@kit';
import type { Parts, Piece } from '@/engine';
import { card_star_success } from '@/units/results/card_star_success';
import { Growth } from './card_level_up';

/** A unit with more stars than before, and what it has gained. */
export const StarSuccess = ({ title, is }: { title: string; is: Parts }): Piece => (
  <Result title={title} height={320} is={is}>
    <HeroIcon x={-250} scaleX={1.3} scaleY={1.3} />
    <node x={130} y={104}>
      <Stars name="_starsPrefab_before" size={28} x={-130} />
      <Image path="kit/iconNext" tint={color.good} width={30} height={30} />
      <Stars name="_starsPrefab_after" size={28} x={130} />
    </node>
    <node x={130}>
      <Growth y={66} width={480} />
    </node>
  </Result>
);

export default <StarSuccess title="hero_starUp" is={card_star_success} />;
