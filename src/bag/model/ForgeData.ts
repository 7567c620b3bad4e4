import { cm } from '#core/cm';
import type { ForgeContract } from '#core/contracts/ForgeContract';
import type { BagItem } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { EquipModel } from '#net/messages/groups/EquipModel';

type Source = EquipGridData | BagEquipGridData | BagItem;

/** Turns what lies in the bag or is worn into slots that windows may change freely. */
export class ForgeData extends DataBase implements ForgeContract {
    override sendLoginReq(): void {
        EquipModel.ins().send58();
    }

    cloneEquip(record: Source): BagEquipGridData {
        const copy = new BagEquipGridData();
        this.copyEquip(copy, record);
        return copy;
    }

    /** Lists become lists of their own; the records in them stay shared. */
    copyEquip(target: BagEquipGridData, source: Source): void {
        for (const [field, value] of Object.entries(source))
            Reflect.set(target, field, Array.isArray(value) ? [...value] : value);
        target.config ??= cm.item[target.itemId];
    }
}
