import { cm } from '#core/cm';
import type { BoardRow } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';

/** A place on a board, as the list shows it. */
export interface RankEntry extends BoardRow {
    /** From 1 on, among those who are shown. */
    nPaiming: number;
    rankType: number;
}

interface Board {
    type: number;
    title: string;
    /** What the third column tells. */
    header: string;
    value(entry: BoardRow): string;
    /** Whether the careers can be told apart: not where a board is of one career, and as before where this is left out. */
    hasCareers?: boolean;
}

const FIRST_FLOOR = 100_000;

/** Rebirths, if there are any, and the level. */
function levelOf({ rein, level }: BoardRow): string {
    const rebirths = cm.zhuansheng[rein]?.level ?? 0;
    return (rebirths > 0 ? rebirths + Lang.get('转') : '') + level + Lang.get('级');
}
const guildOf = ({ unionName }: BoardRow): string => unionName;

export const BOARDS: readonly Board[] = [
    { type: 1, title: '等级榜', header: '等级', value: levelOf, hasCareers: true },
    { type: 11, title: '战士榜', header: '行会', value: guildOf, hasCareers: false },
    { type: 12, title: '法师榜', header: '行会', value: guildOf, hasCareers: false },
    { type: 13, title: '道士榜', header: '行会', value: guildOf, hasCareers: false },
    { type: 16, title: '通天榜', header: '层数', value: ({ tongTianRoadId }) => String(tongTianRoadId - FIRST_FLOOR) },
    { type: 18, title: '火杀榜', header: '火杀属性', value: ({ huoSha }) => Html.numToWan7(unsigned(huoSha)) },
];

const WHOLE = 2 ** 64;
const unsigned = (value: BoardRow['huoSha']): number => (value.getHigh() < 0 ? WHOLE : 0) + value.toNumber();
