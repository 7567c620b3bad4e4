/*
 * Keeps the last record of champions' signatures that came from the server and answers questions
 * about it. `updateInfo` replaces the record and both lookups as a whole and then tells the
 * listeners; the red dot reads from these. The rows of the two tables are offered by item and by
 * position.
 */
import type { In } from '#core/contracts/messages';
import type { QianMingContract } from '#core/contracts/QianMingContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { EquipsignsysModel } from '#net/messages/groups/EquipsignsysModel';

/**
 * If two rows named the same item, the later one would win.
 */
const getQianMingDic = madeOf(
    'qianming',
    (table): Dict<Row<'qianming'>> => Object.fromEntries(Object.values(table).map(row => [row.itemid, row])),
);
const getQianMingBuweiDic = madeOf('qianmingbuwei', (table): Dict<Row<'qianmingbuwei'>> => {
    // The table holds lists of rows, one for each group, so they are joined before they are keyed
    // by position.
    const places = Object.values(table).flat();
    return Object.fromEntries(places.map(row => [row.equiptype, row]));
});

/** Champions' signatures: those that the player may use, and where they are. */
export class QianMingData extends DataBase implements QianMingContract {
    /**
     * Null until the first record has arrived; readers have to allow for that.
     */
    curQianMingInfo: In<279005> | null = null;
    /** Position -> signature. */
    qianMingInfoDic: Dict<number> = {};
    /** Signature -> position. */
    qianMingEquipInfoDic: Dict<number> = {};

    /** Item -> signature. */
    get qianmingByItemIdDic(): Dict<Row<'qianming'>> {
        return getQianMingDic();
    }

    /** Position -> its row. */
    get qianmingByTypeIdDic(): Dict<Row<'qianmingbuwei'>> {
        return getQianMingBuweiDic();
    }

    override sendLoginReq(): void {
        EquipsignsysModel.ins().send1();
    }

    updateInfo(record: In<279005>): void {
        // Empty beans are dropped. A bean with index 1 and fashionId 2 gives 1 -> 2 in one lookup
        // and 2 -> 1 in the other.
        const pairs = record.beanList.flatMap(bean => (bean ? [[bean.index, bean.fashionId] as const] : []));
        this.curQianMingInfo = record;
        this.qianMingInfoDic = Object.fromEntries(pairs);
        this.qianMingEquipInfoDic = Object.fromEntries(pairs.map(([index, id]) => [id, index]));
        this.sendNotif(Notif.signaturesChanged);
    }

    /** Whether a signature that the player may use is on no position. */
    qianMingRed(): boolean {
        // Without a record the list is empty and the answer is false. It needs `this`, so whoever
        // takes the method off its object must call it with `gd.qianming`.
        return (this.curQianMingInfo?.activiedList ?? []).some(id => this.qianMingEquipInfoDic[id] === undefined);
    }

    /** What is worn at the positions. */
    getEquipList(entries: { cfg: Row<'qianmingbuwei'> }[]): EquipGridData[] {
        // Bare positions are left out, so places in the result need not match those in `entries`.
        return entries.flatMap(({ cfg }) => gd.player.getEquipByPos(cfg.equiptype) ?? []);
    }
}
