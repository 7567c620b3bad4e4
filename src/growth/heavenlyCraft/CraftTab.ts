import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface CraftPage {
    name: string;
    hint: () => boolean;
}

/** The tab of a kind of gear, over a page of the heavenly craft. */
export class CraftTab extends skinned(ItemRendererBase<CraftPage>, 'CraftTabSkin') {
    /** The red dot may have changed. */
    showHint(): void {
        this.updateHint(this, this.data?.hint() === true, 0, 2);
    }

    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        this.showHint();
    }
}
