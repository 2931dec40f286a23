import { BlockInput, type NodeProps, type Parts, type Piece, Sprite } from '@/engine';
import { HomeButton } from './buttons';
import { Fill, Frame, Image, Layer, Screen } from './frames';
import { Text } from './text';
import { color, font } from './theme';

const PICTURES = 'mainScene/img/gameMiner/';

/** An ore as large as its picture; `is` moves it. */
export const Ore = ({ is, children }: { is: Parts; children?: Piece }): Piece => (
  <node name="ore" is={is}>
    <Sprite sizeMode="picture" />
    {children}
  </node>
);

/** The hook at the end of its line, which is fired from here. */
const Hook = (props: NodeProps): Piece => (
  <node name="_hookRoot" {...props}>
    <node name="_lineHolder" angle={90}>
      <Image name="_line" path="kit/white" tint={color.soft} width={50} height={4} anchorX={0} />
      <Image name="_hook" path={`${PICTURES}hook`} width={56} height={56} x={50} />
    </node>
    <Frame look="ring" width={60} height={60} tint={color.accent} />
  </node>
);

/** A game in which a hook catches drifting ores; the look of a `HookGame`. `score` stands in the title bar. */
export const HookScreen = ({
  title,
  score,
  children,
  ...props
}: NodeProps & { title: string; score: Piece }): Piece => (
  <Screen
    title={title}
    background="public/img/bg/mine"
    bar={
      <>
        {score}
        <Text name="_labTime" size={font.title} bold tint={color.gold} align="right" widget={{ right: 92, top: 14 }} />
        <HomeButton />
      </>
    }
    {...props}
  >
    <node name="_field">
      <BlockInput />
      <Fill />
    </node>
    <Layer name="_oreLayer" />
    <Hook y={-310} />
    <Text name="_labStart" size={120} bold tint={color.gold} outline={color.deep} />
    {children}
  </Screen>
);
