import type { ItemGridData } from '#core/grids/ItemGridData';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

const TITLE = TextStyle.good;

/** A slot's thing, with what stands over it. */
export interface IceReward extends ItemGridData {
    title?: string;
    /** The goal is reached, or some of the treasure is left. */
    isStamped?: boolean;
}

/** A reward of the secret realm: its goal over it, and a stamp on it. */
export class IceRewardRender extends BagEquipRender {
    private readonly title = new Label();
    private readonly stamp = new Image('word_bqzy_01');

    override createChildren(): void {
        super.createChildren();
        Object.assign(this.title, { y: -20, left: 0, right: 0, align: 'center', size: 18, stroke: 2 });
        Object.assign(this.title, { color: getCol(TITLE), touchEnabled: false });
        Object.assign(this.stamp, { horizontalCenter: 0, verticalCenter: 0, touchEnabled: false });
        this.addChild(this.title);
        this.addChild(this.stamp);
    }

    override dataChanged(): void {
        super.dataChanged();
        const { title = '', isStamped = false } = (this.data ?? {}) as Partial<IceReward>;
        this.title.text = title;
        this.stamp.visible = isStamped;
    }
}
