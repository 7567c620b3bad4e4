import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ShenWeiContract } from '#core/contracts/ShenWeiContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { ShenweitupoModel } from '#net/messages/groups/ShenweitupoModel';
import { areMet, isCostHeld } from '../shared/heldCost';

/** The chaos itself, and the seven powers in it. */
const CHAOS = 1;
const POWERS = [2, 3, 4, 5, 6, 7, 8];

/** How far the player has come in chaos. */
export class ShenWeiData extends DataBase implements ShenWeiContract {
    yaZhiLevel = 0;
    desc = '';
    beans: In<243001>['beans'] = [];
    /** Nobody asks at the login; the first look for red dots does, and only that one. */
    private hasAsked = false;

    updateData({ yaZhiLevel, desc, beans }: In<243001>): void {
        Object.assign(this, { yaZhiLevel, desc, beans, hasAsked: true });
        gd.player.shenWeiLV = this.getShenWeiLvByType(CHAOS);
    }

    getShenWeiLvByType(type: number): number {
        return this.beans.filter(bean => bean?.type === type).at(-1)?.level ?? 0;
    }

    getShenWeiCfgByLv(type: number, level = 0): Row<'shenweiCfg'> | undefined {
        const wanted = level || this.getShenWeiLvByType(type);
        return cm.shenweiCfg[type]?.filter(row => row.level === wanted).at(-1);
    }

    getRedState(type: number): boolean {
        const row = this.getShenWeiCfgByLv(type);
        return row !== undefined && isCostHeld(row.cost) && Logic.checkCondition(row.conditions);
    }

    /** The chaos itself lists conditions that each stand alone. */
    getRedState1(type: number): boolean {
        const row = this.getShenWeiCfgByLv(type);
        return row !== undefined && isCostHeld(row.cost) && areMet(row.conditions);
    }

    checkRed(): boolean {
        if (!this.hasAsked) {
            this.hasAsked = true;
            ShenweitupoModel.ins().send3();
        }
        return this.getRedState1(CHAOS) || POWERS.some(type => this.getRedState(type));
    }
}
