import { Image } from '#kit/Image';
import { BagEquipRender52 } from './BagEquipRender52';

/** `param` of what the prize of a wheel shows. */
export interface PrizeState {
    /** 1: it has been won. */
    state: number;
}

/** A prize on a wheel; one that was won has a stamp. */
export class LuckDialItem52 extends BagEquipRender52 {
    private stamp: Image | null = null;

    protected override dataChanged(): void {
        super.dataChanged();
        const state = (this.data?.param as PrizeState | undefined)?.state;
        if (state === 1) this.stamp ??= this.addChild(Object.assign(new Image('word_bqzy_01'), { x: 0, y: 16 }));
        if (this.stamp) this.stamp.visible = state === 1;
    }
}
