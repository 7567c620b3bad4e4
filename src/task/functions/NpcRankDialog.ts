import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { FunctionTalk } from './FunctionTalk';

/** Somebody who only has something to tell, word for word. */
export class NpcRankDialog extends skinned(FunctionTalk, 'NpcRankDialogSkin') {
    protected override refresh(npc: Row<'npc'>): void {
        this.present(npc, '');
        this.txt_desc.text = npc.depiction;
    }
}
