import type { GridData } from '#core/grids/GridData';
import { Image } from '#kit/Image';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** The slot of a reward; extra ones have a mark in the corner. */
export class RecoveryRewardRender extends BagEquipRender {
    private readonly corner = Object.assign(new Image('word_jygtiao_07'), { top: 0, right: 0 });

    protected override dataChanged(): void {
        super.dataChanged();
        const isExtra = (this.data as (GridData & { angle?: boolean }) | null)?.angle === true;
        if (isExtra && !this.corner.parent) this.mainGroup.addChild(this.corner);
        this.corner.visible = isExtra;
    }
}
