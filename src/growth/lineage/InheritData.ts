import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { InheritContract } from '#core/contracts/InheritContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { LineageModel } from '#net/messages/groups/LineageModel';
import { areMet } from '../shared/heldCost';

/** The blessings of the four beasts of heaven. */
export class InheritData extends DataBase implements InheritContract {
    /** By type; 0 is nobody's. */
    inheritLvArr: number[] = [];
    lineageUnionId = 0;
    private hasAsked = false;
    private hasArrived = false;

    updateInheritInfo({ lineageUnionId, lineageRoleBeanList }: In<238003>): void {
        this.lineageUnionId = lineageUnionId;
        for (const bean of lineageRoleBeanList) if (bean) this.inheritLvArr[bean.type] = bean.level;
        this.hasArrived = true;
        this.sendNotif(Notif.lineageChanged);
    }

    /** Nobody asks at the login; the first question does, and only that one. */
    checkData(): boolean {
        if (!this.hasArrived && !this.hasAsked) {
            this.hasAsked = true;
            LineageModel.ins().send2();
        }
        return this.hasArrived;
    }

    getLvByType(type: number): number {
        return this.checkData() ? (this.inheritLvArr[type] ?? 0) : 0;
    }

    getNewCfgByType(type: number): Row<'lineage'> | undefined {
        if (!this.checkData()) return undefined;
        return cm.lineage[type]?.find(({ level }) => level === this.getLvByType(type));
    }

    getUseBuffCfgId(): number {
        const active = Object.entries(cm.lineageUnionDic).filter(([, { condition }]) =>
            Logic.checkCondition(condition),
        );
        const [first, ...others] = active;
        if (!first) return 1;
        return Number(others.reduce((best, one) => (one[1].sort > best[1].sort ? one : best), first)[0]);
    }

    checkRed(): boolean {
        if (!this.checkData()) return false;
        return Object.keys(this.inheritLvArr).some(type => {
            const row = this.getNewCfgByType(Number(type));
            const price = row && readCost(blessingCost(row))[0];
            return (
                Boolean(price) && areMet(row?.condition ?? '') && gd.bag.getCount(price?.id ?? 0) >= (price?.count ?? 0)
            );
        });
    }
}

/** Some platforms have prices of their own. */
export const blessingCost = (row: Row<'lineage'>): string =>
    CommonUtils.onPlatform(row.pingtai) ? row.pingtaicostItems : row.costItems;
