/*
 * Lays out a window over a full-screen backdrop showing a piece of equipment: its head,
 * attributes, suit and a button to ways of obtaining it.
 */
import { Backdrop, Fill, Frame, TextButton } from '@kit';
import { BlockInput } from '@/engine';
import { equipPreview } from '@/units/gear/promote/equipPreview';
import { AttrPairs, ItemHead, SuitList } from './parts';

/**
 * The window has its own `BlockInput`, so touches on it don't fall through to the backdrop.
 */
export default (
  <node width={1280} height={720} is={equipPreview}>
    <Fill />
    <Backdrop name="_img_mask">
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={560} height={500}>
      <BlockInput />
      <ItemHead y={172} width={526} />
      <AttrPairs y={84} width={510} />
      <SuitList y={-76} width={510} />
      <TextButton name="_btnJumpPaths" lan="equipPromote_obtain" width={180} height={50} y={-200} />
    </Frame>
  </node>
);
