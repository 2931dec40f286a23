import { BlockInput, type NodeProps, type Piece, Widget } from '@/engine';
import { IconButton } from './buttons';
import { Background, Fill, TitleShade } from './frames';
import { Text } from './text';
import { font } from './theme';

interface SlidingScreenProps extends NodeProps {
  title: string;
  background: string;
  /** What stands at the right of the title. */
  bar?: Piece;
  /** The name of the button that leads back. */
  back?: string;
}

const BAR = { width: 640, height: 72, anchorY: 1 };

/** A screen whose parts slide in; `SlidingScreen` is the base of its components and says which parts. */
export const SlidingScreen = ({
  title,
  background,
  bar,
  back = '_btnBack',
  children,
  ...props
}: SlidingScreenProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <BlockInput />
    <Background path={background} />
    <TitleShade />
    {children}
    <node name="_topLeft" {...BAR} anchorX={0}>
      <Widget left={0} top={0} />
      <IconButton name={back} icon="iconBack" widget={{ left: 20, top: 8 }} />
      <Text lan={title} size={font.title} bold align="left" widget={{ left: 92, top: 14 }} />
    </node>
    <node name="_topRight" {...BAR} anchorX={1}>
      <Widget right={0} top={0} />
      {bar}
    </node>
  </node>
);
