/*
 * Builds a dialog in which an amount is chosen with four buttons or a slider and then confirmed or
 * cancelled. The bar and the slider lie on the same spot, one to show the amount and one to take
 * the drag. The dialog isn't closable unless the caller's props say otherwise, since they are
 * spread last.
 */
import { type NodeProps, type Piece, ref, Slider } from '@/engine';
import { IconButton, TextButton } from './buttons';
import { Dialog, Image } from './frames';
import { ItemIcon } from './items';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

/**
 * The bar and the slider share this width so that the knob's way matches the bar. The slider's
 * node is 40 high instead of 14, which leaves more room to touch it.
 */
const TRACK = { width: 320, height: 14 };
/**
 * At x 204 such a button starts at 182, which is 22 beyond the end of the track at 160.
 */
const step = { width: 44, height: 44, y: -66 };
/**
 * The width has to follow the spread to replace the 44 of `step`. At x 266 the button starts at
 * 234, 8 beyond the plus button, which ends at 226.
 */
const end = { ...step, size: font.small, width: 64 };

/** Asks for an amount of an item, by steps or with a slider; the look of an `AmountDialog`. */
export const AmountPicker = ({ title, children, ...props }: NodeProps & { title: string }): Piece => (
  <Dialog title={title} width={640} height={440} closable={false} {...props}>
    <ItemIcon size={96} y={92} />
    <Text name="_name" lan="" bold y={22} width={400} />
    <Text name="_num" size={font.head} bold tint={color.gold} y={-18} />
    <Bar name="_progressBar" {...TRACK} y={-66} />
    <node name="_slider" width={TRACK.width} height={40} y={-66}>
      <Slider handle={ref('knob')} />
      <Image name="knob" path="kit/knob" width={32} height={32} />
    </node>
    <TextButton name="_btnMin" lan="countPicker_min" {...end} x={-266} />
    <IconButton name="_btnMinus" icon="iconMinus" {...step} x={-204} />
    <IconButton name="_btnPlus" icon="iconPlus" {...step} x={204} />
    <TextButton name="_btnMax" lan="countPicker_max" {...end} x={266} />
    <TextButton name="_cancel" lan="3_common1" width={200} x={-120} y={-156} />
    <TextButton name="_buy" lan="3_common2" kind="main" width={200} x={120} y={-156} />
    {children}
  </Dialog>
);
