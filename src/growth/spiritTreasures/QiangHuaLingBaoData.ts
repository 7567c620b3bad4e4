import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { QiangHuaLingBaoContract } from '#core/contracts/QiangHuaLingBaoContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { isCostHeld } from '../shared/heldCost';

const POSITIONS = Array.from({ length: 12 }, (_, at) => 221 + at);

/** How far the positions of spirit treasures are strengthened, and the packs of gifts for them. */
export class QiangHuaLingBaoData extends DataBase implements QiangHuaLingBaoContract {
    qianghua: In<269003> = [];
    libao: In<270002> = [];

    updateQiangHuaLingBaoInfo(record: In<269003>): void {
        this.qianghua = record;
    }

    updateLingBaoLibaoInfo(record: In<270002>): void {
        this.libao = record;
    }

    getLevelByPos(position: number): number {
        return this.qianghua.find(entry => entry?.pos === position)?.level ?? 0;
    }

    getCountByGiftId(rechargeId: number): number {
        return this.libao.find(pack => pack?.rechargeId === rechargeId)?.count ?? 0;
    }

    /** The lowest grade that is worn; an empty position has none. */
    getLingBaoSuitMinRank(): number {
        return Math.min(...POSITIONS.map(position => gd.player.getEquipByPos(position)?.config?.[ITEM.rank] ?? 0));
    }

    checkEquipRed({ needItem }: Row<'qianghualingbao'>): boolean {
        return isCostHeld(needItem);
    }

    checkEquipRedByPos(position: number): boolean {
        const row = cm.qianghualingbao[position]?.[this.getLevelByPos(position)];
        return row !== undefined && this.checkEquipRed(row);
    }

    /** The main screen never calls the player to strengthen a treasure. */
    checkAllLingbaoEquipRed(): boolean {
        return false;
    }
}
