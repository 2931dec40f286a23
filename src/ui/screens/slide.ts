import { type Component, type Node, view } from '@/engine';
import { tween } from '@/engine/tween';

/** Panels of a screen, each with the edge of the window beyond which it is out of sight. */
export type Panels = readonly (readonly [panel: Node, edge: 'left' | 'right' | 'top' | 'bottom'])[];

const beyond = (panel: Node, edge: Panels[number][1]): { x?: number; y?: number } => {
  const x = (view.width + panel.width) / 2;
  const y = (view.height + panel.height) / 2;
  return { left: { x: -x }, right: { x }, top: { y }, bottom: { y: -y } }[edge];
};

/** Lets the panels come to their places, as screens do that open. */
export function slideIn(panels: Panels, seconds = 0.3): void {
  for (const [panel, edge] of panels) {
    const { x, y } = panel;
    Object.assign(panel, beyond(panel, edge));
    tween(panel).to(seconds, { x, y }).start();
  }
}

/** Sends the panels away and then closes their screen. */
export function slideOut(screen: Component, panels: Panels, seconds = 0.1): void {
  for (const [panel, edge] of panels) tween(panel).to(seconds, beyond(panel, edge)).start();
  screen.scheduleOnce(() => screen.node.destroy(), seconds);
}
