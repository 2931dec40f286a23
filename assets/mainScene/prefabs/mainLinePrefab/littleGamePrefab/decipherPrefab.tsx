/*
 * Builds the decipher game and also `LittleGame`, the screen that sneakInPrefab.tsx shares.
 * `LittleGame` puts a background and a dark layer behind the game's own nodes and the tools bar in
 * front of them. The rows, password cells and balls are not in the tree; their nodes go to
 * `decipherPrefab` as parts, and `_layer` and `_password` start empty.
 */
import { Background, color, Fill, Frame, font, IconButton, Image, Text } from '@kit';
import { BlockInput, nodesOf, type Parts, type Piece, part, picture, Sprite, Widget } from '@/engine';
import { decipherPrefab } from '@/mainline/events/decipherPrefab';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import ball from './dpLineBallPrefab';
import line from './dpLinePrefab';
import passwordCell from './dpLinePWPrefab';

/**
 * The box is anchored at its lower edge at y -200, so it reaches up to 180 and a change of height
 * moves only the top. The widget on `rows` keeps them below the password and stretched to the
 * other three edges.
 */
const BOX = { width: 550, height: 380 };
/** The password stands above the rows. */
const HEAD = 40;
const BAR = { width: 620, height: 16 };
/**
 * Each of these prefabs has a single root, which is what `[0]` takes. The keys are the names under
 * which `part` hands the nodes to `decipherPrefab`.
 */
const parts = { line: nodesOf(line)[0], passwordCell: nodesOf(passwordCell)[0], ball: nodesOf(ball)[0] };

/**
 * Each game brings its own component for the root in `is`. Neither of the two games passes `title`
 * or `desc`, so those texts are left for the component to set.
 */
interface LittleGameProps {
  is: Parts;
  title?: string;
  desc?: string;
  children?: Piece;
}

/** The frame of a game on the way: its name, what to do, and the way out. */
export const LittleGame = ({ is, title = '', desc = '', children }: LittleGameProps): Piece => (
  <node width={1280} height={720} is={is}>
    <Fill />
    <BlockInput />
    <Background path="public/img/bg/hangar" />
    <Image path="kit/white" tint={{ ...color.deep, a: 150 }} width={1280} height={720}>
      <Fill />
    </Image>
    {children}
    <node name="tools" width={1280} height={100} anchorY={1}>
      <Widget left={0} right={0} top={0} />
      {part(ClearOfNotch)}
      <Text name="_title" lan={title} size={font.title} bold align="left" widget={{ left: 96, top: 16 }} />
      <Text name="_desc" lan={desc} size={font.small} tint={color.soft} align="left" widget={{ left: 28, top: 76 }} />
      <IconButton name="_btnClose" icon="iconBack" widget={{ left: 24, top: 12 }} />
      <IconButton name="_help" icon="iconHelp" widget={{ right: 24, top: 12 }} />
    </node>
  </node>
);

/**
 * The bar is anchored at its left edge, so x inside it runs from 0 to 620 and `_progressHead`
 * belongs at 310 when the fill is one half. The fill starts whole at 1 while the head starts at 0,
 * so both need setting together.
 */
export default (
  <LittleGame is={part(decipherPrefab, parts)}>
    <Frame name="_dpBox" look="window" {...BOX} anchorY={0} y={-200}>
      <node name="rows" {...BOX}>
        <Widget left={0} right={0} top={HEAD} bottom={0} />
        <node name="_center" width={0} height={0} />
        <node name="_layer" width={BOX.width} height={BOX.height - HEAD} />
      </node>
      <Frame name="_passwordBg" look="field" width={280} height={54}>
        <node name="_password" width={260} height={44} />
      </Frame>
    </Frame>
    <node y={-322}>
      <Image path="kit/white" tint={color.deep} {...BAR} />
      <node name="_progressBar" {...BAR} anchorX={0} x={-BAR.width / 2}>
        <Sprite spriteFrame={picture('kit/white')} color={color.accent} type="filled" fillRange={1} />
        <Image name="_progressHead" path="kit/knob" width={26} height={26} />
      </node>
      <Text name="_persent" size={font.small} bold y={-22} />
    </node>
  </LittleGame>
);
