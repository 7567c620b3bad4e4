/*
 * Lists the insured pieces, shows what comes back for the chosen one and sends the request that
 * ends its insurance. Listing, choosing and the clip at the end are inherited from InsurancePage;
 * this class adds the button and the terms.
 */
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { InsureequipModel } from '#net/messages/groups/InsureequipModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { InsurancePage } from './InsurancePage';

/** Style of what comes back: it needs no money. */
const GAIN = TextStyle.good;

/** Gives up the insurance of a piece for a part of its price. */
export class QiBaoPanel extends skinned(InsurancePage, 'QiBaoPanelSkin') {
    protected override readonly isInsured = true;
    protected override readonly about = 2604;
    protected override readonly outcome = [Notif.insuranceAbandoned, 'succeed/qibao'] as const;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            // With an empty slot the player gets a message and no request is sent.
            if (!this.chosenLid) return ncm.err(Lang.get('请先选择装备'));
            InsureequipModel.ins().send3(this.chosenLid);
        }, this.btn_qb);
    }

    /**
     * The amount that comes back is `cost2` of the row, not `cost`, which is the price of
     * insuring.
     */
    protected override termsOf({ cost2 }: Row<'cover'>): UseConsumptionOb {
        return new UseConsumptionOb(cost2, '返还：', GAIN);
    }
}
