import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { TuLuContract } from '#core/contracts/TuLuContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { MonstercardModel } from '#net/messages/groups/MonstercardModel';

/** The cards that the player has collected, and their levels. */
export class TuLuData extends DataBase implements TuLuContract {
    tuluDataInfo: In<210004> | null = null;
    unlockedHandbookCids: number[] = [];
    requiredRewardCids: number[] = [];
    /** Card -> its level; cards that were never raised are missing. */
    monsterCardProgress: In<210004>['monsterCardProgress'] = [];
    /** The first and last card of each land. */
    readonly tuluIndex: Dict<[first: number, last: number]> = {
        1: [1, 16],
        2: [17, 28],
        3: [29, 36],
        4: [37, 40],
        5: [41, 60],
    };

    override sendLoginReq(): void {
        MonstercardModel.ins().send1();
    }

    tuLuInfo(record: In<210004>): void {
        this.tuluDataInfo = record;
        this.unlockedHandbookCids = record.unlockedHandbookCids;
        this.requiredRewardCids = record.requiredRewardCids;
        this.monsterCardProgress = record.monsterCardProgress;
        this.sendNotif(Notif.monsterCardsChanged);
        this.sendNotif(Notif.redDotsChanged);
    }

    getTuLuLvByIndex(order: number): number {
        return this.monsterCardProgress.reduce((level, card) => (card?.key === order ? card.value : level), 0);
    }

    getTotleLevelByLand(land: number): number {
        const cards = cm.tulu[land] ?? {};
        return this.monsterCardProgress.reduce((sum, card) => sum + (card && cards[card.key] ? card.value : 0), 0);
    }

    checkCangBaoGeHint_group(group: number): boolean {
        if (!this.tuluDataInfo || !Logic.checkOpenLevel(UIType.HandBookPop)) return false;
        return Object.entries(cm.tuluNew[group] ?? {}).some(([order, rows]) => {
            const level = this.getTuLuLvByIndex(Number(order));
            const next = level ? rows[rows[level]?.nextLevel ?? 0] : rows[1];
            return next !== undefined && Logic.checkCostItems(next.cost);
        });
    }

    checkCangBaoGeHint(): boolean {
        return Object.keys(cm.tuluNew).some(group => this.checkCangBaoGeHint_group(Number(group)));
    }
}
