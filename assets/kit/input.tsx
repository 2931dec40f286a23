import { EditBox, Label, type NodeProps, type Piece, ref } from '@/engine';
import { countPicker } from '@/ui/widgets/countPicker';
import { IconButton, TextButton } from './buttons';
import { Frame } from './frames';
import { Text } from './text';
import { color, font } from './theme';

interface InputProps extends NodeProps {
  /** The text key of what stands in the empty box. */
  hint?: string;
  /** The most characters that can be typed. */
  maxLength?: number;
  size?: number;
  /** As many lines as fit. */
  multiline?: boolean;
}

/**
 * A line for the player to type: read `$EditBox.string`.
 *
 *     <Input name="_editName" hint="1_createName_1" maxLength={12} width={320} />
 */
export const Input = ({ hint, maxLength = 0, size = font.body, multiline, children, ...props }: InputProps): Piece => {
  const { name = 'input', width = 300, height = 52 } = props;
  const text = {
    width: width - 32,
    align: 'left',
    x: 16 - width / 2,
    size,
    ...(multiline && { height: height - 16, verticalAlign: 'top' as const }),
  } as const;
  return (
    <Frame look="field" {...props} width={width} height={height}>
      <EditBox
        textLabel={ref(`text${name}`, Label)}
        placeholderLabel={ref(`hint${name}`, Label)}
        maxLength={maxLength}
        multiline={multiline}
      />
      <Text name={`text${name}`} {...text} />
      <Text name={`hint${name}`} {...text} lan={hint} tint={color.soft} />
      {children}
    </Frame>
  );
};

const step = { width: 48, height: 48 };
const end = { width: 76, height: 48, size: font.small };

/** How many: buttons for one less and one more, for the least and the most, and a box to type in. */
export const CountPicker = ({ name = '_countPicker', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={470} height={48} is={countPicker}>
    <TextButton name="_btnMin" lan="countPicker_min" {...end} x={-197} />
    <IconButton name="_btnMinus" icon="iconMinus" {...step} x={-128} />
    <Frame name="_editCount" look="field" width={188} height={48}>
      <EditBox textLabel={ref('_labCountNow', Label)} maxLength={6} />
      <Text name="_labCountNow" bold align="right" width={84} x={-2} />
      <Text name="_labMax" tint={color.soft} align="left" width={84} x={2} />
    </Frame>
    <IconButton name="_btnPlus" icon="iconPlus" {...step} x={128} />
    <TextButton name="_btnMax" lan="countPicker_max" {...end} x={197} />
  </node>
);
