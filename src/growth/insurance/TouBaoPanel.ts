/*
 * Lists the pieces that aren't insured yet, shows the price for the chosen one and sends the
 * request to insure it. InsurancePage does the listing and empties the choice after success, so
 * the next request needs a new choice.
 */
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { InsureequipModel } from '#net/messages/groups/InsureequipModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { InsurancePage } from './InsurancePage';

/** Insures a piece of equipment. */
export class TouBaoPanel extends skinned(InsurancePage, 'TouBaoPanelSkin') {
    protected override readonly isInsured = false;
    protected override readonly about = 2603;
    protected override readonly outcome = [Notif.equipInsured, 'succeed/toubao'] as const;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            // Stops here while no piece is chosen, so `send1` gets a real lid.
            if (!this.chosenLid) return ncm.err(Lang.get('请先选择装备'));
            InsureequipModel.ins().send1(this.chosenLid);
        }, this.btn_tb);
    }

    protected override termsOf({ cost }: Row<'cover'>): UseConsumptionOb {
        return new UseConsumptionOb(cost, '', null, false, false, true, 0, false, false);
    }
}
