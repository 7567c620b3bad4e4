import { cm } from '../cm';
import type { ShortcutKey } from '../contracts/messages';
import { DateUtil } from '../DateUtil';

const CHANNELS: Readonly<Record<number, string>> = {
    1: '世界',
    2: '行会',
    3: '系统',
    4: '附近',
    5: '队伍',
    6: '阵营',
    7: '同盟',
    8: '跨服',
    100: '私聊',
};

/** The name of a chat channel. */
export const getType = (channel: number): string => CHANNELS[channel] ?? '';

/** 12345 is server 12 of platform 345. */
export function getHostName(serverId: number): string {
    const id = String(serverId);
    return `${cm.dfpingtai[Number(id.slice(-3))]?.name ?? ''}${id.slice(0, -3)}服`;
}

/** The key under which a shortcut is kept. */
export function getShortcutName(
    row: Partial<ShortcutKey> | null | undefined,
    value?: number,
    prefix?: string | number,
): string | undefined {
    if (row?.type && row.param !== undefined) return `${row.type}${row.param}`;
    return value !== undefined && prefix !== undefined ? `${prefix}${value}` : undefined;
}

/** When something ends, from epoch seconds: "2026-12-22 20:05". */
export const getStrDate = (seconds: number): string => DateUtil.getTimeStrYMDHM(seconds * 1000);
/** The same as "2026年12月22日20:05". */
export const getStrDate2 = (seconds: number): string => DateUtil.getTimeStrYMDHM(seconds * 1000, DateUtil.font_5);

/** Whether a text holds anything but Chinese characters. */
export const checkMinggan1 = (text: string): boolean => /[^\u4e00-\u9fa5]/.test(text);
