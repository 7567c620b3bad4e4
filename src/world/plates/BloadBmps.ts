/*
 * Paints a line of hit points as a row of small pictures, one for each character. A new value
 * becomes a string of signs, and only a changed string is drawn again. A picture that platePicture
 * can't give yet is skipped, and drawAgain goes along to build the row anew.
 */
import { Html } from '#core/Html';
import { type Quad, QuadView } from '#platform/text/QuadView';
import { platePicture } from './plateSheet';

const PICTURES = 'zbload';
/** Neighbours overlap by a pixel. */
const OVERLAP = 1;
const BETWEEN = '-';
/** Warrior, mage, Taoist. */
const CAREERS = ['', 'Z', 'F', 'D'];

/** Hit points in painted digits: "1200/3.5W", and for experts career and level behind them. */
export class BloadBmps extends QuadView {
    bmpWidth = 0;
    private signs = '';

    setBload(hp: string, max: string, extra: string, hasCareer = false, career = 1): void {
        const numbers = Html.numToWan7(Number(hp)) + BETWEEN + Html.numToWan7(Number(max));
        // Career 2 with extra "80" adds "-F80"; a career outside the list adds no letter.
        const signs = hasCareer ? numbers + BETWEEN + (CAREERS[career] ?? '') + extra : numbers;
        if (signs === this.signs) return;
        this.signs = signs;
        this.redraw();
    }

    clearAll(): void {
        this.signs = '';
        this.redraw();
    }

    dispose(): void {
        this.destroy();
    }

    private redraw(): void {
        if (this.destroyed) return;
        const quads: Quad[] = [];
        let x = 0;
        for (const sign of this.signs) {
            const texture = platePicture(PICTURES + sign, this.drawAgain);
            if (!texture) continue;
            const { width, height } = texture;
            quads.push({ texture, color: 0xffffff, x, y: 0, width, height });
            x += width - OVERLAP;
        }
        // Three pictures 10 wide stand at 0, 9 and 18, so x ends at 27 and the pivot at 13.
        this.bmpWidth = x;
        this.pivot.x = Math.floor(x / 2);
        this.show(quads);
    }

    private readonly drawAgain = (): void => this.redraw();
}
