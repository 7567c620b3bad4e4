import { cm } from '#core/cm';
import type { LingzhuangStrengthContract } from '#core/contracts/LingzhuangStrengthContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { LingzhuangqinghuaModel } from '#net/messages/groups/LingzhuangqinghuaModel';
import { isCostHeld } from '../shared/heldCost';
import { UnionCampRaido } from './UnionCampRaido';

const POSITIONS = Array.from({ length: 10 }, (_, at) => 71 + at);
const MOST = 99;

/** How far the positions of spirit outfits are strengthened. */
export class LingzhuangStrengthData extends DataBase implements LingzhuangStrengthContract {
    strengthInfo: In<276003> = [];

    override sendLoginReq(): void {
        LingzhuangqinghuaModel.ins().send1();
    }

    updateStrengthInfo(record: In<276003>): void {
        this.strengthInfo = record;
        this.sendNotif(Notif.campEquipLevelsChanged);
    }

    getLevelByPos(position: number): number {
        return this.strengthInfo.find(entry => entry?.pos === position)?.level ?? 0;
    }

    checkEquipRed({ needItem }: Row<'lingzhuangStrength'>): boolean {
        return isCostHeld(needItem);
    }

    /** The price of a level stands on its own row. */
    checkEquipRedByPos(position: number): boolean {
        const next = cm.lingzhuangStrength[this.getLevelByPos(position) + 1];
        return next !== undefined && this.checkEquipRed(next);
    }

    checkAllLingZhuangEquipRed(): boolean {
        return (
            Logic.checkOpenLevel(UIType.UnionCampPop, UnionCampRaido.lingzhuangStrength) &&
            POSITIONS.some(
                position => gd.player.getEquipByPos(position) !== undefined && this.checkEquipRedByPos(position),
            )
        );
    }

    /** The suit that the lowest position reaches; with an empty one there is none. */
    getSuitLv(): number {
        const levels = POSITIONS.map(position =>
            gd.player.getEquipByPos(position) ? this.getLevelByPos(position) : 0,
        );
        const least = Math.min(MOST, ...levels);
        const reached = Object.values(cm.lingzhuangStrengthSuit).filter(({ rank }) => least > 0 && rank <= least);
        return Math.max(0, ...reached.map(({ id }) => id));
    }
}
