/*
 * Shows up to four bonus lines in a dialog, one for each step of a group.
 */
import { AttrLine, Dialog } from '@kit';
import { fetterTipsPrefab } from '@/units/fetter/fetterTipsPrefab';

/**
 * The names run from _attr1 to _attr4 and the lines go down in steps of 50, at y 52, 2, -48 and
 * -98.
 */
export default (
  <Dialog title="fetter_bonus" width={480} height={340} is={fetterTipsPrefab}>
    {[1, 2, 3, 4].map((i) => (
      <AttrLine name={`_attr${i}`} width={400} y={102 - i * 50} />
    ))}
  </Dialog>
);
