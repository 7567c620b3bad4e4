import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A position of the zodiac, with its level. */
export class LgPossCell extends skinned(ItemRendererBase<number>, 'LgPosCellSkin') {
    protected override toInitDataBase(): void {
        const position = this.data ?? 0;
        this.img_icon.source = `sg_icon_chinese_zodiac_${position}`;
        this.txt_lv.text = `Lv.${gd.linggenshenghua.getLvByPos(position)}`;
    }

    protected override selectedChanged(): void {
        this.img_chose.visible = this.selected;
    }
}
