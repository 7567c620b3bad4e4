/*
 * Keeps the latest answers about the treasure ground and its wheel, each null until one has
 * arrived. A request goes out at login; storing an answer sends no notification from here.
 */
import type { In } from '#core/contracts/messages';
import type { UnionBaoDiContract } from '#core/contracts/UnionBaoDiContract';
import { DataBase } from '#core/DataBase';
import { UnionbaodiModel } from '#net/messages/groups/UnionbaodiModel';

/** The treasure ground of the guild, and the wheel beside it. */
export class UnionBaoDiData extends DataBase implements UnionBaoDiContract {
    data: In<264004> | null = null;
    zhuanPan: In<264006> | null = null;

    override sendLoginReq(): void {
        UnionbaodiModel.ins().send3();
    }

    updateInfo(record: In<264004>): void {
        this.data = record;
    }

    updateZhuanPanInfo(record: In<264006>): void {
        this.zhuanPan = record;
    }
}
