import { AppConst } from '@/core/AppConst';

declare global {
  /** The customer support that a publisher's page offers. */
  var supportDesk: { init(settings: object): void } | undefined;
}

export function openSupportDesk(): void {
  globalThis.supportDesk?.init({
    appKey: AppConst.VORLA_AIHELP_APPKEY,
    domain: AppConst.VORLA_AIHELP_DOMAIN,
    appId: AppConst.VORLA_AIHELP_APPID,
    appName: 'ZEZEVAV-O5',
    language: 'zh-CN',
    supportMode: 'showConversation',
    supportConfig: { alwaysShowHumanSupportButtonInBotPage: true },
    userConfig: { userId: '', customData: {} },
  });
}
