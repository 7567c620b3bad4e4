import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ShenBinGaiZaoContract } from '#core/contracts/ShenBinGaiZaoContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { groupBy } from '#core/groupBy';
import { Logic } from '#core/Logic';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { ShenbingremouldModel } from '#net/messages/groups/ShenbingremouldModel';

type Remould = In<267001>['remouldBeanList'][number];

/** What the next level costs. Of three things, the last one only says how many more of the second are needed. */
export function remouldCost({ needItem }: Row<'shenbinggaizao'>): string {
    const [first, second, third, ...more] = readCost(needItem);
    if (!first || !second || !third || more.length) return needItem;
    return `${first.id}#${first.count}&${second.id}#${second.count + third.count}`;
}

export const canRemould = (row: Row<'shenbinggaizao'> | undefined): boolean =>
    Boolean(row?.needItem) && row !== undefined && Logic.checkCostItems(remouldCost(row));

/** Suit type -> its rows, the lowest level first. */
const suits = madeOf('shenbingtaozhuang', table =>
    groupBy(
        Object.values(table).sort((a, b) => a.level - b.level),
        ({ suittype }) => suittype,
    ),
);

/** How far the positions of the divine weapons are remoulded. */
export class ShenBinGaiZaoData extends DataBase implements ShenBinGaiZaoContract {
    data: In<267001> | null = null;
    /** Position -> the name of its level. */
    posName: Dict<string> = {};

    override sendLoginReq(): void {
        ShenbingremouldModel.ins().send2();
    }

    updateShenBinInfo(record: In<267001>): void {
        this.data = record;
        this.sendNotif(Notif.remouldChanged);
    }

    getInfoByPos(position: number): Remould | undefined {
        return this.data?.remouldBeanList.find(bean => bean?.pos === position);
    }

    checkRedDots(): boolean {
        return (
            this.data !== null &&
            Logic.checkOpenLevel(UIType.TianGongPop, 0) &&
            this.data.remouldBeanList.some(
                bean =>
                    bean !== null &&
                    gd.player.getEquipByPos(bean.pos) !== undefined &&
                    canRemould(cm.shenbinggaizao[bean.pos]?.[bean.level]),
            )
        );
    }

    /** Among the positions of a suit; without any there is no limit. */
    getMinLvByType(suitType: number): number {
        const levels = (this.data?.remouldBeanList ?? []).flatMap(bean => {
            const row = bean && cm.shenbinggaizao[bean.pos]?.[bean.level];
            if (!row) return [];
            this.posName[bean.pos] = row.name;
            return row.type === suitType ? [bean.level] : [];
        });
        return Math.min(...levels);
    }

    getCfgsByType(suitType: number): Row<'shenbingtaozhuang'>[] {
        return suits()[suitType] ?? [];
    }

    /** A player without any of its weapons has reached none. */
    getCurSuitCfg(suitType: number): Row<'shenbingtaozhuang'> | undefined {
        const least = this.getMinLvByType(suitType);
        if (!Number.isFinite(least)) return undefined;
        return this.getCfgsByType(suitType)
            .filter(({ level }) => level <= least)
            .at(-1);
    }
}
