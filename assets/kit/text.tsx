import '@/core/i18nLabel';
import { richClick } from '@/bag/richClick';
import {
  type Color,
  type ComponentData,
  Label,
  LabelOutline,
  type NodeProps,
  type Overflow,
  type Piece,
  part,
  RichText,
  Widget,
} from '@/engine';
import { color, font } from './theme';

export interface TextProps extends Omit<NodeProps, 'children'> {
  /** The text itself; a text key goes to `lan`. */
  text?: string;
  lan?: string;
  size?: number;
  tint?: Color;
  bold?: boolean;
  align?: 'left' | 'center' | 'right';
  verticalAlign?: 'top' | 'center' | 'bottom';
  /** For lines that each lie on a ground of their own. */
  lineHeight?: number;
  /** With a width, texts that are too long get smaller unless told otherwise. */
  overflow?: Overflow;
  outline?: Color;
  /** Distances from the parent's edges. */
  widget?: { left?: number; right?: number; top?: number; bottom?: number };
  children?: Piece;
}

/** Who writes in a dark colour stands on light ground; all others stay readable, whatever colour their component gives them. */
const onDark = ({ r, g, b }: Color): boolean => Math.max(r, g, b) > 127;

const ANCHOR = { left: 0, center: 0.5, right: 1 };

const localized = (lan: string): ComponentData => ({ type: 'i18nLabel', props: { string: lan } });

/**
 * One label. Without a width it is as wide as its text and stands at the side where it is aligned.
 *
 *     <Text name="_lblName" lan="3_login1" size={font.head} align="left" />
 */
export function Text({
  text = '',
  lan,
  size = font.body,
  tint = color.text,
  bold = false,
  align = 'center',
  verticalAlign = 'center',
  lineHeight,
  overflow,
  outline,
  widget,
  children,
  ...props
}: TextProps): Piece {
  const anchorX = props.anchorX ?? ANCHOR[align];
  return (
    <node height={Math.ceil(size * 1.5)} {...props} anchorX={anchorX}>
      <Label
        fontSize={size}
        color={tint}
        onDark={onDark(tint)}
        bold={bold}
        horizontalAlign={align}
        verticalAlign={verticalAlign}
        {...(lineHeight && { lineHeight })}
        overflow={overflow ?? (props.width === undefined ? 'none' : 'shrink')}
        string={text}
      />
      {outline && <LabelOutline color={outline} width={2} />}
      {lan !== undefined && localized(lan)}
      {widget && <Widget {...widget} />}
      {children}
    </node>
  );
}

interface RichProps extends Omit<NodeProps, 'children'> {
  lan?: string;
  size?: number;
  tint?: Color;
  align?: 'left' | 'center' | 'right';
}

/**
 * A text with tags, to be set with `$i18nLabel.init(key, params)`; its lines break at the width, its links are answered.
 *
 *     <Rich name="_labTip" width={480} />
 */
export const Rich = ({
  lan = '',
  size = font.body,
  tint = color.text,
  align = 'center',
  width = 0,
  ...props
}: RichProps): Piece => (
  <node {...props} anchorX={props.anchorX ?? ANCHOR[align]}>
    <RichText
      fontSize={size}
      lineHeight={size * 1.5}
      color={tint}
      onDark={onDark(tint)}
      horizontalAlign={align}
      maxWidth={width}
    />
    {part(richClick)}
    {localized(lan)}
  </node>
);
