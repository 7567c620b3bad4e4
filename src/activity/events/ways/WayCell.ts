import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A way to an event. */
export interface Way {
    row: Row<'deliver'>;
    isOpen: boolean;
    go: () => void;
}

/** A card with a way to an event. */
export class WayCell extends skinned(ItemRendererBase<Way>, 'ActivityTeShuShuaGuaiRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => this.data?.go());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { row, isOpen } = this.data;
        this.txt_name.text = row.showName;
        this.txt_text.text = row.showText;
        this.btn_go.enabled = isOpen;
        this.img_map.alpha = isOpen ? 1 : 0.4;
    }
}
