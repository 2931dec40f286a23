export enum EnumLanguage {
  CN = 'cn',
  EN = 'en',
  TC = 'tc',
}
