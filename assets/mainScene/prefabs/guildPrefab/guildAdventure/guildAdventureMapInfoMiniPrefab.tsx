/*
 * A narrow strip of enemy pictures, three soldiers above a larger boss. The soldiers are numbered
 * from 1 and stand at y 98, 40 and -18, which leaves gaps of 6 between them.
 */
import { Frame } from '@kit';
import { Sprite } from '@/engine';
import { guildAdventureMapInfoMiniPrefab } from '@/guild/adventure/guildAdventureMapInfoMiniPrefab';

export default (
  <node name="guildAdventureMapInfoMiniPrefab" width={400} height={280} is={guildAdventureMapInfoMiniPrefab}>
    <Frame name="_img_mapInfoBg" look="row" width={104} height={270} x={136}>
      {[1, 2, 3].map((n) => (
        <node name={`_img_soilder${n}`} width={52} height={52} y={156 - 58 * n}>
          <Sprite />
        </node>
      ))}
      <node name="_img_boss" width={68} height={68} y={-88}>
        <Sprite />
      </node>
    </Frame>
  </node>
);
