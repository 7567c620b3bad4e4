import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { XuanShangContract } from '#core/contracts/XuanShangContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { returnDelay } from '#core/returnDelay';
import { BossModel } from '#net/messages/groups/BossModel';
import { BossChallengeRadio } from './BossChallengeRadio';
import { Category, rowsOf } from './bossRows';
import { dropsLeft, firstNumber, isBack } from './monsters';

/** What `bountyArrived` carries on touch screens, and elsewhere: the button of the bounties. */
const BUTTON = { touch: 105, mouse: 58 };
const MINUTE = 60_000;

/** The player's bounties, and how many bosses of the boss lists live. */
export class XuanShangData extends DataBase implements XuanShangContract {
    allTypeData: Dict<NonNullable<In<108001>[number]>> = {};
    /** Every bounty that the server told of is claimed. */
    finishXuanShang = true;
    /** The first bounty that is not claimed. */
    minType: number | undefined;
    /** Bounty -> its reward waits. */
    hintData: Dict<boolean> = {};
    /** Bounty -> monster -> kills. */
    killData: Dict<Dict<number>> = {};
    mapMonsterNum: Dict<NonNullable<In<108004>['countList'][number]>> = {};
    /** Boss -> when it is back, in seconds of the server; what is over stays. */
    mapMonster1Time: Dict<{ monsterId: number; reliveTime: number }> = {};
    allNumData: Dict<NonNullable<In<108007>[number]>> = {};
    typeNumData: Dict<In<108012>['countList']> = {};
    /** Rows that the player has pinned, in the server's order. */
    shoulingtoparr: number[] = [];
    shoulingtopdic: Dict<boolean> = {};

    override sendLoginReq(): void {
        BossModel.ins().send18();
    }

    setXuanShangData(bounties: In<108001>): void {
        this.minType = undefined;
        this.finishXuanShang = true;
        for (const bounty of bounties) {
            if (!bounty) continue;
            const { type, hasDraw, killInfoList, killCount } = bounty;
            this.allTypeData[type] = bounty;
            this.hintData[type] = !hasDraw && !killInfoList.includes(0);
            if (hasDraw) continue;
            this.minType ??= type;
            this.finishXuanShang = false;
            this.killData[type] = Object.fromEntries(
                killCount.flatMap(kills => (kills ? [[kills.key, kills.value]] : [])),
            );
        }
        this.sendNotif(Notif.bountyArrived, Capability.mobileUI ? BUTTON.touch : BUTTON.mouse);
    }

    setMapMonsterNumber({ countList, type }: In<108004>): void {
        let alive = 0;
        for (const count of countList) {
            if (!count) continue;
            this.mapMonsterNum[count.mapId] = count;
            alive += count.count;
        }
        const total = this.allNumData[type];
        if (total && total.liveCount !== alive) {
            total.liveCount = alive;
            this.sendNotif(Notif.bossTotalsChanged);
        }
        this.sendNotif(Notif.bossMapCountsChanged);
    }

    setMapMonsterTime(maps: In<108005>): void {
        for (const map of maps)
            for (const boss of map?.bossInfo ?? []) if (boss) this.mapMonster1Time[boss.monsterId] = boss;
        this.sendNotif(Notif.bossRespawnTimesChanged);
    }

    setAllCsNumData(totals: In<108007>): void {
        for (const total of totals) if (total) this.allNumData[total.type] = total;
        this.sendNotif(Notif.bossTotalsChanged);
    }

    setshoulingtop(rows: In<108009>): void {
        this.shoulingtoparr = rows;
        this.shoulingtopdic = Object.fromEntries(rows.map(row => [row, true]));
        this.sendNotif(Notif.pinnedBossesChanged);
    }

    setType4BossData({ type, countList }: In<108012>): void {
        this.typeNumData[type] = countList;
        this.sendNotif(Notif.bossRowCountsArrived);
    }

    /** A reward waits that the player may take. */
    checkHint(): boolean {
        return Object.entries(this.hintData).some(([type, waits]) => {
            const row = cm.xuanShang[type];
            return waits && row !== undefined && Logic.checkCondition(row.condition2);
        });
    }

    isXsAllComplete(): boolean {
        return Object.values(cm.xuanShang).every(({ type }) => this.allTypeData[type]?.hasDraw);
    }

    /** How many minutes a monster stays away. */
    getRelTime(reliveDelay: string | number): number {
        return Math.ceil(returnDelay(reliveDelay) / MINUTE);
    }

    /** A welfare boss can be fought now, and still drops something for the player. */
    checkFuLiBossGuiShuTimes(): boolean {
        if (!Logic.checkOpenLevel(UIType.BossChallengePop, BossChallengeRadio.Fuli)) return false;
        const open = rowsOf(Category.welfare).filter(({ condition, deliver }) => {
            const way = cm.deliver[firstNumber(deliver)];
            return way !== undefined && Logic.checkCondition(condition) && Logic.checkCondition(way.condition);
        });
        return dropsLeft(firstNumber(open[0]?.showid)) > 0 && open.some(({ showid }) => isBack(firstNumber(showid)));
    }
}
