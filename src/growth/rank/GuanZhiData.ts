import { cm } from '#core/cm';
import type { GuanZhiContract } from '#core/contracts/GuanZhiContract';
import { quickGetItem } from '#core/costs/quickGetItem';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { GuanzhiModel } from '#net/messages/groups/GuanzhiModel';

/** The player's official rank. */
export class GuanZhiData extends DataBase implements GuanZhiContract {
    /** 0: none yet. */
    guanzhiLevel = 0;

    override sendLoginReq(): void {
        GuanzhiModel.ins().send1();
    }

    private get next(): Row<'guanzhi'> | undefined {
        return cm.guanzhi[this.guanzhiLevel + 1];
    }

    updateGuanZhiLevel(value: number): void {
        this.guanzhiLevel = value;
        gd.angler.checkGuanZhiHint();
        this.sendNotif(Notif.officialRankChanged);
    }

    /** Whether the next rank can be had now; one without a price never can. */
    checkCost(): boolean {
        const { next } = this;
        return Boolean(next?.cost) && Logic.checkCondition(next?.condition) && Logic.checkCostItems(next?.cost);
    }

    /** Shows where to get the first thing that lacks. */
    checkCost2(): void {
        const lack = readCost(this.next?.cost ?? '').find(({ id, count }) => gd.bag.getCount(id, true) < count);
        if (lack) quickGetItem(lack.id);
    }
}
