import { cm } from '#core/cm';
import type { BeastSkill, In } from '#core/contracts/messages';
import type { ShouJueContract } from '#core/contracts/ShouJueContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { ShoujueModel } from '#net/messages/groups/ShoujueModel';

/** The slots are positions 901 to 909. */
const [FIRST_POSITION, SLOTS] = [901, 9];
const slotAt = (position: number): number => position - FIRST_POSITION;
const isSlot = (position: number): boolean => slotAt(position) >= 0 && slotAt(position) < SLOTS;
const Lock = { on: 1, off: 2 } as const;
const REFUSED = -1;
/** The setting with what locked slots cost. */
const LOCK_PRICES = 42987;

/** The beast arts that the pet has learnt, and which of them are safe from the next one. */
export class ShouJueData extends DataBase implements ShouJueContract {
    equiped: (BeastSkill | null)[] = [];
    lockArr: boolean[] = [];
    lockNum = 0;
    maxLock = 4;

    updateEquiped(record: In<241009>): void {
        this.equiped = [...record];
        this.sendNotif(Notif.beastArtsChanged);
    }

    changeEquiped({ success, pos, info }: In<241008>): void {
        if (!success || !isSlot(pos)) return;
        this.equiped[slotAt(pos)] = info;
        this.sendNotif(Notif.beastArtsChanged);
    }

    updateLock({ locked, totalCount }: In<241006>): void {
        this.maxLock = totalCount;
        this.setLocks(locked);
    }

    changeLock({ ret, locked }: In<241004>): void {
        if (ret !== REFUSED) this.setLocks(locked);
    }

    sendLock(index: number, lock: boolean): void {
        ShoujueModel.ins().send3(lock ? Lock.on : Lock.off, FIRST_POSITION + index);
    }

    getLockCost(n: number): string | undefined {
        const price = globalText(LOCK_PRICES)
            .split('|')
            .map(entry => entry.split('#'))
            .find(([count]) => Number(count) === n);
        return price?.slice(1).join('#');
    }

    getQiangHuaConfig(itemId: number, level: number): Row<'qianghuashoujue'> | undefined {
        return Object.values(cm.qianghuashoujue[itemId] ?? {}).find(row => row.level === level);
    }

    /** The first part of the price is paid with arts, which lie in a list of their own. */
    canQiangHua({ needItem }: Row<'qianghuashoujue'>): boolean {
        if (!needItem) return false;
        const price = readCost(needItem);
        return (
            price.length === needItem.split('&').length &&
            price.every(({ id, count }, at) => {
                const held = at
                    ? gd.bag.getCount(id, true)
                    : gd.bag.shoujueList.filter(art => art.itemId === id).length;
                return id > 0 && held >= count;
            })
        );
    }

    getQiangHuaHint(): boolean {
        if (!Logic.checkOpenLevel(UIType.ChongWuPop, 0)) return false;
        return this.equiped.some(art => {
            const row = art && this.getQiangHuaConfig(art.itemId, art.level);
            return row ? this.canQiangHua(row) : false;
        });
    }

    getShouJue(itemId: number): BeastSkill | undefined {
        return this.equiped.find(art => art?.itemId === itemId) ?? undefined;
    }

    private setLocks(positions: readonly number[]): void {
        this.lockArr = [];
        for (const position of positions.filter(isSlot)) this.lockArr[slotAt(position)] = true;
        this.lockNum = positions.length;
        this.sendNotif(Notif.beastArtLocksChanged);
    }
}
