import { EnumLanguage } from '@/core/EnumLanguage';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './setLanguageItem';

declare module '@/engine/core/node' {
  interface Node {
    readonly $setLanguage: setLanguage;
  }
}

const LANGUAGES = [
  { name: '中文', language: EnumLanguage.CN },
  { name: 'English', language: EnumLanguage.EN },
];

/** Lets the player choose the language of all texts: open "public/prefabs/setLanguage". */
@component('setLanguage')
export class setLanguage extends Popup {
  start(): void {
    const list = this.$ui._list.$ScrollViewE;
    list.setScrollviewDatas(LANGUAGES, { close: () => this.node.destroy() });
    list.initScrollview(LANGUAGES, 'setLanguageItem');
  }
}
