import type { EnumLanguage } from '@/core/EnumLanguage';
import { i18nMgr } from '@/core/i18nMgr';
import { dropQuery, pageQuery } from '@/core/pageQuery';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $setLanguageItem: setLanguageItem;
  }
}

interface Choice {
  name: string;
  language: EnumLanguage;
}

/** One language to choose. */
@component('setLanguageItem')
export class setLanguageItem extends DizaView<Choice, { close(): void }> {
  protected show({ name, language }: Choice): void {
    const { _labLanName, _imgCur } = this.$ui;
    _labLanName.$Label.string = name;
    _imgCur.active = language === i18nMgr.getLanguage();
  }

  _onTouchEnd(): void {
    if (this.data) i18nMgr.setLanguage(this.data.language);
    // The next start would go by the address.
    if (pageQuery('lang')) dropQuery('lang');
    this.other?.close();
  }
}
