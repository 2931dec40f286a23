/*
 * Lays out a help dialog with a column of subjects on the left and the texts of advice on the
 * right. Each list takes a cell defined above it, and the component of the cell fills the named
 * nodes. The tab width and WIDTH are shared by cell and list, so both change together.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { picture, Sprite, Widget } from '@/engine';
import { gameInfo } from '@/guidance/preview/gameInfo';
import { gameInfoItem } from '@/guidance/preview/gameInfoItem';
import { gameInfoSubItem } from '@/guidance/preview/gameInfoSubItem';

const TAB = { width: 200, height: 60 };
const WIDTH = 620;
const LEFT = -WIDTH / 2 + 24;

const Subject = (
  <node name="gameInfoItem" {...TAB} is={gameInfoItem}>
    <node name="_select0" {...TAB}>
      <Text name="_lab1" tint={color.soft} width={176} />
    </node>
    <node name="_select1" {...TAB}>
      <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
      <Text name="_lab2" bold width={176} />
    </node>
  </node>
);

/**
 * The full-width text and the picture with the narrower text beside it take up the same area, so
 * they are two layouts of one row. The picture frame is 124 high and the row only 110, so a row
 * with a picture has to be made taller; the background follows through its Widget.
 */
const Advice = (
  <node name="gameInfoSubItem" width={WIDTH} height={110} is={gameInfoSubItem}>
    <Frame look="row" width={WIDTH} height={100}>
      <Widget top={0} bottom={8} />
    </Frame>
    <Text name="_labGameInfoTitle" bold tint={color.accent} align="left" width={560} x={LEFT} widget={{ top: 3 }} />
    <Text
      name="_labGameInfoDesc"
      size={font.small}
      align="left"
      width={WIDTH - 48}
      x={LEFT}
      overflow="resizeHeight"
      widget={{ top: 31 }}
    />
    <Frame name="_imgGameInfoPicBg" look="field" width={200} height={124} x={LEFT + 100} y={-12} />
    <node name="_imgGameInfoPic" width={192} height={116} x={LEFT + 100} y={-12}>
      <Sprite />
    </node>
    <Text
      name="_labGameInfoDesc1"
      size={font.small}
      align="left"
      verticalAlign="top"
      width={WIDTH - 272}
      height={124}
      x={LEFT + 220}
      y={-12}
    />
  </node>
);

export default (
  <Dialog title="gameInfo_title" width={920} height={600} is={gameInfo}>
    <List name="_subjects" width={TAB.width} height={460} x={-334} y={-44} space={68} cell={Subject} />
    <List name="_texts" width={WIDTH} height={460} x={110} y={-44} space={110} cell={Advice} />
  </Dialog>
);
