import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ShiZhuangDunPaiUpContract } from '#core/contracts/ShiZhuangDunPaiUpContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { ShengjieModel } from '#net/messages/groups/ShengjieModel';

/** What can be raised, and the first row of each. */
const FASHION = { kind: 1, first: 100_001 };
const SHIELD = { kind: 2, first: 200_001 };

/** The ranks of the player's fashion and shield. */
export class ShiZhuangDunPaiUpData extends DataBase implements ShiZhuangDunPaiUpContract {
    /** Kind -> its row. */
    readonly curInfoDic: Dict<number> = {};
    shengjieDicByType: Dict<Row<'shengjie'>[]> = {};
    /** Nobody asks at the login; the first look for red dots does, and only that one. */
    private hasAsked = false;

    override sendLoginReq(): void {
        this.hasAsked = true;
        ShengjieModel.ins().send2();
    }

    initCfg(): void {
        this.shengjieDicByType = {};
        for (const row of Object.values(cm.shengjie)) {
            const key = `${row.type}${row.level}`;
            this.shengjieDicByType[key] = [...(this.shengjieDicByType[key] ?? []), row];
        }
    }

    updateInfo(record: In<253003>): void {
        for (const entry of record) if (entry) this.curInfoDic[entry.type] = entry.cfgId;
        this.sendNotif(Notif.lookRankChanged);
    }

    shiZhuangCostEnough(): boolean {
        return this.canRaise(FASHION);
    }

    duiPaiCostEnough(): boolean {
        return this.canRaise(SHIELD);
    }

    private canRaise({ kind, first }: typeof FASHION): boolean {
        const id = this.curInfoDic[kind];
        if (id === undefined && !this.hasAsked && Logic.checkCondition(cm.shengjie[first]?.conditions))
            this.sendLoginReq();
        const cost = cm.shengjie[id ?? 0]?.cost;
        return Boolean(cost) && Logic.checkCostItems(cost);
    }
}
