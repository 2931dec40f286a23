/*
 * Lays out a dialog with the hero's picture on the left and the pilot's details on the right. The
 * pilot layer and the empty text are both centred on x 130, so they cover the same area and would
 * overlap if shown together. The sprites name no image here and need one set at run time.
 */
import { color, Dialog, font, IconButton, Rich, Stars, Text, TextButton } from '@kit';
import { rentHeroPilotPrefab } from '@/activities/general/rentHero/rentHeroPilotPrefab';
import { Sprite } from '@/engine';

/**
 * Keeps the hero picture and the pilot's quality backing the same size. The backing sits inside
 * the pilot layer, so its x of -180 falls at 130 - 180 = -50 in the dialog.
 */
const ART = { width: 200, height: 260 };

export default (
  <Dialog title="rentHeroPilot_title" width={860} height={500} is={rentHeroPilotPrefab}>
    <node name="_imgHero" {...ART} x={-300} y={0}>
      <Sprite />
    </node>
    <node name="_pilotLayer" width={560} height={380} x={130}>
      <node name="_imgQuality" {...ART} x={-180}>
        <Sprite />
      </node>
      <node name="_imgPilot" width={190} height={250} x={-180}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-60} y={110} width={230} />
      <Stars size={24} x={-60} y={74} anchorX={0} />
      <Rich name="_labDesc" size={font.small} tint={color.soft} align="left" width={310} x={-60} y={0} />
      <Text
        name="_haveLabel"
        lan=""
        size={font.small}
        bold
        tint={color.gold}
        align="left"
        x={-60}
        y={-106}
        width={250}
      />
      <IconButton name="_btnVoice" icon="iconNews" width={48} height={48} x={220} y={110} />
    </node>
    <Text name="_emptyLayer" lan="rentHeroPilot_none" size={font.body} tint={color.soft} x={130} width={460} />
    <TextButton name="_btn" lan="3_common2" width={200} height={54} y={-196} />
  </Dialog>
);
