/*
 * Builds the skill dialog: icon, name and description on top, and below them either the level-up
 * controls in `_raise` or the `_max` text. The close button and mask are given explicit node names
 * through `close` and `mask`.
 */
import { AmountStrip, CheckBox, color, Dialog, Frame, font, Image, Row, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { guildReformLabSkillLvPrefab } from '@/guild/reform_lab/guildReformLabSkillLvPrefab';

/**
 * `_max` at y -60 lies inside the area of `_raise`, which spans -245 to 25, so showing both would
 * overlap them. `_btnResetLev` stands outside `_raise` and does not vanish with it. It still lines
 * up with `_btnUpLv`, whose own y of -100 inside a group at -110 also gives -210; moving the group
 * breaks that line.
 */
export default (
  <Dialog
    title="reform_skill"
    width={680}
    height={540}
    close="_btn_close"
    mask="_img_mask"
    stays
    is={guildReformLabSkillLvPrefab}
  >
    <Frame look="row" width={130} height={130} x={-226} y={120}>
      <node name="_icon" width={108} height={108}>
        <Sprite />
      </node>
    </Frame>
    <Text name="_name" lan="" size={font.head} bold align="left" x={-140} y={164} width={280} />
    <Text
      name="_desc"
      size={font.small}
      tint={color.soft}
      align="left"
      verticalAlign="top"
      overflow="clamp"
      x={-140}
      y={104}
      width={430}
      height={80}
    />
    <node name="_raise" width={620} height={270} y={-110}>
      <Row gap={24} y={110}>
        <Text name="_level" lan="" size={font.head} bold width={110} />
        <Image path="kit/iconNext" tint={color.good} width={30} height={30} />
        <Text name="_next" lan="" size={font.head} bold tint={color.good} width={110} />
      </Row>
      <Text name="_condition1" lan="" size={font.small} y={72} width={580} />
      <Text name="_condition2" lan="" size={font.small} y={46} width={580} />
      <AmountStrip name="_cost" width={540} y={8} />
      <CheckBox name="_btnToggle" lan="reform_autoBuy" x={-200} y={-40} />
      <AmountStrip name="_missing" width={200} x={140} y={-40} />
      <TextButton name="_btnUpLv" lan="guild_levelUp" kind="main" width={220} x={110} y={-100} />
    </node>
    <Text name="_max" lan="4_guild114" size={font.head} bold tint={color.gold} y={-60} />
    <TextButton name="_btnResetLev" lan="reform_reset" width={160} x={-130} y={-210} />
  </Dialog>
);
