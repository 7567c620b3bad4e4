import type { AutoPatrolContract } from '#core/contracts/AutoPatrolContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { AutopatrolModel } from '#net/messages/groups/AutopatrolModel';

/** Rows of `patrolMap` that are no places but switches of the patrol. */
export const AutoPatrolId = { recharge: 100001, fuhuo: 200001, fanji: 200002, xunhang: 300001 } as const;
/** Lists of `patrolMaps`. */
export const AutoPatrolType = { xunhang: 4, map: 5 } as const;

/** The paid patrol: its places in order, and whether it runs. */
export class AutoPatrolData extends DataBase implements AutoPatrolContract {
    autoPatrolInfo: In<289004> | null = null;
    patrolMap: string[] = [];
    curIndex = 0;
    /** Since when the current map has had no monsters; 0: it has some. */
    curNullTime = 0;
    zhuchengTime = 0;
    isAutoXunhang = true;
    isAutoFuhuo = false;
    isAutoFanji = false;
    /** 1: under way, 2: home to heal, 3: revived by itself. */
    changeMap = 1;
    isShoudong = false;
    isRechargeXunhang = false;
    private isOpenGuaji = false;

    get guajiState(): boolean {
        return this.isOpenGuaji;
    }

    set guajiState(running: boolean) {
        if (running === this.isOpenGuaji) return;
        this.isOpenGuaji = running;
        if (running) ncm.err(Lang.get('开始自动巡航'), getCol(TextStyle.good));
        else ncm.err(Lang.get('取消自动巡航'));
        this.sendNotif(Notif.patrolStateChanged, running ? 1 : 0);
        gd.player.sendNotif(Notif.autoModeChanged, gd.arpgInst.autoFightType ?? 0);
    }

    override sendLoginReq(): void {
        AutopatrolModel.ins().send1();
    }

    updateAutoPatrolInfo(record: In<289004>): void {
        this.autoPatrolInfo = record;
        this.patrolMap = [...record.setPatrolMap].sort((a, b) => (readNumbers(a)[0] ?? 0) - (readNumbers(b)[0] ?? 0));
        if (this.curIndex >= this.patrolMap.length) this.curIndex = 0;
        this.isAutoFuhuo = record.setType.includes(`${AutoPatrolId.fuhuo}#1`);
        this.isAutoFanji = record.setType.includes(`${AutoPatrolId.fanji}#1`);
        this.guajiState = false;
        this.sendNotif(Notif.patrolInfoArrived);
    }

    /** On to the next place; after the last one comes the first. */
    changeIndex(): void {
        if (this.patrolMap.length) this.curIndex = (this.curIndex + 1) % this.patrolMap.length;
        else this.guajiState = false;
    }

    selcetMap(slot: number): number {
        return this.places().find(([of]) => of === slot)?.[1] ?? 0;
    }

    checkMap(place: number): boolean {
        return this.places().some(([, at]) => at === place);
    }

    private places(): (readonly number[])[] {
        return this.patrolMap.map(entry => readNumbers(entry));
    }
}
