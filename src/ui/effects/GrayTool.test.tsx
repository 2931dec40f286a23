import { expect, it } from 'vitest';
import {
  type Color,
  hex,
  instantiate,
  Label,
  LabelOutline,
  LabelShadow,
  type Node,
  type NodeData,
  part,
  rgba,
  Sprite,
} from '@/engine';
import { ColorAssembler2D } from './ColorAssembler2D';
import { type GrayMode, GrayTool } from './GrayTool';

const BLUE = hex('#0000ff');
const ORANGE = rgba(200, 100, 50, 120);

/** Everything that greying may change, of a picture with a text in it. */
const look = (node: Node) => {
  const { $Label, $LabelOutline, $LabelShadow, $ColorAssembler2D } = node.findDescendant('text')!;
  return {
    picture: node.$Sprite.color,
    isGray: node.$Sprite.grayscale,
    text: $Label.color,
    outline: $LabelOutline.color,
    adorned: [$LabelShadow.enabled, $ColorAssembler2D.enabled],
  };
};

const card = (): Node =>
  instantiate(
    (
      <node>
        <Sprite color={ORANGE} />
        <node>
          <node name="text">
            <Label color={ORANGE} />
            <LabelOutline color={BLUE} />
            {part(LabelShadow)}
            {part(ColorAssembler2D)}
          </node>
        </node>
      </node>
    ) as NodeData,
  );

const gray = (level: number, a = 255): Color => rgba(level, level, level, a);

it.each<[GrayMode, ReturnType<typeof look>]>([
  [0, { picture: gray(255, 120), isGray: true, text: gray(117, 120), outline: gray(18), adorned: [false, false] }],
  [
    1,
    {
      picture: gray(139, 120),
      isGray: false,
      text: rgba(109, 54, 27, 120),
      outline: rgba(0, 0, 139),
      adorned: [false, false],
    },
  ],
])('greys a whole subtree in mode %i, however often, and restores it', (mode, expected) => {
  const node = card();
  const before = look(node);
  GrayTool.grayNode(node, true, mode);
  GrayTool.grayNode(node, true, mode);
  expect(look(node)).toEqual(expected);
  GrayTool.grayNode(node, false);
  expect(look(node)).toEqual(before);
});

it('leaves alone what was never grey, but for greyscale pictures', () => {
  const node = card();
  const before = look(node);
  node.$Sprite.grayscale = true;
  node.findDescendant('text')!.$LabelShadow.enabled = false;
  GrayTool.grayNode(node, false);
  expect(look(node)).toEqual({ ...before, adorned: [false, true] });
});
