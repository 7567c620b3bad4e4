import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { PrivilegeContract } from '#core/contracts/PrivilegeContract';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PrivilegeModel } from '#net/messages/groups/PrivilegeModel';

/** Perks that last for a time. */
const Timed = { pickup: 1, recycling: 2 } as const;

/** The perks that the player has bought, and those that it may try for a while. */
export class PrivilegeData extends DataBase implements PrivilegeContract {
    privilegeInfo: Dict<NonNullable<In<231002>['beanList'][number]>> = {};
    /** One more page of the bag. */
    bag = false;
    /** The warehouse opens anywhere. */
    cangku = false;
    /** Things that are used by themselves. */
    use = '';
    batchPickup: In<10064> | null = null;
    autoRecycle: In<10064> | null = null;
    private _pickup = 0;
    private _zidonghuishou = false;

    /** How much further the player picks things up. */
    get pickup(): number {
        return this._pickup + (this.checkPrivilege(Timed.pickup) ? this.getPrivilegeValue(Timed.pickup) : 0);
    }

    get zidonghuishou(): boolean {
        return this._zidonghuishou || this.checkPrivilege(Timed.recycling);
    }

    override sendLoginReq(): void {
        PrivilegeModel.ins().send1();
    }

    updateInfo(beanList: In<231002>['beanList']): void {
        for (const record of beanList) if (record) this.privilegeInfo[record.cid] = record;
        const owned = Object.keys(this.privilegeInfo).flatMap(id => cm.mengzhuling[id] ?? []);
        this._pickup = owned.reduce((sum, row) => sum + row.pickIngregion, 0);
        this.bag ||= owned.some(row => row.bag);
        this._zidonghuishou ||= owned.some(row => row.zidonghuishou);
        this.sendNotif(Notif.privilegesChanged);
    }

    updatePrivilege(record: In<10064>): void {
        if (record.type === Timed.pickup) this.batchPickup = record;
        else if (record.type === Timed.recycling) this.autoRecycle = record;
    }

    checkPrivilege(kind: number): boolean {
        const record = this.timed(kind);
        if (!record?.isOpen) return false;
        return record.endTime <= 0 || DateUtil.serverNow() < record.endTime * 1000;
    }

    getPrivilegeValue(kind: number): number {
        return this.timed(kind)?.params[0]?.value ?? 0;
    }

    /** Whether the player holds what unlocks another perk. */
    checkRedHint(): boolean {
        return Object.values(cm.mengzhuling).some(
            ({ id, item }) => !this.privilegeInfo[id] && gd.bag.getCount(item) > 0,
        );
    }

    private timed(kind: number): In<10064> | null {
        return kind === Timed.pickup ? this.batchPickup : kind === Timed.recycling ? this.autoRecycle : null;
    }
}
