/*
 * Draws a row of three star slots, each an empty star with a full one over it.
 */
import { EmptyStar } from '@kit';
import { Layout, Sprite } from '@/engine';
import { remainsStarsPrefab } from '@/fleet/relic/remainsStarsPrefab';

/**
 * The layout sets the positions, so the stars carry no x.
 */
export default (
  <node width={120} height={36} is={remainsStarsPrefab}>
    <Layout type="horizontal" />
    {['_star_gray', '_star_gray1', '_star_gray2'].map((name) => (
      <EmptyStar name={name} width={36} height={36}>
        <node name="star" width={36} height={36}>
          <Sprite />
        </node>
      </EmptyStar>
    ))}
  </node>
);
