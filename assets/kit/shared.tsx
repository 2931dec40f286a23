/*
 * Builds four small pieces for screens to place: a head, a cost, a price and a tab. Each one lays
 * out named child nodes and attaches its component through `is`; it holds no data itself, which
 * comes later through that component's `setData`. The caller's props are spread before the size
 * and `is`, so position and scale pass through while a width given to a head, cost or price is
 * overruled. Only the tab takes its size from the caller.
 */
import { costItem } from '@/bag/costItem';
import { i18nSprite } from '@/core/i18nSprite';
import { type NodeProps, type Piece, part, picture, ref, Sprite, Toggle } from '@/engine';
import { reinforceItemIconPrefab } from '@/fleet/reinforce/reinforceItemIconPrefab';
import { headPrefab } from '@/player/headPrefab';
import { comTab } from '@/ui/widgets/comTab';
import { Frame } from './frames';
import { ItemIcon } from './items';
import { Text } from './text';
import { color, font, readable } from './theme';

/**
 * Also the limit for the width of the level's plate. The other sizes and offsets in `Head` are
 * plain numbers that go with 100 and do not follow a change here.
 */
const HEAD = 100;

/** A player's head; fill it with `$headPrefab.setData`. It is 100 wide: others give a scale. */
export const Head = ({ name = '_headPrefab', ...props }: NodeProps): Piece => {
  // The level stays readable on heads that are shown small.
  const scale = props.scaleX ?? 1;
  // At scale 1 this gives 15; at 0.8 it gives 18.75, rounded up to 19; at 0.5 the growth stops at
  // 22.5, but `readable` lifts it to 14 / 0.5 = 28. Only the head's own `scaleX` counts, not the
  // scale of a parent.
  const level = readable(font.tiny * Math.min(1.5, Math.max(1, 1 / scale)), scale);
  // Size 15 makes a plate of 61.5 by 21.75; size 28 would need a width of 114.8 and is held at
  // 100.
  const size = { width: Math.min(HEAD, level * 4.1), height: level * 1.45 };
  // The plate sits at y -40 until it is higher than 32; from then on its lower edge stays at -56
  // and it grows upwards.
  return (
    <node name={name} {...props} width={HEAD} height={HEAD} is={headPrefab}>
      <node name="_headIcon" width={84} height={84}>
        <Sprite />
      </node>
      <node name="_head_kuang" width={HEAD} height={HEAD}>
        <Sprite />
      </node>
      <node name="_sexIcon" active={false}>
        <Sprite />
      </node>
      <Frame
        name="_img_head_bg"
        look="plateDark"
        border={8}
        tint={{ ...color.white, a: 220 }}
        {...size}
        y={Math.max(-40, size.height / 2 - 56)}
        active={false}
      >
        <Text name="_level" size={level} width={size.width - 4} height={size.height - 2} bold />
      </Frame>
      <node name="_img_honor" width={120} height={30} y={48} active={false}>
        <Sprite />
        {part(i18nSprite)}
      </node>
    </node>
  );
};

/** What something costs; fill it with `$costItem.setData`. */
export const Cost = ({ name = '_costItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={190} height={48} is={costItem}>
    <Frame look="row" width={138} height={30} x={26} />
    <ItemIcon size={48} x={-70} />
    <Text name="_labOwn" size={font.small} bold align="right" x={28} width={72} />
    <Text name="_labCost" size={font.small} bold align="left" x={28} width={62} />
  </node>
);

/** A price with its item's icon; fill it with `$reinforceItemIconPrefab.setData`. */
export const Price = ({ name = '_reinforceItemIconPrefab', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={170} height={48} is={reinforceItemIconPrefab}>
    <Frame look="row" width={124} height={30} x={22} />
    <ItemIcon size={48} x={-60} />
    <Text name="_itemNum" size={font.small} bold x={24} width={108} />
  </node>
);

/** A tab that gets its caption from `$comTab.setData`. Put several below a node with a `ToggleGroup`. */
export const ComTab = ({ name = 'comTab', ...props }: NodeProps): Piece => {
  // Both states fill this size, and their labels leave 10 free at each side: 130 by 48 by default.
  const { width = 150, height = 54 } = props;
  // The toggle refers to its two marks by these names, so the nodes below must carry the same
  // ones; the default gives `oncomTab` and `offcomTab`.
  const states = { on: `on${name}`, off: `off${name}` };
  return (
    <node name={name} {...props} width={width} height={height} is={comTab}>
      <Toggle checkMark={ref(states.on)} uncheckMark={ref(states.off)} />
      <node name={states.off} width={width} height={height}>
        <Text name="_lab1" tint={color.soft} width={width - 20} height={height - 6} />
      </node>
      <node name={states.on} width={width} height={height}>
        <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
        <Text name="_lab2" bold width={width - 20} height={height - 6} />
      </node>
      {props.children}
    </node>
  );
};
