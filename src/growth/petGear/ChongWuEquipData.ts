import { cm } from '#core/cm';
import type { ChongWuEquipContract } from '#core/contracts/ChongWuEquipContract';
import type { ChongWuEquipItem, In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { isCostHeld } from '../shared/heldCost';

/** Where a pet wears its equipment. */
export const PET_POSITIONS = [190, 191, 192, 193, 194, 195];
/** What `data` of a piece tells, by key. */
export const PieceKey = { skill: 1, rate: 2 } as const;
/** So many pieces make a skill work. */
export const PIECES_FOR_SKILL = 3;

export const pieceValue = (data: ChongWuEquipItem['data'], key: number): number =>
    data.find(entry => entry?.key === key)?.value ?? 0;

/** What the pet wears, and how far each of its positions is strengthened. */
export class ChongWuEquipData extends DataBase implements ChongWuEquipContract {
    equipInfo: Dict<EquipGridData> = {};
    /** Position -> its row; without one it is the first row. */
    readonly equipStreng: Dict<number> = {};

    initPetEquipInfo(record: In<10063> | In<258008>): void {
        for (const entry of record) if (entry) this.updatePetEquipInfo(entry);
    }

    /** Pieces of the mantra arrive in the same messages, but the player wears them. */
    updatePetEquipInfo({ pos, equipItem }: In<10060>): void {
        const worn = Logic.isZhenyanEquip(pos) ? gd.player.equipInfo : this.equipInfo;
        if (!equipItem?.configId) {
            delete worn[pos];
            return;
        }
        const { uniqueId: lid, configId: itemId, count, level, birthChartLevel, data } = equipItem;
        const piece = worn[pos] ?? new EquipGridData();
        worn[pos] = piece;
        Object.assign(piece, { index: pos, clientIndex: pos, lid, itemId, count, birthChartLevel, data });
        Object.assign(piece, { level, otherData: data, config: cm.item[itemId] });
    }

    updatePetStrengInfo({ pos }: In<258002>): void {
        for (const entry of pos) if (entry) this.equipStreng[entry.pos] = entry.cfgId;
    }

    getConfigIdByPos(position: number): number {
        return this.equipStreng[position] ?? firstRow(position);
    }

    getStrengthenHintByPos(position: number): boolean {
        const [row, next] = strengtheningAt(position);
        return this.equipInfo[position] !== undefined && Boolean(row?.nextId && next) && isCostHeld(row?.cost);
    }

    getStrengthenHint(): boolean {
        return PET_POSITIONS.some(position => this.getStrengthenHintByPos(position));
    }

    getCountBySkillId(skillId: number): number {
        return PET_POSITIONS.filter(position => {
            const piece = this.equipInfo[position];
            return piece && pieceValue(piece.data, PieceKey.skill) === skillId;
        }).length;
    }

    getCountBuySkillId_otherPlayer(skillId: number): number {
        const worn = (skillId && gd.player.otherPlayer?.ChongWuEquips) || [];
        return worn.filter(entry => pieceValue(entry?.equipItem?.data ?? [], PieceKey.skill) === skillId).length;
    }
}

/** 10001 for the first position, 20001 for the next one … */
const firstRow = (position: number): number => (position - 189) * 10_000 + 1;

/** The row that a position has reached, and the next one. */
export function strengtheningAt(position: number): [now?: Row<'petEquipStreng'>, next?: Row<'petEquipStreng'>] {
    const id = gd.chongWuEquip.getConfigIdByPos(position);
    const rows = cm.petEquipStreng[position];
    return [rows?.[id], rows?.[id + 1]];
}
