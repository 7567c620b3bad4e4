/*
 * Draws a sector that shows a multiplier in place of the usual slot background and count, with a
 * stamp once it has been won.
 */
import { BitmapLabel } from '#kit/BitmapLabel';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { horizontal } from '#kit/layouts';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/**
 * Reaches the renderer as `param` of the slot's data.
 */
export interface MoneyPrize {
    /** 1: it has been won. */
    state: number;
    /** How many times its cost a turn brings, in hundredths. */
    double: number;
}

/** A sector of the wheel that multiplies money. */
export class MoneyDialItem extends BagEquipRender {
    private readonly txt_double = new BitmapLabel('moneyDail_fnt');
    private readonly stamp = Object.assign(new Image('c_txt_ylq'), { x: -10, visible: false });

    override createChildren(): void {
        super.createChildren();
        const times = Object.assign(new Group(), { layout: horizontal({ gap: 1, align: 'center' }), x: 2, y: 38 });
        times.addChild(this.txt_double);
        times.addChild(new Image('activity7-sheet_json.word_lfzp_4'));
        // Neither part takes touches, so a tap on the number or the stamp still goes to the
        // sector.
        for (const part of [times, this.stamp]) this.addChild(Object.assign(part, { touchEnabled: false }));
    }

    setShow(isWon: boolean): void {
        this.stamp.visible = isWon;
    }

    protected override dataChanged(): void {
        super.dataChanged();
        // The base class fills in the slot first; hiding its parts afterwards keeps that from
        // undoing it.
        for (const part of [this.bgImg, this.bgImg0, this.count]) part.visible = false;
        const prize = this.data?.param as MoneyPrize | undefined;
        this.setShow(prize?.state === 1);
        // Hundredths become a factor, so 250 reads as 2.5.
        if (prize?.double) this.txt_double.text = prize.double / 100;
    }
}
