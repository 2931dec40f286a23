/*
 * Lays out the skill-up result as a row of slots named `skill0` to `skill4`, each with an icon, a
 * passive tag and a level.
 */
import { color, font, Image, Result, Tag, Text } from '@kit';
import { Layout, Sprite } from '@/engine';
import { card_skill_success } from '@/units/results/card_skill_success';

/**
 * The `icon` sprites name no picture and the levels no text, so both have to be filled at run
 * time.
 */
export default (
  <Result title="hero_skillUp" height={240} is={card_skill_success}>
    <node name="_skills" height={150}>
      <Layout type="horizontal" spacingX={40} />
      {[0, 1, 2, 3, 4].map((i) => (
        <node name={`skill${i}`} width={110} height={150}>
          <Image path="kit/slotBack" tint={color.line} width={110} height={110} y={16} />
          <node name="icon" width={96} height={96} y={16}>
            <Sprite />
          </node>
          <Tag name="passive" lan="2_10049" tint={color.accent} width={110} height={22} y={62} />
          <Text name="level" size={font.body} bold tint={color.good} y={-58} width={110} />
        </node>
      ))}
    </node>
  </Result>
);
