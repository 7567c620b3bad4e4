import { cm } from '#core/cm';
import type { ShenZhuContract } from '#core/contracts/ShenZhuContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';

const TAB = 3;
const EQUIPMENT = 2;
const CAST = 1;

/** Which worn pieces can be raised by divine casting. */
export class ShenZhuData extends DataBase implements ShenZhuContract {
    /** Positions on the body. */
    readonly typeArr = [401, 402, 406];
    readonly typeNameDic: Dict<string> = { 401: '斗笠', 402: '盾牌', 406: '面纱' };

    /** What is worn there, if casting can raise it. */
    getEquipByType(position: number): EquipGridData | null {
        const step = stepsOf(position).find(
            ({ id, type3, subType }) => type3 === CAST && gd.player.equipInfo[subType]?.itemId === id,
        );
        return (step && gd.player.equipInfo[step.subType]) ?? null;
    }

    /** Whether the next step can be paid. */
    checkRedByEquip(position: number, itemId: number): boolean {
        const step = stepsOf(position).find(({ id }) => id === itemId);
        return Boolean(step?.nextLv && step.selectableCost2) && Logic.checkCostItems(step?.selectableCost2);
    }

    checkShenZhuHint(): boolean {
        if (!Logic.checkOpenLevel(UIType.SmeltPop, TAB)) return false;
        return this.typeArr.some(position => {
            const piece = gd.player.equipInfo[position];
            return piece !== undefined && this.checkRedByEquip(position, piece.itemId);
        });
    }

    /** A slot of the casting page has been tapped. */
    sendChose(type: number, index: number): void {
        this.sendNotif(Notif.castingSlotChosen, [type, index]);
    }
}

const stepsOf = (position: number): Row<'equipDuanzao'>[] =>
    (cm.equipDuanzao[position] ?? []).filter(({ type2 }) => type2 === EQUIPMENT);
