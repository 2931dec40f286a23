import type { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import type { Component, TrackEntry } from '@/engine';
import type { CameraFrame } from '../BattleData';
import type { OnEvent } from '../play/roles';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<FrameEvent, [frame: number]> {}
}

type FrameEvent = EventKeyEnum.GM_battle_skill_frame | EventKeyEnum.GM_battle_ship_skill_frame;

const FRAMES = 30;

/** The events of an animation that move or shake the camera. */
export const isCameraEvent = (eventName: string): boolean => /^\s*(camera|shake)/.test(eventName);

/** For developers who tune skills: sets off the camera moves of an edited table in the course of an animation. */
export class CameraFrames {
  private tick: (() => void) | null = null;

  constructor(
    private readonly view: Component,
    /** Tells which frame the animation has reached. */
    private readonly reached: FrameEvent,
    private readonly table: () => readonly CameraFrame[],
  ) {}

  start(entry: TrackEntry, cbEvent: OnEvent | null | undefined): void {
    this.stop();
    const fired = new Set<string>();
    this.tick = () => {
      const now = Math.round(entry.trackTime * FRAMES);
      EventManager.Event.emit(this.reached, now);
      for (const { frame, eventName, stringValue } of this.table()) {
        const key = `${frame} ${eventName}`;
        if (frame > now || fired.has(key)) continue;
        fired.add(key);
        const cfg = `cfg.frame=${frame}, cfg.eventName=${eventName}, cfg.stringValue=${stringValue}`;
        logger.error(this.view, `frame=${now}, ${cfg}`);
        cbEvent?.(entry, { time: frame / FRAMES, name: eventName, stringValue });
      }
    };
    this.view.schedule(this.tick);
  }

  stop(): void {
    if (this.tick) this.view.unschedule(this.tick);
    this.tick = null;
  }
}
