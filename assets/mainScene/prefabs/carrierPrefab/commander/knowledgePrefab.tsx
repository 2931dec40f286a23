/*
 * Puts the knowledge study and the commander wheel on one sliding screen. `_centerLayer` holds
 * total progress, the row of knowledge cards and the cost with its learn button; `Wheel` is
 * mounted beside it as `_leftLayer`. Both are 1280 by 620 at y -36, so they cover the same area
 * and share coordinates. The guild notice starts hidden, and the button to the camps lies outside
 * both layers, at the lower left.
 */
import { AmountStrip, Bar, color, Frame, font, Image, List, PurseBar, SlidingScreen, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { knowledgePrefab } from '@/fleet/commander/knowledge/knowledgePrefab';
import { Wheel } from './commanderPrefab';
import { KNOWLEDGE_CARD, KnowledgeItem } from './knowledgeItemPrefab';

/**
 * The cards step by 132 + 10 = 142, so the list's width of 852 holds exactly six steps; change the
 * card width and this no longer comes out even. The negative `scaleX` on `_girl` mirrors the
 * picture.
 */
export default (
  <SlidingScreen title="command_study" background="public/img/bg/deck" bar={<PurseBar />} is={knowledgePrefab}>
    <node name="_girl" width={360} height={420} x={-450} y={-70} scaleX={-1.269} scaleY={1.269}>
      <Sprite />
    </node>
    <node name="_centerLayer" width={1280} height={620} y={-36}>
      <Text lan="command_total" size={font.small} tint={color.soft} align="left" x={-194} y={262} />
      <Bar name="_knowProgress2" width={560} height={18} x={190} y={262}>
        <Text name="_nowLevel" size={font.small} bold outline={color.deep} align="right" x={-8} width={80} />
        <Text text="/" size={font.small} bold outline={color.deep} />
        <Text name="_nextLevel" size={font.small} bold outline={color.deep} align="left" x={8} width={80} />
      </Bar>
      <TextButton
        name="_btnAttributeDetail"
        lan="command_attributes"
        size={font.small}
        width={130}
        height={42}
        x={550}
        y={262}
      />
      <List
        name="_scrollview"
        width={852}
        height={330}
        x={184}
        y={50}
        space={KNOWLEDGE_CARD.width + 10}
        horizontal
        cell={<KnowledgeItem />}
      />
      <Frame width={852} height={130} x={198} y={-214}>
        <Text name="_maxTip" lan="command_complete" size={font.head} tint={color.soft} />
        <node name="_costBg" width={420} height={60} x={-150}>
          <AmountStrip name="_scrollviewCost" width={400} />
        </node>
        <TextButton name="_btnStudy" lan="command_learn" kind="main" width={220} height={60} x={270}>
          <Image name="_redNode" path="kit/dot" width={24} height={24} x={104} y={26} />
        </TextButton>
      </Frame>
    </node>
    <Wheel name="_leftLayer" />
    <Text
      name="_labGuild"
      lan="command_needsGuild"
      size={font.small}
      tint={color.bad}
      x={-450}
      y={262}
      width={330}
      active={false}
    />
    <TextButton name="_btnCamps" lan="command_camps" width={240} height={56} x={-450} y={-300}>
      <Image name="_redCamps" path="kit/dot" width={24} height={24} x={114} y={24} />
    </TextButton>
  </SlidingScreen>
);
