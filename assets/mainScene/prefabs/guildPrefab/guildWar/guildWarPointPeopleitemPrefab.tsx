/*
 * Lays out one participant cell for the point details lists: an optional heading, then a tappable
 * row with head, name, power and queue mark. The height comes from the component's module, so the
 * lists and the cell use the same value.
 */
import { color, Frame, font, Head, QueueMark, Text } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { guildWarPointPeopleitemPrefab, PEOPLE_ROW } from '@/guild/war/guildWarPointPeopleitemPrefab';

export const WIDTH = 280;
const { height } = PEOPLE_ROW;

/**
 * The row is 6 shorter than the cell, which leaves the gap between entries. The player head and
 * `_monster_head_bg` share x -102, so they are alternatives.
 */
export default (
  <node name="guildWarPointPeopleitemPrefab" width={WIDTH} height={height} is={guildWarPointPeopleitemPrefab}>
    <Text name="_title" lan="" size={font.small} bold tint={color.accent} align="left" x={-134} y={39} width={268} />
    <Frame name="_row" look="row" width={WIDTH} height={height - 6}>
      {part(Button)}
      <Head x={-102} scaleX={0.56} scaleY={0.56} />
      <node name="_monster_head_bg" width={58} height={58} x={-102}>
        <Sprite />
      </node>
      <Text name="_userName" size={font.small} bold align="left" x={-64} y={14} width={128} />
      <node name="_img_carrierJx" width={26} height={26} x={-52} y={-14}>
        <Sprite />
      </node>
      <Text name="_power" size={font.small} tint={color.gold} align="left" x={-34} y={-14} width={100} />
      <QueueMark x={98} />
    </Frame>
  </node>
);
