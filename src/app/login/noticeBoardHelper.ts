import { AppConst } from '@/core/AppConst';
import { i18nMgr } from '@/core/i18nMgr';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { device } from '@/engine/platform/device';

export interface Notice {
  title: string;
  content: string;
  /** The picture set of its tab: 1, 2 or 3. */
  imgTab: number | string;
  /** Grows when the notice changes. */
  time: number;
  /** Lower ones come first. */
  sort?: number;
  /** Changed since the board was last fetched. */
  c_new?: boolean;
}

/** The notices by their keys. */
export interface NoticeBoard {
  code: number;
  message: Record<string, Notice>;
}

type SeenTimes = Record<string, number>;

const SEEN = 'notice_time';

/** What the server side announces, and what this device has seen of it. */
export class noticeBoardHelper {
  /** The time of each notice at the last fetch; null on a device that never fetched any. */
  static getNoticeBoardLastTime(): SeenTimes | null {
    return StorageEx.getObject<SeenTimes>(SEEN) ?? null;
  }

  /** Calls back with the board alone; without a board nothing happens. */
  static getNoticeBoard(callback: (board: NoticeBoard) => void): void {
    const before = noticeBoardHelper.getNoticeBoardLastTime();
    const query = { type: boardType(), group: i18nMgr.getLanguage() };
    Invoke.Http.getRequest<NoticeBoard>(`${AppConst.HTTP_URL_HEAD}/api/get_notice_board`, query, (_status, board) => {
      if (board?.code !== 200) return;
      // It may be left out when it is empty.
      board.message ??= {};
      const seen: SeenTimes = {};
      for (const [key, notice] of Object.entries(board.message)) {
        seen[key] = notice.time;
        if (before) notice.c_new = notice.time > (before[key] ?? 0);
      }
      StorageEx.set(SEEN, seen);
      callback(board);
    });
  }
}

function boardType(): number {
  if (AppConst.isWxGame()) return 2;
  return device.isNative && device.os === 'iOS' ? 3 : 1;
}
