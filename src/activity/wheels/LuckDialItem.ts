/*
 * Lays a tilted "won" stamp, hidden at first and deaf to touches, over an ordinary item slot.
 */
import { Image } from '#kit/Image';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import type { PrizeState } from '#ui/slots/LuckDialItem52';

/** A prize on a wheel; one that was won has a stamp. */
export class LuckDialItem extends BagEquipRender {
    private readonly stamp = new Image('com_txt_ylq2');

    override createChildren(): void {
        super.createChildren();
        this.addChild(Object.assign(this.stamp, { x: -10, y: 27, rotation: -20, visible: false, touchEnabled: false }));
    }

    setShow(isWon: boolean): void {
        this.stamp.visible = isWon;
    }

    /**
     * The stamp is set on every change of data, so a slot that gets another prize, or none, loses
     * the stamp of the one before.
     */
    protected override dataChanged(): void {
        super.dataChanged();
        this.setShow((this.data?.param as PrizeState | undefined)?.state === 1);
    }
}
