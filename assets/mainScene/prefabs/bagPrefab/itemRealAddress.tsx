/*
 * Lays out a form for name, phone and address with a button to confirm. `Field` pairs each label
 * with its input, so the three share one alignment.
 */
import { color, Dialog, font, Input, Text, TextButton } from '@kit';
import { itemRealAddress } from '@/bag/itemRealAddress';
import type { NodeProps, Piece } from '@/engine';

const WIDTH = 580;

interface FieldProps extends NodeProps {
  lan: string;
  hint: string;
  maxLength: number;
}

/**
 * A height above 60 makes the input multiline: the address with 104 is, the others with the
 * default of 50 are not. The label spans x -290 to -180; the input is 460 wide around 60, so it
 * runs from -170 to 290 and ends at the form's right edge.
 */
const Field = ({ name, lan, hint, maxLength, y = 0, height = 50 }: FieldProps): Piece => (
  <node y={y}>
    <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-WIDTH / 2} width={110} />
    <Input
      name={name}
      hint={hint}
      maxLength={maxLength}
      multiline={height > 60}
      width={WIDTH - 120}
      height={height}
      x={60}
    />
  </node>
);

export default (
  <Dialog title="5_itemReal_1" width={700} height={500} is={itemRealAddress}>
    <Text lan="itemReal_private" size={font.tiny} tint={color.soft} y={148} width={WIDTH} />
    <Field name="_editBoxName" lan="5_itemReal_2" hint="5_itemReal_6" maxLength={30} y={98} />
    <Field name="_editBoxPhone" lan="5_itemReal_3" hint="5_itemReal_7" maxLength={20} y={34} />
    <Field name="_editBoxAddress" lan="5_itemReal_4" hint="5_itemReal_8" maxLength={120} y={-58} height={104} />
    <TextButton name="_btnOk" lan="5_itemReal_5" kind="main" width={240} y={-178} />
  </Dialog>
);
