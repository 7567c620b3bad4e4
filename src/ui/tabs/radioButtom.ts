import { TabButton } from './TabButton';

const WIDTH = 34;
/** It answers so far beside the window, too: no neighbour has anything to tap there. */
const REACH = 24;
/** Height of a tab without a title. */
const EMPTY = 102;
/** From one character to the next, and the room below the last one. */
const [CHARACTER, GAP, BELOW] = [16, 7, 44];
const TOP = 10;
const SIZE = 18;
/** Clear of the tab above, which overlaps this one when it is chosen. */
const TEXT_TOP = 22;

/** A tab at the right edge of a window; its title runs downwards. */
export class radioButtom extends TabButton {
    constructor(width = WIDTH) {
        super('tab_side_off');
        const { radio } = this;
        this.width = width;
        radio.width = width + REACH;
        Object.assign(radio.background, { flipX: true, bottom: TOP, right: REACH });
        Object.assign(radio.caption, { left: 0, right: REACH, top: TEXT_TOP, verticalCenter: Number.NaN });
        Object.assign(radio.caption, { bold: false, lineSpacing: CHARACTER + GAP - SIZE, autoShrink: false });
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const title = [...(this.data?.showDesc ?? '')];
        const { length: n } = title;
        this.radio.label = title.join('\n');
        this.radio.height = this.height = n ? CHARACTER * n + GAP * (n - 1) + TOP + BELOW : EMPTY;
        this.touchChildren = n > 0;
    }
}
