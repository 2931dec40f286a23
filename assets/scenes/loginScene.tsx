/*
 * Offers two ways on from the login scene, the game or the test scene; loginScene finds both
 * buttons by name.
 */
import { TextButton } from '@kit';
import { loginScene } from '@/app/login/loginScene';
import { Canvas } from '@/engine';

export default (
  <node>
    <node name="Canvas" is={loginScene}>
      <Canvas />
      <TextButton name="_btnStartGame" text="Start game" kind="main" width={240} y={40} />
      <TextButton name="_btnToTestScene" text="Test scene" width={240} y={-40} />
    </node>
  </node>
);
