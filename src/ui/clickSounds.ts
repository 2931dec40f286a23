import { AudioMgr } from '@/core/AudioMgr';
import { musicType } from '@/core/SoundsType';
import { engine, type Node, type NodeTouchEvent, routeOf, TouchCapture, TouchType } from '@/engine';
import { UIHelper } from './UIHelper';

declare module '@/engine/core/node' {
  interface Node {
    /** The audio name of a tap on the node, instead of the common one; '' for silence. */
    click_sound?: string;
  }
}

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** Set by a listener that wants the tap to be silent. */
    noClickSound?: boolean;
  }
}

/**
 * Every tap that somebody hears makes one sound: what its listeners play, else that of the touched node, or the common
 * one. It follows the listeners, so that each of them can silence it: `event.noClickSound = true`.
 */
function accompany(event: NodeTouchEvent): void {
  // Chosen now: the tap may close the screen or lock the button.
  const name = soundOf(event);
  if (!name) return;
  event.afterwards(() => {
    // A touch may go on to other nodes.
    if (event.noClickSound || event.touch.isHeard) return;
    event.touch.isHeard = true;
    AudioMgr.getInstance().playClick(name);
  });
}

function soundOf(event: NodeTouchEvent): string | null {
  const route = event.target ? routeOf(event.target) : [];
  if (route.some((node) => node.$Button?.interactable === false)) return null;
  const tapped = route.find((node) => event.typeFor(node) === TouchType.End && hearsTaps(node));
  return tapped ? (tapped.click_sound ?? UIHelper.getAudioNameById(musicType.btn_other)) : null;
}

/** What only keeps touches from others stays silent. */
const hearsTaps = (node: Node): boolean =>
  node.click_sound !== undefined || Boolean(node.$Toggle) || node.hasListener(TouchType.End, node.$BlockInput);

const listen = (scene: Node): void => scene.on(TouchCapture.End, accompany);
listen(engine.scene);
engine.events.on('scene', listen);
