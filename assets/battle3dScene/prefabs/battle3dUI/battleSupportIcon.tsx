/*
 * Shows one support unit as a coloured square with its icon, a lock and the rounds left to wait,
 * layered in that order.
 */
import { Image, Rounds } from '@kit';
import { battleSupportIcon } from '@/battle/ui/hud/battleSupportIcon';
import { Sprite } from '@/engine';

/**
 * Equal to the support slots of the HUD.
 */
const SIZE = 52;

export default (
  <node width={SIZE} height={SIZE} is={battleSupportIcon}>
    <node name="_img_color" width={SIZE} height={SIZE}>
      <Sprite />
    </node>
    <node name="_icon" width={SIZE - 8} height={SIZE - 8}>
      <Sprite />
    </node>
    <Image name="_lock" path="kit/iconLock" width={26} height={26} />
    <Rounds name="_labCD" />
  </node>
);
