import { type Node, type NodeTouchEvent, TouchType } from '@/engine';
import { layerAbove } from '@/ui/screens/openScreen';
import { type ItemInfoRequest, itemInfoPrefab } from './itemInfoPrefab';

const requests = new WeakMap<Node, ItemInfoRequest>();
const explain = ({ currentTarget }: NodeTouchEvent): void =>
  itemInfoPrefab.show(requests.get(currentTarget!)!, layerAbove(currentTarget!));

/** Makes taps on the node explain an item; with null they go to what lies beneath. */
export function explainOnTap(node: Node, request: ItemInfoRequest | null): void {
  const isListening = requests.has(node);
  if (request) requests.set(node, request);
  else requests.delete(node);
  if (isListening !== requests.has(node)) node[request ? 'on' : 'off'](TouchType.End, explain);
}
