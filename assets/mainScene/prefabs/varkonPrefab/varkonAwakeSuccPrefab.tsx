import { color, HeroIcon, Image, Result, Stars } from '@kit';
import { varkonAwakeSuccPrefab } from '@/units/awake/varkonAwakeSuccPrefab';
import { Growth } from '../CardDetails/cardProperty/card_level_up';

export default (
  <Result title="varkonAwake_awakened" height={320} is={varkonAwakeSuccPrefab}>
    <HeroIcon x={-250} scaleX={1.3} scaleY={1.3} />
    <node x={130} y={104}>
      <Stars name="_starsPrefab_before" size={28} x={-130} />
      <Image path="kit/iconNext" tint={color.good} width={30} height={30} />
      <Stars name="_starsPrefab_after" size={28} x={130} />
    </node>
    <node x={130}>
      <Growth y={66} width={480} />
    </node>
  </Result>
);
