import { color, Image } from '@kit';
import { Layout, Sprite } from '@/engine';
import { remainsStarsPrefab } from '@/fleet/relic/remainsStarsPrefab';

export default (
  <node width={120} height={36} is={remainsStarsPrefab}>
    <Layout type="horizontal" />
    {['_star_gray', '_star_gray1', '_star_gray2'].map((name) => (
      <Image name={name} path="kit/iconStar" tint={color.line} width={36} height={36}>
        <node name="star" width={36} height={36}>
          <Sprite />
        </node>
      </Image>
    ))}
  </node>
);
