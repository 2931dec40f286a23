/*
 * Lays out the breakthrough dialog with the level cap, the growth, up to three costs and the
 * button that confirms. `Levels` and `Growth` come from the level-up result, so a change to them
 * there shows here too.
 */
import { color, Dialog, font, NeedNum, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { card_step_up } from '@/units/results/card_step_up';
import { Growth, Levels } from './card_level_up';

export default (
  <Dialog title="hero_breakthrough" width={640} height={520} is={card_step_up}>
    <Text lan="hero_levelCap" size={font.small} tint={color.soft} y={168} />
    <Levels y={130} />
    <Growth y={94} width={540} />
    <node name="_costs" height={40} y={-130}>
      <Layout type="horizontal" spacingX={40} />
      {[0, 1, 2].map((i) => (
        <NeedNum name={`cost${i}`} />
      ))}
    </node>
    <TextButton name="_btnStep" lan="varkon_breakThrough" kind="main" width={220} y={-200} />
  </Dialog>
);
