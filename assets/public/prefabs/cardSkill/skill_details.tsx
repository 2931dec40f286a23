import { color, Dialog, Frame, font, IconButton, Line, Rich, Text } from '@kit';
import { Layout, Mask, nodesOf, part, ref, ScrollView, Sprite, Widget } from '@/engine';
import { skill_details } from '@/units/skills/skill_details';
import skillAffix from './skill_affix';

const WIDTH = 500;
const fill = <Widget left={0} right={0} top={0} bottom={0} />;

export default (
  <Dialog is={part(skill_details, { affixRow: nodesOf(skillAffix)[0] })} width={560} height={540} closable={false}>
    <node name="_body">
      <IconButton name="_btnClose" icon="iconClose" x={242} y={230} />
      <Frame look="slotBack" border={20} width={104} height={104} x={-204} y={196}>
        <node name="_icon" width={92} height={92}>
          <Sprite />
        </node>
      </Frame>
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-138} y={222} width={250} />
      <node anchorX={0} x={-138} y={188}>
        <Layout type="horizontal" spacingX={12} />
        <Text name="_labLv" size={font.body} bold tint={color.gold} align="left" />
        <Text name="_labType" lan="" size={font.small} tint={color.accent} align="left" />
      </node>
      <Text name="_labUnlock" lan="" size={font.small} tint={color.bad} align="left" x={-138} y={158} width={380} />
      <Frame
        name="_imgCd"
        look="plate"
        border={8}
        tint={{ ...color.deep, a: 215 }}
        width={90}
        height={24}
        anchorX={0}
        x={-138}
        y={158}
      >
        <Text name="_labCd" lan="" size={font.tiny} tint={color.soft} align="left" x={8} height={24} />
      </Frame>
      <node name="_scroll" width={WIDTH} height={370} anchorY={1} y={130}>
        <ScrollView vertical content={ref('_content')} view={ref('view')} />
        <node name="view" width={WIDTH} height={370} anchorY={1}>
          {fill}
          <Mask />
          <node name="_content" width={WIDTH} anchorY={1}>
            <Layout type="vertical" spacingY={12} />
            <Rich name="_labDesc" size={font.body} width={WIDTH - 10} align="left" anchorX={0.5} />
            <Line name="_line" width={WIDTH} />
            <node name="_affixes" width={WIDTH}>
              <Layout type="vertical" spacingY={8} />
            </node>
          </node>
        </node>
      </node>
    </node>
  </Dialog>
);
