/*
 * Keeps the latest server answers about the siege between servers and about the castle donations,
 * and tells listening windows when they change. Each update method stores its record before it
 * sends its notification, so a listener that reads the fields at once finds the new state. The
 * siege records are null until the first answer, while the donation record starts with zeros and
 * an empty list and can be read without a check.
 */
import { cm } from '#core/cm';
import type { KuafuSbkContract } from '#core/contracts/KuafuSbkContract';
import type { In } from '#core/contracts/messages';
import { UnionConst } from '#core/contracts/UnionContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { CrossShabakeModel } from '#net/messages/groups/CrossShabakeModel';
import { ShachengjuanxianModel } from '#net/messages/groups/ShachengjuanxianModel';

/** The activity that takes donations for the castle. */
export const DONATION = 86;
/**
 * The same table also holds the rewards for places among the donors; `type` tells the two kinds of
 * rows apart.
 */
const GOAL = 2;

/** What a lifetime's donations reach, the smallest first. */
export const donationGoals = (): Row<'shaChengJuanXian'>[] =>
    Object.values(cm.shaChengJuanXian)
        .filter(({ type }) => type === GOAL)
        .sort((a, b) => Number(a.goal) - Number(b.goal));

/** The siege between servers, and the donations for the castle. */
export class KuafuSbkData extends DataBase implements KuafuSbkContract {
    kfSbkMapInfo: In<146002> | null = null;
    kfSbkDefenceInfo: In<146003> | null = null;
    kfSbkInfo: In<146004> | null = null;
    /** The leader of the guild that holds the castle, and his deputies. */
    kfSbkLeaderBean: KuafuSbkContract['kfSbkLeaderBean'] = null;
    kfSbkSecondBean: KuafuSbkContract['kfSbkSecondBean'] = null;
    kfSbkThirdBean: KuafuSbkContract['kfSbkThirdBean'] = null;
    unionHZName = '';
    unionName = '';
    resShaChengJuanXianInfoMessage: In<234003> = { count: 0, oldcount: 0, shaChengJuanXianBean: [] };

    override sendLoginReq(): void {
        ShachengjuanxianModel.ins().send2(DONATION);
    }

    /** The benefit of the player's lifetime donations; 0: none yet. */
    getJuanXianBuff(): number {
        const { oldcount } = this.resShaChengJuanXianInfoMessage;
        // Relies on the ascending order of `donationGoals`: with goals of 100, 500 and 1000 and an
        // `oldcount` of 600, the filter keeps the first two and `pop` takes the benefit of 500.
        return (
            donationGoals()
                .filter(({ goal }) => Number(goal) <= oldcount)
                .pop()?.buffid ?? 0
        );
    }

    updateMapPanelInfo(record: In<146002>): void {
        this.kfSbkMapInfo = record;
        this.sendNotif(Notif.crossSiegeMapPanel);
        // A record that has not come yet and a state of 0 both lead to this request.
        if (!this.kfSbkInfo?.state) CrossShabakeModel.ins().send5();
    }

    updateDefenceSiegeInfo(record: In<146003>): void {
        this.kfSbkDefenceInfo = record;
        this.sendNotif(Notif.crossSiegeDefence);
    }

    updateSbkPanelInfo(record: In<146004>): void {
        this.kfSbkInfo = record;
        // Without this reset, people from the previous record would stay in posts that are now
        // empty, and the test for a free deputy's place below would fail.
        this.kfSbkLeaderBean = this.kfSbkSecondBean = this.kfSbkThirdBean = null;
        for (const person of record.leaderBean) {
            if (person?.position === UnionConst.UNION_HZ) {
                this.kfSbkLeaderBean = person;
                this.unionHZName = person.name;
                this.unionName = person.unionName;
            } else if (person?.position === UnionConst.UNION_FHZ) {
                // The first deputy in the list fills the second post, the next one the third.
                if (this.kfSbkSecondBean) this.kfSbkThirdBean = person;
                else this.kfSbkSecondBean = person;
            }
        }
        this.sendNotif(Notif.crossSiegeStateArrived);
    }

    updateShaChengJuanXian(record: In<234003>): void {
        this.resShaChengJuanXianInfoMessage = record;
        this.sendNotif(Notif.siegeDonationsChanged);
    }
}
