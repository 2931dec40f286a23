/*
 * Builds the screen that lists stages, with a portrait at the left and the rows on a panel at the
 * right. The step between rows comes from the component's own `ROW_SPACE`, so the list and its
 * code work with the same number.
 */
import { Backdrop, color, Fill, Frame, font, IconButton, Image, List, Row, Text, TextButton } from '@kit';
import { BlockInput, part, Widget } from '@/engine';
import { mainLineEventListPrefab, ROW_SPACE } from '@/mainline/screens/mainLineEventListPrefab';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import cell, { ROW } from './mainLineEventListItemPrefab';

/**
 * Both portraits lie on the same spot, so one of them has to be hidden.
 */
const PEOPLE = { width: 460, height: 640, x: -400, y: -40 };

/**
 * The panel is anchored at its top edge, so a new height moves only the lower one. It spans 282 to
 * -310 and the list 271 to -299, which leaves 11 above and below.
 */
export default (
  <node width={1280} height={720} is={mainLineEventListPrefab}>
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Image name="_people" path="mainScene/img/mainLinePrefab/userImagePortrait1" {...PEOPLE} />
    <Image name="_people1" path="mainScene/img/mainLinePrefab/userImagePortrait0" {...PEOPLE} />
    <Text name="_title" lan="" size={font.title} bold outline={color.deep} x={226} y={312} />
    <Frame name="_panel" look="panel" width={ROW.width + 34} height={592} x={226} y={282} anchorY={1} />
    <List name="_scrollView" width={ROW.width} height={570} x={226} y={-14} space={ROW_SPACE} cell={cell} />
    <Row gap={12}>
      <Widget left={20} top={10} />
      {part(ClearOfNotch)}
      <IconButton name="_btnBack" icon="iconBack" />
      <IconButton name="_btnHome" icon="iconHome" />
    </Row>
    <TextButton name="_strong" lan="mainline_stronger" size={font.body} width={190} height={56} x={-400} y={-310} />
  </node>
);
