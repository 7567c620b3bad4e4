import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcDlvAndWgItem2 } from './NpcDlvAndWgItem2';
import { TravelTalk } from './TravelTalk';
import { wayGetsOf } from './teleports';

/** A talk that stays open while the player chooses among many teleports. */
export class NpcDeliverAndWaygetNew extends skinned(TravelTalk, 'NpcDelverAndWayGetNewSkin') {
    protected override readonly heights = { bare: 246, teleport: 44 };

    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = NpcDlvAndWgItem2;
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.present(npc, npc.depiction, wayGetsOf(npc));
    }
}
