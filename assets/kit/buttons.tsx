import { Button, type NodeProps, type Piece, part, picture, ref, Sprite, Toggle, Widget } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { Frame, Image } from './frames';
import { Text } from './text';
import { color, font } from './theme';

/** `main` is the one that the player is expected to press. */
export type ButtonKind = 'main' | 'plain' | 'danger';
const LOOKS = { main: 'button', plain: 'buttonPlain', danger: 'buttonDanger' };

/** How far a button is hit beyond its picture; small ones are a finger wide at least. */
interface Reaching {
  reach?: NodeProps;
}

const FINGER = 44;

const Reach = ({ width, height, reach }: Reaching & { width: number; height: number }): Piece => {
  if (!reach && Math.min(width, height) >= FINGER) return null;
  const size = { width: Math.max(width, FINGER), height: Math.max(height, FINGER) };
  return <node {...(reach ?? size)}>{part(Button)}</node>;
};

interface ButtonProps extends NodeProps {
  kind?: ButtonKind;
  text?: string;
  lan?: string;
  size?: number;
  /** The name of the node with the words, for buttons that change them. */
  label?: string;
}

const pressable: Piece = [part(Button), part(ButtonScaler)];

/** A button with words. */
export const TextButton = ({
  reach,
  kind = 'plain',
  text,
  lan,
  size = font.body,
  label = 'label',
  children,
  ...props
}: ButtonProps & Reaching): Piece => {
  const { width = 180, height = 56 } = props;
  return (
    <Frame look={LOOKS[kind]} border={16} {...props} width={width} height={height}>
      {pressable}
      <Text
        name={label}
        text={text}
        lan={lan}
        size={size}
        bold
        tint={kind === 'plain' ? color.text : color.dark}
        width={width - Math.min(28, width / 8)}
        height={height - 6}
      />
      <Reach width={width} height={height} reach={reach} />
      {children}
    </Frame>
  );
};

interface IconButtonProps extends NodeProps, Reaching {
  /** A picture of this kit, or a path. */
  icon: string;
  widget?: { left?: number; right?: number; top?: number; bottom?: number };
}

export const IconButton = ({ icon, widget, reach, children, ...props }: IconButtonProps): Piece => {
  const { width = 56, height = 56 } = props;
  const path = icon.includes('/') ? icon : `kit/${icon}`;
  return (
    <Frame look="buttonPlain" border={16} {...props} width={width} height={height}>
      {pressable}
      {widget && <Widget {...widget} />}
      <Image name="icon" path={path} width={width * 0.55} height={height * 0.55} />
      <Reach width={width} height={height} reach={reach} />
      {children}
    </Frame>
  );
};

interface EntryButtonProps extends NodeProps {
  icon: string;
  lan: string;
  /** Of the picture's frame. */
  size?: number;
}

/** A button with its name below, which can be tapped as well; for screens with a map behind it. */
export const EntryButton = ({ icon, lan, size = 64, children, ...props }: EntryButtonProps): Piece => {
  const { width = 84, height = 92 } = props;
  return (
    <node {...props} width={width} height={height}>
      {pressable}
      <Frame look="buttonPlain" border={16} width={size} height={size} y={(height - size) / 2 - 2}>
        <Image path={icon} width={size * 0.55} height={size * 0.55} />
      </Frame>
      <Text lan={lan} size={font.tiny} outline={color.deep} y={12 - height / 2} width={width + 16} />
      {children}
    </node>
  );
};

/** Leads back to the city from the title bar of a screen; `FullScreen` answers it. */
export const HomeButton = (): Piece => (
  <IconButton name="_btnHome" icon="iconHome" width={48} height={48} widget={{ right: 20, top: 12 }} />
);

/** The same with `_btnHelp` beside it, for screens that explain themselves. */
export const HelpAndHome = (): Piece => (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 80, top: 12 }} />
    <HomeButton />
  </>
);

/** One of several pages; put them below a node with a `ToggleGroup`. */
export const Tab = ({
  text,
  lan,
  size = font.body,
  side = false,
  label = 'label',
  ...props
}: ButtonProps & { side?: boolean }): Piece => {
  const { width = 150, height = 54 } = props;
  return (
    <node {...props} width={width} height={height}>
      <Toggle checkMark={ref(`${props.name}_on`)} />
      <node name={`${props.name}_on`} width={width} height={height}>
        <Sprite
          spriteFrame={picture(side ? 'kit/tabSide' : 'kit/tab')}
          type="sliced"
          border={side ? [6, 0, 0, 0] : [0, 0, 0, 4]}
        />
      </node>
      <Text name={label} text={text} lan={lan} size={size} width={width - 20} height={height - 6} />
      {props.children}
    </node>
  );
};

/** A box to tick, with its words at the right, which can be tapped as well. */
export const CheckBox = ({
  text,
  lan,
  size = font.small,
  checked = false,
  ...props
}: ButtonProps & { checked?: boolean }): Piece => (
  <node width={56} height={44} {...props}>
    <Image path="kit/box" width={36} height={36} />
    <Toggle checkMark={ref(`${props.name}_on`)} isChecked={checked} />
    <Image name={`${props.name}_on`} path="kit/iconCheck" width={26} height={26} />
    {(text ?? lan) !== undefined && (
      <Text name="label" text={text} lan={lan} size={size} align="left" x={28} lineHeight={44}>
        <Button />
      </Text>
    )}
    {props.children}
  </node>
);
