/*
 * Offers three buffs side by side, with one button to take the chosen one.
 */
import { color, Dialog, Frame, TextButton, WAR_BUFF_SIZE, WarBuff } from '@kit';
import { Button, part } from '@/engine';
import { DimensionWarSpoils } from '@/modes/pve/dimension_war/DimensionWarSpoils';

const { width, height } = WAR_BUFF_SIZE;
const PLACES = [1, 2, 3];
/**
 * Centres the row on place 2: places 1, 2 and 3 stand at -(width + 18), 0 and width + 18. Cards
 * and select areas both use it, and the same y of 14, so they stay aligned.
 */
const at = (place: number): number => (place - 2) * (width + 18);

export default (
  <Dialog title="dimensionWar_spoils" width={860} height={560} is={DimensionWarSpoils}>
    <node name="_Node" width={800} height={height} y={14}>
      {PLACES.map((place) => (
        <WarBuff x={at(place)} />
      ))}
    </node>
    {PLACES.map((place) => (
      <node name={`_btn_select${place}`} width={width} height={height} x={at(place)} y={14}>
        {part(Button)}
        <Frame
          name={`_btn_select_img${place}`}
          look="select"
          tint={color.accent}
          width={width + 8}
          height={height + 8}
        />
      </node>
    ))}
    <TextButton name="_btn_select" lan="dimensionWar_take" kind="main" y={-216} />
  </Dialog>
);
