import { EditBox, Label, type NodeProps, type Piece, ref, Slider } from '@/engine';
import { countPicker } from '@/ui/widgets/countPicker';
import { IconButton, TextButton } from './buttons';
import { Frame, Image } from './frames';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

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

const STEPS = 320;

/** How much, with a slider or as a number: the controls of a `StepDialog`. */
export const Steps = ({ slides = true, ...props }: NodeProps & { slides?: boolean }): Piece => (
  <node {...props} width={636} height={48}>
    <TextButton name="_btnMin" lan="countPicker_min" {...end} x={-280} />
    <IconButton name="_btnSub" icon="iconMinus" {...step} x={-208} />
    {slides ? (
      <node width={STEPS} height={48}>
        <Bar name="_progressBar" width={STEPS} height={14} />
        <node name="_slider" width={STEPS} height={48}>
          <Slider handle={ref('knobSteps')} />
          <Image name="knobSteps" path="kit/knob" width={34} height={34} />
        </node>
      </node>
    ) : (
      <Frame look="field" width={STEPS} height={48}>
        <Text name="_buyNum" bold />
      </Frame>
    )}
    <IconButton name="_btnAdd" icon="iconPlus" {...step} x={208} />
    <TextButton name="_btnMax" lan="countPicker_max" {...end} x={280} />
  </node>
);
