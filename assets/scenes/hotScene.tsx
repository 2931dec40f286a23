/*
 * Draws the start screen, on which hotScene reports the update of the installed files. It is given
 * the manifest and the fonts here, and drives the bar, the texts and the buttons by their node
 * names. The three retry buttons lie on the same spot, as do the two texts at y = 18, so of each
 * set one should show at a time.
 */
import { Background, color, font, Image, LoadingBar, Row, Text, TextButton } from '@kit';
import { hotScene } from '@/app/hotScene';
import { Canvas, part, Widget } from '@/engine';

/**
 * Shared by the loading node and its bar; the tip starts at their left edge, x = -860 / 2 = -430.
 */
const WIDTH = 860;
/** The installed files, as the native launcher finds them. */
const MANIFEST = 'project.manifest';

/** The first thing that players see. */
export default (
  <node>
    <node name="Canvas" is={part(hotScene, { manifestUrl: MANIFEST, fontCn: 'Noto Sans SC', fontEn: 'Noto Sans SC' })}>
      <Canvas />
      <Background name="keyArt" path="boot/keyArt" width={1760} />
      <Image name="logo" path="boot/logo" width={640} height={150} y={266} />
      <node name="loading" width={WIDTH} height={120} anchorY={0}>
        <Widget bottom={20} centerX={0} />
        <LoadingBar width={WIDTH} y={44} />
        <Text name="_labTip" size={font.tiny} tint={color.soft} align="left" x={-WIDTH / 2} y={68} />
        <Text name="_labHotUpdating" lan="1_boot1" size={font.tiny} tint={color.soft} y={18} />
        <Text name="_nodeGameInfo" lan="1_boot2" size={font.tiny} tint={color.soft} y={18} />
        <Text name="_imgHotSize" size={font.small} y={100} />
        <Row name="_imgDownloadAppSize" y={112} gap={24}>
          <Text name="_labDownloadAppSize" size={font.small} align="right" width={240} />
          <TextButton name="_btnDownloadApp" lan="1_boot3" kind="main" />
        </Row>
        <TextButton name="_btnReHot" lan="1_boot4" kind="main" width={240} y={112} />
        <TextButton name="_btnReStartHot" lan="1_boot5" kind="main" width={240} y={112} />
        <TextButton name="_btnReUpdateAndroid" lan="1_boot4" kind="main" width={240} y={112} />
      </node>
    </node>
  </node>
);
