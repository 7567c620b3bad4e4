/*
 * Draws the bars of a plate, each as a background with a filled part on it, in one list of quads.
 * Callers change part, isShown and height on the PlateBar objects, but nothing is seen of it until
 * redraw, which compares a string of these values with the last one drawn.
 */
import { type Quad, QuadView } from '#platform/text/QuadView';
import { platePicture } from './plateSheet';

const BACKGROUND = 'empty_blood';

/** One bar of a name plate. */
export class PlateBar {
    /** How full it is, 0 to 1. */
    part = 1;
    isShown = false;
    /** Above the feet. */
    height = 0;

    constructor(readonly picture: string) {}
}

/** All bars over one entity, drawn as one object. */
export class PlateBars extends QuadView {
    readonly blood = new PlateBar('red_blood');
    readonly shield = new PlateBar('public_target_nl');
    /**
     * Shares the shield's picture; only its height tells the two apart.
     */
    readonly inner = new PlateBar('public_target_nl');
    private drawn = '';

    /** Draws what has changed. */
    redraw(): void {
        if (this.destroyed) return;
        const bars = [this.blood, this.shield, this.inner].filter(({ isShown }) => isShown);
        const state = bars.map(({ picture, part, height }) => `${picture} ${part} ${height}`).join();
        if (state === this.drawn) return;
        const quads: Quad[] = [];
        let isComplete = true;
        for (const { picture, part, height } of bars) {
            const background = platePicture(BACKGROUND, this.drawAgain);
            const texture = platePicture(picture, this.drawAgain);
            isComplete &&= background !== null && texture !== null;
            for (const [shown, share] of [
                [background, 1],
                [texture, part],
            ] as const) {
                if (!shown || !share) continue;
                // Taken from the full width, so the left edge stays put: 60 wide at part 0.25 runs
                // from -30 to -15.
                const x = -Math.floor(shown.width / 2);
                quads.push({
                    texture: shown,
                    color: 0xffffff,
                    x,
                    y: -height,
                    width: shown.width * share,
                    height: shown.height,
                });
            }
        }
        // With a picture still missing the state isn't kept, or drawAgain would find the same bars
        // unchanged and leave them incomplete.
        this.drawn = isComplete ? state : '';
        this.show(quads);
    }

    private readonly drawAgain = (): void => this.redraw();
}
