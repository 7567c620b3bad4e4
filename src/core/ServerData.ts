import { Heartbeats } from '#net/connection/Heartbeats';
import type { LongLike } from '#net/messages/Long';
import { clock } from '#platform/clock';
import type { ServerContract } from './contracts/ServerContract';
import { DataBase } from './DataBase';
import { gd } from './gd';
import { Notif } from './Notif';

/** Ms by which the server's time changes only if its clock was set anew. */
const CORRECTED = 5000;

/** What the page knows of its connection; the bottom bar shows it. */
const page = globalThis as { networkData?: number };

/** The game server: where it is, its time and its calendar. */
export class ServerData extends DataBase implements ServerContract {
    host = '';
    port = 0;
    /** The account, sent again when the client reconnects. */
    loginName = '';
    reconnecting = false;
    /** The server goes down; the text says why. */
    restartServer = false;
    restartServerMsg = '';
    /** The role's data have arrived. */
    enterComp = false;
    /** Added to the millisecond clock it is the server's time. */
    servertime = 0;

    /** Days since the server opened; the first day is 1. */
    openDay = 0;
    openTime = 0;
    createDay = 0;
    /** Days since the last merge; 0: never merged. */
    hefuDay = 0;
    hefuTime = 0;
    hefuCount = 0;
    hefu = false;
    /** The server's midnight, in ms. */
    curZeroTime = 0;
    /** 1 to 7, Sunday last. */
    curWeekDay = 0;
    private readonly heartbeats = new Heartbeats();

    startHeartBeats(): void {
        this.heartbeats.start();
    }

    stopHeartBeats(): void {
        this.heartbeats.stop();
    }

    /** Takes over the server's time in ms; the answer to a beat also tells how long the way there and back takes. */
    heart(time: LongLike): void {
        const last = this.servertime;
        this.servertime = Number(time) - clock.now;
        if (Math.abs(this.servertime - last) > CORRECTED) gd.skill.skillCDs = {}; // they end by the clock as it was
        const latency = this.heartbeats.answered();
        if (latency === null) return;
        page.networkData = Math.round(latency);
        this.sendNotif(Notif.latencyChanged);
    }
}
