/*
 * Arranges four equal frames in two rows inside a side panel, with three buttons below. The frames
 * are empty here and have the size of the reform boxes.
 */
import { Frame, font, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { varkonReformPrefab } from '@/units/reform/varkonReformPrefab';
import { SidePanel } from './sidePanel';

/** The size of what stands there. */
export const REFORM_PART = { width: 220, height: 232 };

/**
 * Takes its size from `REFORM_PART`, but the positions are written out by the caller and don't
 * follow a change of size.
 */
const Place = ({ name, x, y }: { name: string; x: number; y: number }): Piece => (
  <Frame name={name} look="row" {...REFORM_PART} x={x} y={y} />
);

/**
 * Centres 228 apart across and 240 apart down leave gaps of 8 between the frames.
 */
export default (
  <SidePanel is={varkonReformPrefab}>
    <Place name="_img_msg_info" x={-114} y={154} />
    <Place name="_img_msg_attr" x={114} y={154} />
    <Place name="_img_msg_skill" x={-114} y={-86} />
    <Place name="_img_msg_military" x={114} y={-86} />
    <TextButton
      name="_btn_skillPreview"
      lan="6_reform_10004"
      size={font.small}
      width={146}
      height={50}
      x={-154}
      y={-242}
    />
    <TextButton name="_btn_upPreview" lan="varkonReform_ups" size={font.small} width={146} height={50} y={-242} />
    <TextButton
      name="_btn_gotoReform"
      lan="varkonReform_lab"
      size={font.small}
      width={146}
      height={50}
      x={154}
      y={-242}
    />
  </SidePanel>
);
