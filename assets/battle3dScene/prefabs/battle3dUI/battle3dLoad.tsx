/*
 * Covers the screen while a battle loads and blocks input to what lies beneath. The shade is
 * flipped by its negative scaleY and pinned to the bottom, behind the logo and the bar that
 * battle3dLoad moves on.
 */
import { Background, color, Fill, Image, LoadingBar } from '@kit';
import { battle3dLoad } from '@/battle/battle3dLoad';
import { BlockInput, Widget } from '@/engine';

export default (
  <node width={1280} height={720} is={battle3dLoad}>
    <Fill />
    <BlockInput />
    <Background name="bg" path="public/img/bg/spaceLoad" />
    <Image name="shade" path="kit/shade" tint={{ ...color.deep, a: 240 }} width={1760} height={300} scaleY={-1}>
      <Widget bottom={0} centerX={0} />
    </Image>
    <Image name="logo" path="boot/logo" width={384} height={90} y={-210} />
    <LoadingBar width={720} y={-296} />
  </node>
);
