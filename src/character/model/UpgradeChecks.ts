import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import type { BagEquipGridData, EquipGridData } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { PlayerKeys } from './PlayerKeys';

/** Kind of upgrade -> the window that opens with it. */
const GATES: Record<number, number> = { 1: 396, 2: 401 };
const FULING = [701, 702];
const GLORY = [501, 502, 503, 504];
const TEMPERING_RANK = 7;

type Piece = EquipGridData | BagEquipGridData | BagItem;

/** What can be raised right now: asked by red dots, lists and tips; answered anew each time. */
export abstract class UpgradeChecks extends PlayerKeys {
    /** The chaotic-power row of a piece; `null` where its position has none at all. */
    getCfgByEquip(equipment: Piece): Row<'hundunDic'> | null {
        const rows = cm.hundunDic[this.rowOf(equipment)?.[ITEM.slot] ?? 0];
        return Object.values(rows ?? {}).find(row => row.level === equipment.chaoticPowerLevel) ?? null;
    }

    fulingMax(equipment: Piece | null, row: Row<'hundunDic'> | null): boolean {
        if (!equipment || !row?.nextid) return false;
        const item = this.rowOf(equipment);
        const rows = Object.values(cm.hundunDic[item?.[ITEM.slot] ?? 0] ?? {});
        return rows.some(next => next.id === row.nextid && next.ranklimit <= (item?.[ITEM.rank] ?? 0));
    }

    canUpOneByEquip(equipment: Piece | null, kind: number): boolean {
        if (!equipment || !Logic.checkOpenLevel(GATES[kind] ?? 0)) return false;
        const row = this.getCfgByEquip(equipment);
        return Boolean(row?.nextid) && this.fulingMax(equipment, row) && gd.bag.checkEnoughCost(row?.cost ?? '', false);
    }

    checkFulingPower(equipment: BagItem | BagEquipGridData): boolean {
        const row = cm.item[equipment.itemId];
        const worn = this.equipInfo[row?.[ITEM.slot] ?? 0];
        if (!row || !worn || !this.sameCareer(row[ITEM.career])) return false;
        return worn.config?.[ITEM.rank] === row[ITEM.rank] && equipment.chaoticPowerLevel > worn.chaoticPowerLevel;
    }

    checkAllHintByDD(): boolean {
        return this.canRaiseAny(FULING, 1);
    }

    checkAllHintByKing(): boolean {
        return this.canRaiseAny(GLORY, 2);
    }

    getCurCuiLianInfo(subType: number): { subType: number; level: number; rate: number; result: number } | null {
        return this.teJieInfo.find(entry => entry?.subType === subType) ?? null;
    }

    teJieCuiLianRed(): boolean {
        return this.tejieEquipIndex_6.some(position => {
            if (this.rankAt(position) < TEMPERING_RANK) return false;
            const known = this.getCurCuiLianInfo(position);
            const row = cm.tejiecuilian[position]?.[known?.level ?? 0];
            if (!row || (known && !row.needItem)) return false;
            return Logic.checkCostItems(row.needItem) && Logic.checkCondition(row.condition);
        });
    }

    getZuFuIsCanUp(position: number): boolean {
        const worn = this.equipInfo[position];
        return gd.bag.equipList.some(item => {
            const row = cm.item[item.itemId];
            return row?.[ITEM.slot] === position && (!worn || this.rankAt(position) < row[ITEM.rank]);
        });
    }

    getZuFuRed(): boolean {
        return this.zufuEquipIndex_8.some(position => this.getZuFuIsCanUp(position));
    }

    jingJieRed(): boolean {
        const next = cm.jingjie[this.curJingJieLevelId + 1];
        return Boolean(next?.costtiem) && Logic.checkCondition(next?.condition) && Logic.checkCostItems(next?.costtiem);
    }

    getposMin(type: number): number {
        return gd.bag.getPosListByType(type)[0] ?? 0;
    }

    getposMax(type: number): number {
        return gd.bag.getPosListByType(type).at(-1) ?? 0;
    }

    getLinggenXiLianPinfen(position: number, type: number): number {
        const kept = this.oldLingGenXiLianBean[position] ?? [];
        return kept.reduce((sum, { cfgId }) => sum + Number(cm.lingGenXiLian2[type]?.[cfgId]?.pingfen ?? 0), 0);
    }

    getLinggenXiLianAllPInfen(type: number): number {
        let sum = 0;
        for (let position = this.getposMin(type); position <= this.getposMax(type); position++) {
            if (this.equipInfo[position]) sum += this.getLinggenXiLianPinfen(position, type);
        }
        return sum;
    }

    private canRaiseAny(positions: readonly number[], kind: number): boolean {
        if (positions.some(position => this.canUpOneByEquip(this.equipInfo[position] ?? null, kind))) return true;
        return gd.bag.equipList.some(
            item => positions.includes(cm.item[item.itemId]?.[ITEM.slot] ?? 0) && this.canUpOneByEquip(item, kind),
        );
    }

    private rowOf(equipment: Piece): Row<'item'> | undefined {
        return cm.item[equipment.itemId] ?? ('config' in equipment ? equipment.config : undefined);
    }
}
