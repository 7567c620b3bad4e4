import { Group } from '#kit/Group';
import { Image } from '#kit/Image';

const [ARROW_X, WORD_X] = [251, 78];

/** The banner of `Notice8`: an arrow and a word. */
export class Notice8Item extends Group {
    private readonly up = [new Image('te_bg_hoist_1'), new Image('te_word_1')];
    private readonly down = [new Image('te_bg_lower_1'), new Image('te_word_2')];

    constructor() {
        super();
        Object.assign(this, { width: 750, height: 100, pivotY: 50 });
        this.addChild(new Image('te_bg_1'));
        for (const [arrow, word] of [this.up, this.down]) {
            if (arrow) this.addChild(Object.assign(arrow, { x: ARROW_X, pivotY: -11 }));
            if (word) this.addChild(Object.assign(word, { x: WORD_X, pivotY: -14 }));
        }
    }

    set data(up: boolean) {
        for (const part of this.up) part.visible = up;
        for (const part of this.down) part.visible = !up;
    }
}
