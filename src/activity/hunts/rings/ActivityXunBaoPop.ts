/*
 * Fits the ring hunt to requests and results of another form. Hunts are asked for through
 * ActivityModel, and the result is a list of row keys, which placesOf turns into places of the
 * ring.
 */
import { cm } from '#core/cm';
import { checkCostItems } from '#core/costs/costs';
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { RingHuntPage } from './RingHuntPage';

/** The hunt for honours. */
export class ActivityXunBaoPop extends skinned(RingHuntPage, 'ActivityXunBaoPopSkin') {
    protected override readonly famous = 40044001;

    override refr(): void {
        super.refr();
        this.img_title.source = 'word_rycj_1';
    }

    protected override get counted(): number {
        return gd.xunbao.xunbaoCounts;
    }

    protected override pay(times: 1 | 10): boolean {
        const isPaid = checkCostItems(this.costOf(times), true, false, true);
        // The server gets 1 for a single hunt and 2 for ten, not the number of hunts.
        if (isPaid) ActivityModel.ins().send138(this.actMsg.id, times === 1 ? 1 : 2);
        return isPaid;
    }

    /** It names the rows of the prizes. */
    protected override placesOf(result: unknown): number[] | null {
        // Null makes the page pass over the news, while an empty list still counts as a result.
        if (!Array.isArray(result)) return null;
        const { shownTreasures: shown } = this;
        return result.flatMap(key => {
            const row = cm.treasuryReward[this.actMsg.id]?.[Number(key)];
            // Both sides take their rows from the same table, so includes can compare objects. A
            // row that isn't on the ring drops out.
            return row && shown.includes(row) ? shown.indexOf(row) : [];
        });
    }
}
