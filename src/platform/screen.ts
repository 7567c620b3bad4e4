/** How the content of `contentWidth` x `contentHeight` meets the screen. */
export type ScaleMode =
    'exactFit' | 'fixedHeight' | 'fixedWidth' | 'noBorder' | 'showAll' | 'fixedNarrow' | 'fixedWide' | 'noScale';

export interface StageSize {
    stageWidth: number;
    stageHeight: number;
    displayWidth: number;
    displayHeight: number;
}

/** Every window fits into this. */
const CONTENT_WIDTH = 1280;
const CONTENT_HEIGHT = 720;
/** Larger desktop pages show more of the world until this; from there on everything grows. */
const MOST_ROOM = 1.5;

/** What must fit onto a page of this size, in units. A unit of a desktop page is a pixel, as far as windows stay readable. */
export function contentSize(isPhone: boolean, across: number, down: number): [width: number, height: number] {
    const room = Math.min(MOST_ROOM, across / CONTENT_WIDTH, down / CONTENT_HEIGHT);
    const factor = isPhone ? 1 : Math.max(1, room);
    return [Math.round(CONTENT_WIDTH * factor), Math.round(CONTENT_HEIGHT * factor)];
}

/** Turns the screen's size into the stage's size; extend it and set `stage.adapter` to change the rules. */
export class ScreenAdapter {
    calculateStageSize(
        mode: ScaleMode,
        screenWidth: number,
        screenHeight: number,
        contentWidth: number,
        contentHeight: number,
    ): StageSize {
        const horizontal = screenWidth / contentWidth || 0;
        const vertical = screenHeight / contentHeight || 0;
        const wide = horizontal > vertical;
        const size: StageSize = {
            stageWidth: contentWidth,
            stageHeight: contentHeight,
            displayWidth: screenWidth,
            displayHeight: screenHeight,
        };
        const { round } = Math;
        switch (mode) {
            case 'exactFit':
                break;
            case 'fixedHeight':
                size.stageWidth = round(screenWidth / vertical);
                break;
            case 'fixedWidth':
                size.stageHeight = round(screenHeight / horizontal);
                break;
            case 'noBorder':
                if (wide) size.displayHeight = round(size.stageHeight * horizontal);
                else size.displayWidth = round(size.stageWidth * vertical);
                break;
            case 'showAll':
                if (wide) size.displayWidth = round(size.stageWidth * vertical);
                else size.displayHeight = round(size.stageHeight * horizontal);
                break;
            case 'fixedNarrow':
                if (wide) size.stageWidth = round(screenWidth / vertical);
                else {
                    size.stageHeight = round(screenHeight / horizontal);
                    size.displayHeight = round(size.stageHeight * horizontal);
                }
                break;
            case 'fixedWide':
                if (wide) {
                    size.stageWidth = round(screenWidth / vertical);
                    size.displayWidth = round(size.stageWidth * vertical);
                } else size.stageHeight = round(screenHeight / horizontal);
                break;
            default:
                size.stageWidth = screenWidth;
                size.stageHeight = screenHeight;
        }
        this.adjust(size, mode, wide ? vertical : horizontal);
        return {
            stageWidth: even(size.stageWidth),
            stageHeight: even(size.stageHeight),
            displayWidth: even(size.displayWidth),
            displayHeight: even(size.displayHeight),
        };
    }

    /** For subclasses: caps the size before it is made even. `factor`: screen pixels per stage unit. */
    protected adjust(_size: StageSize, _mode: ScaleMode, _factor: number): void {}
}

const even = (size: number): number => (size % 2 === 1 ? size + 1 : size);
