/*
 * Fills one group's row: two labels from its first entry, and the names of all its entries, one to
 * a line. An absent or empty group changes nothing.
 */
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const HEAD = 56;

/** Prizes that are equally precious, and how likely they are together. */
export class XunBaoGailvRender extends skinned(
    ItemRendererBase<readonly Row<'treasureProbability'>[]>,
    'XunBaoGailvRenderSkin',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        const [first] = data ?? [];
        if (!data || !first) return;
        this.txt_group.text = first.showGroup;
        this.txt_ran.text = first.showID;
        this.txt_item.text = data.map(({ showName }) => showName).join('\n');
        // Measured once the names are in: a text 40 high makes the row 96.
        this.height = this.txt_item.textHeight + HEAD;
    }
}
