import { isEqual } from 'es-toolkit';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { type ColstarEvent, pvpColstarLogMgr } from './pvpColstarLogMgr';

const PAUSE = 0.5;
/** In pixels per second. */
const SPEED = 100;

/** Tells what has happened last in the star-map war, once. Put it into a screen; it runs by itself. */
@component('pvpColstarNotice')
export class pvpColstarNotice extends Diza {
  private told?: ColstarEvent;

  start(): void {
    this.tellNewest();
  }

  private tellNewest(): void {
    const [newest] = pvpColstarLogMgr.getAllLogs();
    const isNew = newest !== undefined && !isEqual(newest, this.told);
    this.$ui._band.active = isNew;
    if (isNew) this.tell(newest);
    else this.scheduleOnce(this.tellNewest, PAUSE);
  }

  private tell(event: ColstarEvent): void {
    const { _band, _text } = this.$ui;
    const { str, params } = pvpColstarLogMgr.getLogsI18nInfo(event);
    const edge = _band.width / 2;
    this.told = event;
    _text.$i18nLabel.init(str, params);
    _text.x = edge;
    // Its width is known with the next frame.
    this.scheduleOnce(() => {
      tween(_text)
        .to((2 * edge + _text.width) / SPEED, { x: -edge - _text.width })
        .call(() => this.tellNewest())
        .start();
    });
  }
}
