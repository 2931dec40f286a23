/*
 * Lays out the dialog for one unit, with its picture on the left and its names, level, progress
 * and three attributes on the right. A main button sits below them, and two arrow buttons stand at
 * the sides.
 */
import { AttrLine, Bar, color, Dialog, font, IconButton, Text, TextButton } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { handbookHerosPrefab } from '@/units/handbook/handbookHerosPrefab';

/**
 * Each attribute line and its skeleton share a wrapper node, so they move together and carry the
 * same index: index 1 gives _attr1 and _spineAttr1 at y -2. The skeletons start inactive. The
 * arrows at x -490 and 490 lie beyond the dialog's own half width of 450.
 */
export default (
  <Dialog width={900} height={540} stays is={handbookHerosPrefab}>
    <node name="_enermySp" width={400} height={460} x={-220}>
      <Sprite />
    </node>
    <node name="_job" width={52} height={52} x={28} y={210}>
      <Sprite />
    </node>
    <Text name="_nickName" lan="" size={font.title} bold align="left" x={64} y={222} width={280} />
    <Text name="_heroName" lan="" size={font.small} tint={color.soft} align="left" x={64} y={192} width={280} />
    <Text lan="handbook_level" tint={color.soft} align="left" x={4} y={138} width={190} />
    <Text name="_level" size={36} bold tint={color.gold} align="right" x={404} y={138} width={120} />
    <Bar name="_progressBar" width={400} height={24} x={204} y={98}>
      <Text name="_levelPersent" size={font.small} bold outline={color.deep} width={380} height={24} />
    </Bar>
    {[0, 1, 2].map((i) => (
      <node x={204} y={44 - i * 46}>
        <AttrLine name={`_attr${i}`} width={400} grows />
        <node name={`_spineAttr${i}`} active={false}>
          <Skeleton />
        </node>
      </node>
    ))}
    <Text name="_addColectNum" lan="" size={font.small} tint={color.soft} x={204} y={-106} width={400} />
    <TextButton name="_btnCollect" kind="main" label="_labCollect" lan="" width={240} height={62} x={204} y={-180} />
    <IconButton name="_btnLast" icon="iconBack" x={-490} />
    <IconButton name="_btnNext" icon="iconNext" x={490} />
  </Dialog>
);
