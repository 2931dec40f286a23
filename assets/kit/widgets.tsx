import { type Color, type NodeProps, type Piece, ProgressBar, picture, ref, Sprite } from '@/engine';
import { Frame, Image } from './frames';
import { Text } from './text';
import { color, font, qualityColors } from './theme';

type BarProps = NodeProps & { tint?: Color; progress?: number };

/** A progress bar; set `$ProgressBar.progress` on its node. */
export const Bar = ({ children, ...props }: BarProps): Piece => (
  <BarFill {...props}>
    <Sprite spriteFrame={picture('kit/bar')} type="sliced" border={4} />
    {children}
  </BarFill>
);

/** A bar without ground, to lie over one that reaches further. */
export const BarFill = ({ tint = color.accent, progress = 0, children, ...props }: BarProps): Piece => {
  const { width = 300, height = 12 } = props;
  const fill = `${props.name ?? 'bar'}_fill`;
  return (
    <node {...props} width={width} height={height}>
      <node name={fill} width={width} height={height} anchorX={0} x={-width * (props.anchorX ?? 0.5)}>
        <Sprite spriteFrame={picture('kit/barFill')} type="sliced" border={4} color={tint} />
      </node>
      <ProgressBar barSprite={ref(fill, Sprite)} progress={progress} />
      {children}
    </node>
  );
};

interface SlotProps extends NodeProps {
  quality?: number;
  icon?: string;
  /** The names of the nodes that the screen fills. */
  names?: { frame?: string; icon?: string; count?: string };
  count?: string;
}

/** The place of an item: back and frame in its quality's colour, its picture, its number. */
export const Slot = ({ quality = 0, icon, count, names = {}, children, ...props }: SlotProps): Piece => {
  const { width = 96, height = 96 } = props;
  const size = { width, height };
  return (
    <node {...props} {...size}>
      <Image path="kit/slotBack" tint={qualityColors[quality]} {...size} />
      <node name={names.icon ?? '_icon'} width={width * 0.84} height={height * 0.84}>
        <Sprite spriteFrame={icon ? picture(icon) : undefined} />
      </node>
      <Image name={names.frame ?? '_frame'} path="kit/slot" tint={qualityColors[quality]} {...size} />
      <Text
        name={names.count ?? '_count'}
        text={count}
        size={font.small}
        outline={color.deep}
        align="right"
        x={width / 2 - 8}
        y={-height / 2 + 15}
      />
      {children}
    </node>
  );
};

/** A thin line between parts of a window. */
export const Line = ({ tint = color.line, ...props }: NodeProps & { tint?: Color }): Piece => (
  <Image path="kit/white" tint={tint} height={1} {...props} />
);

/** A name at the left and its value at the right, for attributes and settings. */
export const ValueRow = ({
  text,
  lan,
  value,
  valueName,
  ...props
}: NodeProps & { text?: string; lan?: string; value?: string; valueName?: string }): Piece => {
  const { width = 320, height = 36 } = props;
  return (
    <Frame look="row" {...props} width={width} height={height}>
      <Text
        text={text}
        lan={lan}
        size={font.small}
        tint={color.soft}
        align="left"
        x={-width / 2 + 14}
        width={width * 0.55}
      />
      <Text name={valueName} text={value} size={font.small} align="right" x={width / 2 - 14} width={width * 0.4} />
      {props.children}
    </Frame>
  );
};

/** A small coloured label on something, such as the state of a server; `label` names the node with the words. */
export const Tag = ({
  lan,
  label,
  tint,
  size = font.tiny,
  ...props
}: NodeProps & { lan?: string; label?: string; tint: Color; size?: number }): Piece => {
  const { width = 64, height = 24 } = props;
  return (
    <Frame look="plate" border={8} tint={tint} {...props} width={width} height={height}>
      <Text name={label} lan={lan} size={size} bold tint={color.dark} width={width - 8} height={height} />
    </Frame>
  );
};
