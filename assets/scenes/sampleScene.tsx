/*
 * Puts the engine's 2D components side by side so that they can be checked by eye: sliced sprites,
 * wrapped and rich text, shadow and outline, layout, mask, progress bar and a docked widget. It
 * needs no game data. Beside the window, a long list is filled by sampleRows, which is declared
 * here and attached to the list node itself.
 */
import { Frame, List, Text } from '@kit';
import {
  Canvas,
  Component,
  component,
  hex,
  Label,
  LabelOutline,
  LabelShadow,
  Layout,
  Mask,
  ProgressBar,
  picture,
  RichText,
  ref,
  Sprite,
  Widget,
} from '@/engine';

const accent = hex('#4fd1ff');
/**
 * A picture from the kit, 32 wide, centred on a slot 56 wide. Without gray, grayscale is undefined
 * and the sprite keeps its default look.
 */
const Icon = ({ name, gray }: { name: string; gray?: true }) => (
  <node width={56} height={56}>
    <Sprite spriteFrame={picture('kit/slot')} />
    <node width={32} height={32}>
      <Sprite spriteFrame={picture(`kit/${name}`)} grayscale={gray} />
    </node>
  </node>
);

/**
 * Must sit on the same node as the list's scroll view, because start reaches that view through
 * this.node.
 */
@component('sampleRows')
class sampleRows extends Component {
  start(): void {
    // The data is a plain array of strings, one for each row, numbered from 1: index 0 reads "Ship
    // 1" and index 999 "Ship 1000".
    this.node.$ScrollViewE.setDefaultItemDatas(
      Array.from({ length: 1000 }, (_, i) => `舰船 · Ship ${i + 1}`),
      {
        // Receives a row's nodes and its string. The key _name has to match the Text in the list's
        // cell below.
        cbUpdateUI: ({ $ui }, name) => {
          $ui._name.$Label.string = name;
        },
      },
    );
  }
}

/** Shows what the 2D components do; open it with `?scene=sampleScene`. */
export default (
  <node>
    <node name="Canvas">
      <Canvas />
      <node name="window" width={640} height={400}>
        <Sprite spriteFrame={picture('kit/window')} type="sliced" border={40} />
        <node y={150}>
          <Label string="舰队概览 · Fleet overview" fontSize={28} bold color={accent} />
          <LabelShadow x={0} y={-2} blur={4} />
        </node>
        <node x={-280} y={110} width={560} anchorX={0} anchorY={1}>
          <Label
            overflow="resizeHeight"
            fontSize={18}
            string="文字会自动换行，数字 1,234 与 English words 也在合适的位置断开。 Long texts wrap between words and characters."
          />
        </node>
        <node x={-280} y={30} anchorX={0}>
          <RichText
            fontSize={20}
            string="<color=#ffd27a>Rich text</color> 支持 <b>粗体</b>、<i>italics</i>、<u>下划线</u> 与 <outline color=#0a5c8a width=2>描边</outline>"
          />
        </node>
        <node x={-280} y={-30} anchorX={0}>
          <Layout spacingX={12} />
          <Icon name="iconStar" />
          <Icon name="iconLock" gray />
          <Icon name="iconHelp" />
          <node width={100} height={40}>
            <Mask />
            <node x={20}>
              <Label string="Cut off 被遮住" fontSize={24} />
              <LabelOutline color={hex('#8a3a0a')} />
            </node>
          </node>
        </node>
        <node name="bar" y={-110} width={560} height={12}>
          <Sprite spriteFrame={picture('kit/bar')} type="sliced" border={5} />
          <ProgressBar barSprite={ref('fill', Sprite)} progress={0.65} />
          <node name="fill" x={-280} height={12} anchorX={0}>
            <Sprite spriteFrame={picture('kit/barFill')} type="sliced" border={5} />
          </node>
        </node>
      </node>
      <List
        name="_ships"
        is={sampleRows}
        x={480}
        width={270}
        height={400}
        space={58}
        cell={
          <Frame look="row" width={270} height={52}>
            <Text name="_name" />
          </Frame>
        }
      />
      <node width={36} height={36}>
        <Widget right={24} top={24} />
        <Sprite spriteFrame={picture('kit/iconClose')} />
      </node>
    </node>
  </node>
);
