import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface WineTable {
    id: number;
    /** Whether somebody has it. */
    name: string;
    /** What it multiplies. */
    paodian: string;
    color: number;
}

/** A wine table in the list of the event. */
export class JiQingPaoDianRender extends skinned(ItemRendererBase<WineTable>, 'JiQingPaoDianRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { name, paodian, color } = this.data;
        this.txt_name.text = name;
        this.txt_paodian.text = paodian;
        this.txt_name.color = this.txt_paodian.color = getCol(color);
    }
}
