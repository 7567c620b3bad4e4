/*
 * Holds the server's latest answers about the siege between servers and tells the interface when
 * one has arrived. Each update method stores its record before it sends the notification, so
 * listeners read the new state. From the siege record it also picks out the leader and up to two
 * deputies for direct access. The donations are requested at login, and getJuanXianBuff works out
 * their benefit from the stored answer and the table.
 */
import { cm } from '#core/cm';
import type { KuafuSbkContract } from '#core/contracts/KuafuSbkContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { blankAnswer } from '#net/messages/catalogue';
import { CrossShabakeModel } from '#net/messages/groups/CrossShabakeModel';
import { ShachengjuanxianModel } from '#net/messages/groups/ShachengjuanxianModel';

type Leader = NonNullable<In<146004>['leaderBean'][number]>;

/** Positions in a guild. */
const [LEADER, DEPUTY] = [20, 15];
const DONATIONS = 86;
/** Rows of donations whose benefit depends on the total. */
const TOTAL = 2;

/** The siege between servers: its map, who holds the city, and what was given for it. */
export class KuafuSbkData extends DataBase implements KuafuSbkContract {
    kfSbkMapInfo: In<146002> | null = null;
    kfSbkDefenceInfo: In<146003> | null = null;
    kfSbkInfo: In<146004> | null = null;
    kfSbkLeaderBean: Leader | null = null;
    kfSbkSecondBean: Leader | null = null;
    kfSbkThirdBean: Leader | null = null;
    /** Name of the leader whose guild holds the city. */
    unionHZName = '';
    unionName = '';
    /**
     * Starts as a blank answer rather than null, so getJuanXianBuff can read it before the server
     * has replied.
     */
    resShaChengJuanXianInfoMessage: In<234003> = blankAnswer(234003);

    override sendLoginReq(): void {
        ShachengjuanxianModel.ins().send2(DONATIONS);
    }

    updateMapPanelInfo(record: In<146002>): void {
        this.kfSbkMapInfo = record;
        this.sendNotif(Notif.crossSiegeMapPanel);
        // The further request goes out while no siege record is held or its state is 0; with any
        // other state the map update sends nothing.
        if (!this.kfSbkInfo?.state) CrossShabakeModel.ins().send5();
    }

    updateDefenceSiegeInfo(record: In<146003>): void {
        this.kfSbkDefenceInfo = record;
        this.sendNotif(Notif.crossSiegeDefence);
    }

    updateSbkPanelInfo(record: In<146004>): void {
        this.kfSbkInfo = record;
        // Cleared first, because the new record may lack a leader or deputy whom the previous one
        // had.
        this.kfSbkLeaderBean = this.kfSbkSecondBean = this.kfSbkThirdBean = null;
        for (const leader of record.leaderBean) {
            if (leader?.position === LEADER) {
                this.kfSbkLeaderBean = leader;
                this.unionHZName = leader.name;
                this.unionName = leader.unionName;
            } else if (leader?.position === DEPUTY) {
                // Deputies fill the places in the order of the record: the first becomes second, a
                // later one third.
                if (this.kfSbkSecondBean) this.kfSbkThirdBean = leader;
                else this.kfSbkSecondBean = leader;
            }
        }
        this.sendNotif(Notif.crossSiegeStateArrived);
    }

    updateShaChengJuanXian(record: In<234003>): void {
        this.resShaChengJuanXianInfoMessage = record;
        this.sendNotif(Notif.siegeDonationsChanged);
    }

    /** The benefit that all donations have earned so far; 0: none. */
    getJuanXianBuff(): number {
        const { oldcount } = this.resShaChengJuanXianInfoMessage;
        // Only goals already reached by the total count, and the highest of them wins: with goals
        // 100, 500 and 1000 and a total of 600, the row for 500 gives the benefit.
        const reached = Object.values(cm.shaChengJuanXian).filter(
            ({ type, goal }) => type === TOTAL && Number(goal) <= oldcount,
        );
        // Goals are converted for sorting because as text '1000' would come before '500'.
        return reached.sort((a, b) => Number(a.goal) - Number(b.goal)).at(-1)?.buffid ?? 0;
    }
}
