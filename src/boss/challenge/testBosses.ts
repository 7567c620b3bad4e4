import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import { receive } from '#main/gallery';
import { clock } from '#platform/clock';

const NOON = 1_700_000_000_000;

/** For scenes and tests: what the server tells a player of some level about all bosses; `away`: boss -> seconds until it is back. */
export function meetBosses(level: number, away: Readonly<Record<number, number>> = {}, pinned: number[] = []): void {
    Object.assign(gd.player, { level, career: 1, sex: 1 });
    gd.serv.servertime = NOON - clock.now;
    const now = Math.floor(DateUtil.serverNow() / 1000);
    const rows = Object.values(cm.bossTiaoZhan);
    const isAway = (row: (typeof rows)[number]): boolean => Number(row.showid) in away;
    receive(
        108007,
        rows.map(row => {
            const totalCount = readNumbers(row.mapid).length;
            return { type: row.type, totalCount, liveCount: isAway(row) ? 0 : totalCount };
        }),
    );
    receive(108005, [
        {
            mapId: 1,
            bossInfo: Object.entries(away).map(([id, left]) => ({ monsterId: Number(id), reliveTime: now + left })),
        },
    ]);
    receive(108009, pinned);
    receive(
        30003,
        [19, 20].map(group => ({ group, count: 1 })),
    );
}

/** How many bosses of a row live on its maps. */
export function countRow(type: number): void {
    const maps = readNumbers(cm.bossTiaoZhan[type]?.mapid ?? '');
    receive(108004, { type, countList: maps.map(mapId => ({ mapId, count: 1, sumCount: 1, isAlive: 1 })) });
}
