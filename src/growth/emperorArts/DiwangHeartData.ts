/*
 * Keeps the latest levels from the server and joins them with the table diwangHeartDic, which is
 * keyed by type, part and level. An answer replaces the former one as a whole and sends a
 * notification, after which views read the levels and rows again. The hints rest on the same
 * lookup plus a count of the bag.
 */
import { cm } from '#core/cm';
import type { DiwangHeartContract } from '#core/contracts/DiwangHeartContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { KingModel } from '#net/messages/groups/KingModel';

/** The arts of an emperor and the hearts behind them. */
export class DiwangHeartData extends DataBase implements DiwangHeartContract {
    svrData: In<271003> = [];

    override sendLoginReq(): void {
        if (Logic.checkOpenLevel(UIType.DiWangxinshuPop)) KingModel.ins().send1();
    }

    resovleData(record: In<271003>): void {
        this.svrData = record;
        this.sendNotif(Notif.emperorHeartChanged);
    }

    /**
     * A part that the answer does not mention counts as level 0, so getCfg still finds its
     * starting row if the table has one.
     */
    getLv(type: number, subType: number): number {
        return this.svrData.find(piece => piece?.type === type && piece.subType === subType)?.level ?? 0;
    }

    /**
     * Goes through the parts in the table, not those in the answer: levels 4, 3, 2 and 5 give 14.
     */
    getAllLv(type: number): number {
        return Object.keys(cm.diwangHeartDic[type] ?? {}).reduce(
            (sum, part) => sum + this.getLv(type, Number(part)),
            0,
        );
    }

    getCfg(type: number, subType: number): Row<'diwangHeartDic'> | undefined {
        return cm.diwangHeartDic[type]?.[subType]?.[this.getLv(type, subType)];
    }

    canUpOne(type: number, subType: number): boolean {
        const row = this.getCfg(type, subType);
        // A thing that is asked for must be there even if none of it is used up.
        return Boolean(row?.nextId) && readCost(row?.cost ?? '').every(isHeld);
    }

    checkRed(): boolean {
        if (!Logic.checkOpenLevel(UIType.DiWangxinshuPop)) return false;
        return Object.entries(cm.diwangHeartDic).some(([type, parts]) =>
            Object.keys(parts).some(part => this.canUpOne(Number(type), Number(part))),
        );
    }
}

/**
 * A count of 200 needs 200 held; a count of 0 is compared as 1.
 */
const isHeld = ({ id, count }: { id: number; count: number }): boolean => gd.bag.getCount(id, true) >= (count || 1);
