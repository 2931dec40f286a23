/**
 * The player record as the server keeps it. A feature adds the parts that it owns:
 *
 *     declare module '@/player/userInfo' { interface UserInfo { dispatchData: DispatchData } }
 */
export interface UserInfo {
  userId: number;
  uid: string;
  nickname: string;
  level: number;
  vip: number;
  /** 0 or missing without a guild. */
  guildId: number;
}
