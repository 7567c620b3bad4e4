/*
 * Keeps the calls for help that the player can still answer and puts them before him as a prompt.
 * Four kinds of call enter through add, which places the new one in front and starts the single
 * timer over. Answering or dismissing a call goes through removeAssist, which brings up the next
 * one with the time it has left. Changes to the list are announced by a notification.
 */
import type { AssistContract } from '#core/contracts/AssistContract';
import type { AssistCall, In } from '#core/contracts/messages';
import type { AssistEntry } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { clock, type Timer } from '#platform/clock';

/** Who calls for help. */
const CALL = { guild: 0, siege: 1, camp: 2, knockout: 3 } as const;
/**
 * In milliseconds, as the server time and the timer are used here.
 */
const LIFE = 120_000;

/** Calls for help, the newest first; each stands for two minutes. */
export class AssistData extends DataBase implements AssistContract {
    /** New calls open the prompt. */
    notice = true;
    dataList: AssistEntry[] = [];
    private timer: Timer | null = null;

    updateUnionData(data: AssistCall): void {
        this.add(CALL.guild, data);
    }

    updateSbkData(data: In<146006>): void {
        this.add(CALL.siege, data);
    }

    updateZhenYingLuanDouData(data: In<262014>): void {
        this.add(CALL.camp, data);
    }

    updateTaotaisaiData(data: number): void {
        this.add(CALL.knockout, data);
    }

    setNotice(flag: boolean): void {
        this.notice = flag;
        this.sendNotif(Notif.assistPopupSwitched);
    }

    /** The player has answered a call, or sent it away: the next one comes up. */
    removeAssist(entry: AssistEntry): void {
        // Compares by identity: the entry must be the very object from the list, not a copy with
        // the same content.
        this.dataList = this.dataList.filter(one => one !== entry);
        clock.cancel(this.timer);
        const next = this.dataList[0];
        const left = (next?.endTime ?? 0) - DateUtil.serverNow();
        // The list runs from newest to oldest, so if the first call has expired, those behind it
        // have too and the list is emptied. With calls at 0 and 30 seconds, answering the newer
        // one at 40 leaves the older one 80 seconds.
        if (next && left > 0) {
            uim.show(UIType.AssistTip, new UIData(next));
            this.expireIn(left);
        } else this.dataList = [];
        this.sendNotif(Notif.assistQueueChanged);
    }

    /** The player is where he was called to. */
    reachedSiege(): void {
        const call = this.dataList.find(({ dataType }) => dataType === CALL.siege);
        if (!call) return;
        // Must come before removeAssist, which may open the prompt for the next call; hiding
        // afterwards would close that one.
        uim.hide(UIType.AssistTip);
        this.removeAssist(call);
    }

    private add(dataType: number, data: AssistEntry['data']): void {
        const entry = { dataType, data, endTime: DateUtil.serverNow() + LIFE };
        this.dataList.unshift(entry);
        // With the prompt switched off a call is still queued and announced, and it expires like
        // the others.
        if (this.notice) {
            uim.hide(UIType.AssistTip);
            uim.show(UIType.AssistTip, new UIData(entry));
        }
        this.sendNotif(Notif.assistQueueChanged);
        this.expireIn(LIFE);
    }

    /** When the newest call is over, all are. */
    private expireIn(ms: number): void {
        // One timer serves the whole list, so the earlier one has to go or it would clear the list
        // too soon.
        clock.cancel(this.timer);
        this.timer = clock.after(ms, () => {
            this.dataList = [];
            this.sendNotif(Notif.assistQueueChanged);
        });
    }
}
