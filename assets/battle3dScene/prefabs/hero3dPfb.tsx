/*
 * Builds a unit on the field: its skeleton, the points where effects attach before and behind it,
 * and a head bar with HP, shield, race and buffs. hero3dPfb drives it and gets two templates, one
 * for effects and one for status pictures.
 */
import { color, Frame, Image, Text } from '@kit';
import { battleSpineCtrl } from '@/battle/views/battleSpineCtrl';
import { hero3dPfb } from '@/battle/views/hero3dPfb';
import { i18nSprite } from '@/core/i18nSprite';
import { hex, nodesOf, type Piece, ProgressBar, part, picture, ref, Skeleton, Sprite } from '@/engine';
import effect from './battle3dSpine';

/**
 * Shared by the frame and the bars. The fill is anchored at its left end, at -118 / 2 = -59, so it
 * empties towards the left.
 */
const LENGTH = 118;
const THICK = 13;
const ICON = 30;

/**
 * Only a template: it reaches the tree through settings, not by being placed below.
 */
const Status = (
  <node>
    <node name="_imgStatus">
      <Sprite sizeMode="picture" />
      {part(i18nSprite)}
    </node>
  </node>
);

/** One of the bars that lie one over the other. */
const Bar = ({ name, tint }: { name: string; tint: string }): Piece => (
  <node name={name} width={LENGTH} height={THICK}>
    <node name={`${name}_fill`} width={LENGTH} height={THICK} anchorX={0} x={-LENGTH / 2}>
      <Sprite spriteFrame={picture('kit/barFill')} type="sliced" border={4} color={hex(tint)} />
    </node>
    <ProgressBar barSprite={ref(`${name}_fill`, Sprite)} />
  </node>
);

/**
 * Starts inactive, so an unused place shows nothing. The lock sits in the upper left corner and
 * the number in the lower right.
 */
const BuffIcon = ({ x }: { x: number }): Piece => (
  <node name="_imgBuffBg" width={ICON} height={ICON} x={x} active={false}>
    <node name="imgBuff" width={ICON} height={ICON}>
      <Sprite />
    </node>
    <Image name="_imgDisClear" path="kit/iconLock" width={13} height={13} x={-9} y={9} tint={color.gold} />
    <Text name="_labBuffNum" size={15} bold outline={color.deep} align="right" x={14} y={-9} />
  </node>
);

/**
 * The three bars cover each other exactly, with `_progressBarHP2` on top, and the frame leaves a
 * rim of 2. The four buffs stand at -49, -16, 17 and 50, about centred over the bar.
 */
const HeadBar = (
  <space name="_headBar" y={237}>
    <Frame look="bar" border={4} width={LENGTH + 4} height={THICK + 4} />
    <Bar name="_progressBarHPShield" tint="#dff3ff" />
    <Bar name="_progressBarHP1" tint="#57d98a" />
    <Bar name="_progressBarHP2" tint="#ff6a52" />
    <node name="_imgRace" width={34} height={34} x={-LENGTH / 2 - 12}>
      <Sprite />
    </node>
    <space name="_layoutBuff" y={28}>
      {[0, 1, 2, 3].map((i) => (
        <BuffIcon x={i * (ICON + 3) - 49} />
      ))}
    </space>
  </space>
);

const settings = { battle3dSpine: nodesOf(effect)[0], pfbStatus: nodesOf(Status)[0] };

/**
 * The nodes ending in B come before the skeleton and so lie behind it, while `_nodeAtk` and
 * `_nodeHit` come after. The head bar is outside `_nodeSpine`, so that turning or scaling the
 * figure leaves it as it is.
 */
export default (
  <space is={part(hero3dPfb, settings)}>
    <space name="_nodeSpine">
      <space name="_addSpineB" />
      <space name="_nodeAtkB" />
      <space name="_nodeHitB" />
      <space name="_showSpine">
        <space name="_spine">
          <Skeleton />
        </space>
      </space>
    </space>
    <space name="_addSpineT" />
    <space name="_nodeAtk" />
    <space name="_nodeHit" />
    <space name="_nodeMuzzle" x={50} y={170} />
    <space name="_spineRevive" y={95} active={false}>
      <Skeleton path="$bundleBattle/spine/effectSpine/revive" />
      {part(battleSpineCtrl)}
    </space>
    <space name="_rootNotSpine">
      <space name="_nodeHp" />
      <space name="_nodeStatus" />
      {HeadBar}
    </space>
  </space>
);
