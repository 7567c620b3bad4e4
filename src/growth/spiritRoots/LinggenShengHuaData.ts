/*
 * Holds the levels and experience of the positions as the server last sent them, and works out
 * limits, attributes and the suit from them. A message replaces the whole state and then notifies;
 * the getters compute afresh from that state and the tables at each call, so no derived value has
 * to be kept in step. How high a position may rise also depends on LinggentianmingData, which
 * counts the complete continents.
 */
import { cm } from '#core/cm';
import type { LinggenShengHuaContract } from '#core/contracts/LinggenShengHuaContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readAmounts, readNumbers } from '#core/text/lists';
import { destinyOf } from './LinggentianmingData';

/**
 * LinggentianmingData compares with the 3 under a constant of its own, so a change here must be
 * made there too.
 */
const [CAPPED, AT_TOP, READY] = [1, 2, 3];
/** What one thing is worth, by continent. */
const WORTH = 42979;

/** How far the twelve positions of the zodiac are sublimated. */
export class LinggenShengHuaData extends DataBase implements LinggenShengHuaContract {
    readonly SHENGXIAO_POS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
    /** Levels that each complete continent allows. */
    readonly TaiJie = 10;
    svrData: In<236002>['level'] = [];
    maxUseCount = 0;
    /** Which continents the player last chose things of. */
    landSelects: number[] = [];

    resolverData({ level, useCount }: In<236002>): void {
        this.svrData = level;
        this.maxUseCount = useCount;
        this.sendNotif(Notif.sublimationChanged);
    }

    getLvByPos(position: number): number {
        return this.svrData.find(entry => entry?.type === position)?.level ?? 0;
    }

    getExpByPos(position: number): number {
        return this.svrData.find(entry => entry?.type === position)?.exp ?? 0;
    }

    getChoseCfg(position: number, next = false): Row<'linggenshenghua'> | null {
        // At level 3 the row of level 3 is wanted, or that of level 4 when next is set.
        const wanted = this.getLvByPos(position) + Number(next);
        return cm.linggenshenghua[position]?.find(({ level }) => level === wanted) ?? null;
    }

    checkUpOne(position: number): number {
        const level = this.getLvByPos(position);
        if (!level) return READY;
        if (this.checkMax(position)) return AT_TOP;
        // With one complete continent level 9 is READY and 10 is CAPPED; with two the limit is 20.
        // AT_TOP is tested first, so the last level reports 2 whatever the limit.
        return level < gd.linggentianmingData.getOpenArea() * this.TaiJie ? READY : CAPPED;
    }

    checkMax(position: number): boolean {
        return !this.getChoseCfg(position)?.nextId;
    }

    getQuickList(): number[] {
        return Object.keys(cm.linggenshenghua).map(Number);
    }

    getPointByItemid(itemId: number): number {
        const area = destinyOf(itemId)?.area ?? 1;
        // Continent 1 stands at index 0. A thing without a destiny is valued like one of continent
        // 1, and a continent beyond the list gives 0.
        return readNumbers(globalText(WORTH))[area - 1] ?? 0;
    }

    getAllLevel(): number {
        return this.SHENGXIAO_POS.reduce((sum, position) => sum + this.getLvByPos(position), 0);
    }

    getAllAttr(): string {
        const sums = new Map<number, number>();
        for (const position of this.SHENGXIAO_POS) {
            const parts = this.getChoseCfg(position)?.attribute.split('&') ?? [];
            // The attribute text is split by '&' into parts by career: career 2 takes the second
            // part, or the first if there is no second.
            for (const { id, count } of readAmounts(parts[gd.player.career - 1] ?? parts[0] ?? ''))
                sums.set(id, (sums.get(id) ?? 0) + count);
        }
        return [...sums]
            .sort(([one], [other]) => one - other)
            .map(([id, sum]) => `${id}#${sum}`)
            .join('|');
    }

    getAllSuitLvCfg(): Row<'linggensuitDic'> | undefined {
        const total = this.getAllLevel();
        // The last match is the highest suit as long as allLevel grows with the table's keys;
        // below the lowest threshold the result is undefined.
        return Object.values(cm.linggensuitDic)
            .filter(({ allLevel }) => total >= allLevel)
            .at(-1);
    }
}
