import type { CallBack3 } from '#core/CallBack3';
import type { Entity } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import type { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { UIBase } from '#ui/UIBase';
import { registry } from '#world/ai/registry';
import { MonsterObject } from '#world/entities/objects/MonsterObject';

const JADE = 0x5af08a;
/** Ms between two pictures of the ring. */
const BEAT = 50;

/** An action that takes its time: seconds in all and seconds left, what to say, and what comes after it. */
export interface Progress {
    totalTime: number;
    limitTime: number;
    typeStr: string;
    callback?: CallBack3;
}

/** The round button at a thing that can be gathered; a ring runs around it while the player gathers, digs or occupies. */
export class CaiJiProgressCtrl extends skinned(UIBase, 'CaiJiProgressCtrlSkin') {
    /** What is gathered. */
    realUid: Long | null = null;
    /** The words of the running action. */
    typeStr = '';
    private stopRing: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.pie_done.view.tint = JADE;
        this.addAutoEventListener(this.gather, this.img_bg);
    }

    override refr(): void {
        super.refr();
        this.resetState();
    }

    /** Offers to gather this; nothing: there is nothing in reach. */
    offer(target: Entity | null): void {
        this.realUid = target?.realUid ?? null;
        if (!this.stopRing) this.resetState();
    }

    showProgress({ totalTime, limitTime, typeStr, callback }: Progress): void {
        this.stopRing?.();
        this.typeStr = typeStr;
        this.txt_ms.text = Lang.get(typeStr);
        this.visible = this.pie_done.visible = true;
        const end = clock.now + limitTime * 1000;
        const draw = (): void => {
            const done = totalTime * 1000 - Math.max(0, end - clock.now);
            this.drawMask(done, totalTime * 1000);
            if (clock.now < end) return;
            this.resetState();
            callback?.call();
        };
        this.stopRing = this.every(BEAT, draw);
        draw();
    }

    /** No action runs. */
    resetState(): void {
        this.stopRing?.();
        this.stopRing = null;
        this.typeStr = '';
        this.pie_done.visible = false;
        this.visible = this.realUid !== null;
        this.checkMsTxt();
    }

    /** The ring: clockwise from the top. */
    drawMask(done: number, total: number): void {
        this.pie_done.showSlice(0, (done / total) * 360);
    }

    private checkMsTxt(): void {
        const target = registry.find(this.realUid?.toString())?.fighterObject;
        const isCorpse = target instanceof MonsterObject && target.config.gather > 0;
        this.txt_ms.text = Lang.get(isCorpse ? '搜索尸体' : '可采集');
    }

    private gather(): void {
        const target = registry.find(this.realUid?.toString());
        const record = target?.fighterObject;
        if (!target || !(record instanceof MonsterObject) || this.stopRing) return;
        emIns.selectEntity(target.uid);
        gd.cangbaotu.sendCaiji(target.realUid, record.config);
    }
}
