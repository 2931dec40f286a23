/*
 * Gathers the entries to the developers' test pages, with a few samples of text, sprite,
 * translated sprite and flipped sprite above them. The testScene component finds the buttons by
 * name, and the layers after them hold what is opened on top.
 */
import { color, Image, Layer, Text, TextButton } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { testScene } from '@/devtools/testScene/testScene';
import { BlockInput, Canvas, part, picture, Sprite } from '@/engine';
import { SpriteFlip } from '@/ui/effects/SpriteFlip';

/**
 * Node name and caption of each button. The order here sets the place in the grid, so a new entry
 * in the middle moves those after it.
 */
const BUTTONS = [
  ['_btnTest', '切换语言'],
  ['_btnTestList', '列表'],
  ['_btnTestDiffList', '多类型列表'],
  ['_btnChatTestList', '聊天列表'],
  ['_btnTestSpine', '瞄准'],
  ['_btnTestHeroSkillX', '骨骼动画'],
  ['_btnTestRedminder', '红点'],
  ['_btnHeroScale', '机体缩放'],
  ['_btnFsmDemo', '状态机'],
  ['_btnToMainScene', '主场景'],
  ['_btnToBattle3dScene', '战斗镜头'],
  ['_btnToBattle3dCanvas', '战场'],
  ['_btnFlatBattle', '平面战斗'],
  ['_btnAdventureMap', '格子冒险'],
  ['_btnOpenDebug', '打开性能统计'],
  ['_btnCloseDebug', '关闭性能统计'],
] as const;

/**
 * Buttons stand four to a row, 220 apart across and 80 down. Entry 6, _btnTestRedminder, gets x =
 * -330 + 2 * 220 = 110 and y = 40 - 80 = -40.
 */
export default (
  <node>
    <node name="Canvas" is={testScene}>
      <Canvas />
      <Text name="_labTest" x={-300} y={270} />
      <Text name="_labTest_i18nLab" x={0} y={270} />
      <Image name="_sprTest" path="kit/slot" tint={color.accent} width={60} height={60} x={300} y={270} />
      <node name="_sprTest_i18nSpr" width={160} height={80} x={-300} y={170}>
        <Sprite />
        {part(i18nSprite)}
      </node>
      <node name="_testSprFlip" width={100} height={100} x={300} y={170}>
        <Sprite />
        {part(SpriteFlip, { texture: picture('kit/iconPerson') })}
      </node>
      {BUTTONS.map(([name, text], i) => (
        <TextButton name={name} text={text} width={200} x={-330 + (i % 4) * 220} y={40 - Math.floor(i / 4) * 80} />
      ))}
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeWait" active={false}>
        <BlockInput />
      </Layer>
    </node>
  </node>
);
