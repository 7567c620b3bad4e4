/*
 * Draws the text or number it gets as data, centred on a background picture; the class counts
 * nothing down itself, so each new value must be set from outside.
 */
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';

const WIDTH = 558;

/** The banner with a countdown over an instance's map. */
export class CommonInsTimeOut extends ItemRenderer<string | number> {
    private readonly label = new Label();

    override createChildren(): void {
        super.createChildren();
        const image = new Image('com_txt_bgi1');
        this.label.style = '80';
        this.label.align = 'center';
        this.label.y = 9;
        // The label needs the full width too, or centring would have no room to work in.
        for (const part of [this, image, this.label]) part.width = WIDTH;
        this.addChild(image);
        this.addChild(this.label);
        this.touchEnabled = false;
        this.touchChildren = false;
    }

    protected override dataChanged(): void {
        // Null data leaves the last text standing.
        if (this.data !== null) this.label.text = this.data;
    }
}
