/*
 * Shows what a relic gives: attribute lines in a layer above, special effects in a list below. The
 * list has its cell in place, but the attribute line is handed to `relicGains` as a node to work
 * with and isn't part of the layout itself. Measured from the upper edge, the layer takes 0 to
 * -130 and the frame -140 to -260.
 */
import { type NodeProps, nodesOf, type Piece, part } from '@/engine';
import { relicGains } from '@/fleet/relic/relicGains';
import { remainsAttribute1Prefab } from '@/fleet/relic/remainsAttribute1Prefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';
import { Frame, Image } from './frames';
import { List } from './list';
import { Rich, Text } from './text';
import { color, font } from './theme';

/**
 * Two lines side by side fill the default width of 440.
 */
const LINE = { width: 220, height: 32 };

/**
 * Must keep a single root, because `RelicGains` takes the first node of `nodesOf`. With `anchorX`
 * 0 the texts count from the line's left edge.
 */
const Attribute = (
  <node name="remainsAttribute1Prefab" {...LINE} anchorX={0} is={remainsAttribute1Prefab}>
    <Text
      name="_carrier_proName"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={8}
      width={122}
      height={38}
    />
    <Text name="_carrier_proValue" size={font.small} bold align="left" x={134} width={60} />
    <Text name="_awakeLabel" lan="" size={font.small} tint={color.gold} align="left" x={196} width={130} />
  </node>
);

/** What a relic gives; fill it with `$relicGains.setData`. It counts from its upper edge. */
export const RelicGains = ({ name = '_gains', width = 440, ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={width} height={300}>
    {part(relicGains, { line: nodesOf(Attribute)[0] })}
    <node name="_layer" width={width} height={130} anchorY={1} />
    <Frame name="_bgSpecial" look="row" width={width} height={120} y={-200}>
      <List
        name="_scrollViewSpecial"
        width={width - 16}
        height={108}
        space={54}
        cell={
          <node name="special" width={width - 16} height={50} is={ScrollViewEItem}>
            <Image name="_imgDian" path="kit/dot" tint={color.gold} width={12} height={12} x={16 - width / 2} />
            <Rich name="_lab" size={font.small} align="left" width={width - 50} x={30 - width / 2} />
          </node>
        }
      />
    </Frame>
  </node>
);
