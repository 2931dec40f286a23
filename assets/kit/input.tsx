import { EditBox, Label, type NodeProps, type Piece, ref } from '@/engine';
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
