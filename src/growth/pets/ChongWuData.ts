import { cm } from '#core/cm';
import type { ChongWuContract } from '#core/contracts/ChongWuContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';

/** Starts the chain of levels: the row of those who have no companion yet. */
const NOBODY = 99999;
const PET_TAB = 4;
const RESONANCE = 43476;

/** The player's companion. */
export class ChongWuData extends DataBase implements ChongWuContract {
    /** The row that says all about it. */
    cfgId = NOBODY;

    override sendLoginReq(): void {
        ChongwuModel.ins().send5();
    }

    updateChongWu(id: number): void {
        this.cfgId = id || NOBODY;
        gd.player.chongWuLV = this.getChongWuLevel();
        this.sendNotif(Notif.petChanged);
    }

    getChongWuLevel(): number {
        return cm.chongWu[this.cfgId]?.level ?? 0;
    }

    /** Whether a first companion can be chosen. */
    getSelectHit(): boolean {
        return Logic.checkOpenLevel(UIType.GuanZhiPop, PET_TAB) && this.cfgId === 0;
    }

    /** Whether the next level can be had. */
    getLevelUpHint(): boolean {
        if (!Logic.checkOpenLevel(UIType.GuanZhiPop, PET_TAB)) return false;
        const next = cm.chongWu[cm.chongWu[this.cfgId]?.nextId ?? 0];
        return Boolean(
            next?.costitem && Logic.checkCondition(next.conditions) && Logic.checkCostItems(next.costitem, true),
        );
    }

    /** The level of the player's best mount. */
    getZuoQiLv(): number {
        const mounts = cm.equipDuanzao[0] ?? [];
        return Math.max(0, ...mounts.flatMap(({ id, level }) => (gd.fame.titleDic[id] ? [level] : [])));
    }

    /** The resonance of companion and mount, and the one after it. */
    getSuitConfig(): [current: Row<'gongmingsuit'> | undefined, next: Row<'gongmingsuit'> | undefined] {
        const levels = [this.getZuoQiLv(), this.getChongWuLevel()];
        const rows = Object.values(cm.gongmingsuit);
        const isReached = ({ gongmingSuit }: Row<'gongmingsuit'>): boolean =>
            readNumbers(gongmingSuit).every((needed, at) => (levels[at] ?? 0) >= needed);
        const reached = rows.map(isReached).lastIndexOf(true);
        return [rows[reached], rows[reached + 1]];
    }

    checkSuitShow(): boolean {
        const condition = globalText(RESONANCE);
        return !condition || Logic.checkCondition(condition) === true;
    }
}
