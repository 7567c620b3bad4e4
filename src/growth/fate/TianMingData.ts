import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { TianMingContract } from '#core/contracts/TianMingContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { FateModel } from '#net/messages/groups/FateModel';

/** The stars of fate, as the server numbers them. */
export const STARS = [1, 2, 3, 4, 5, 6];
const [FATE, STICKS] = [0, 1];

class Star {
    constructor(readonly info: Row<'fate'>) {}

    /** Asked anew each time, since the player's purse changes; what has no price cannot be raised. */
    get red(): boolean {
        return Boolean(this.info.cost) && Logic.checkCostItems(this.info.cost);
    }
}

/** How far the six stars of the player's fate are lit. */
export class TianMingData extends DataBase implements TianMingContract {
    cfgData: In<259008> | null = null;
    /** Star "_" level -> its row. */
    typeLvDic: Dict<Row<'fate'>> = {};
    typeList: number[] = [];
    /** Star -> its row now, and whether the next level can be paid. */
    infoByTypeDic: Dict<{ info: Row<'fate'>; red: boolean }> = {};

    override sendLoginReq(): void {
        FateModel.ins().send5();
    }

    get sumLv(): number {
        return STARS.reduce((sum, kind) => sum + this.getCurSerInfo(kind), 0);
    }

    updateInfo(record: In<259008>): void {
        this.cfgData = record;
        const rows = Object.values(cm.fate);
        this.typeLvDic = Object.fromEntries(rows.map(row => [`${row.type}_${row.lv}`, row]));
        this.typeList = [...new Set(rows.map(({ type }) => type))];
        this.infoByTypeDic = Object.fromEntries(
            this.typeList.flatMap(type => {
                const info = this.typeLvDic[`${type}_${this.getCurSerInfo(type)}`];
                return info ? [[type, new Star(info)] as const] : [];
            }),
        );
        this.sendNotif(Notif.fateChanged);
    }

    getCurSerInfo(kind: number): number {
        return this.cfgData?.fateBeanList.find(bean => bean?.type === kind)?.level ?? 0;
    }

    updateHin(): boolean {
        return Object.values(this.infoByTypeDic).some(({ red }) => red);
    }

    h5updateHin(): boolean {
        return Logic.checkOpenLevel(UIType.TianMingPop, FATE) && this.updateHin();
    }

    /** The tab on which there is something to do. */
    getPage(): number | undefined {
        if (this.updateHin()) return FATE;
        return gd.chouqian.redHin ? STICKS : undefined;
    }
}
