import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface BountyTab {
    /** The bounty. */
    value: number;
    showDesc: string;
    hintFlag: boolean;
    /** 2: it has the second look. */
    showtype: number;
}

const LOOKS = { second: ['btn_chosen_02', 'btn_chosen_03'], usual: ['btn_chosen_04', 'btn_chosen_05'] };

/** The tab of a bounty. */
export class XuanShangTabRender extends skinned(ItemRendererBase<BountyTab>, 'XuanShangTabRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.showDesc ?? '';
        this.img_hint.visible = this.data?.hintFlag ?? false;
        this.setSelected(this.selected);
    }

    protected override setSelected(selected: boolean): void {
        const look = this.data?.showtype === 2 ? LOOKS.second : LOOKS.usual;
        this.img_bg.source = look[Number(selected)] ?? '';
    }
}
