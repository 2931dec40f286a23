import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';
import '@/bag/BagManager';
import './missions';

/** The text key of what missions of that quality are called. */
export const qualityName = (quality: number): string =>
  Invoke.Config.getRowAttr('dispatch_event_lev', 'event_quality', quality, 'qualityname') ?? '';

/** In the colour that items of that quality have. */
export function showMissionQuality(label: Node, quality: number): void {
  label.$i18nLabel.init(qualityName(quality));
  label.$Label.color = hex(Invoke.Bag.GetQualityColor(quality)[0] ?? '#ffffff');
}

/** As a part of another text. */
export const asPart = (key: string): string => `<LAN>${key}</LAN>`;
