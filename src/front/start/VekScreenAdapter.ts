/*
 * Corrects the computed stage size in place, in the fixedWide mode only. In a WX host it also
 * converts the notch and the menu button from screen pixels to stage units, each once.
 */
import { qufu } from '#front/qufu';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { clock } from '#platform/clock';
import { host } from '#platform/host';
import { type ScaleMode, ScreenAdapter, type StageSize } from '#platform/screen';

/** A mini-game host knows late where its menu button is. */
const MENU_BUTTON_AFTER = 2500;
const BESIDE_MENU = 20;

/** Keeps the stage within the size that the page allows, and turns what a mini-game host covers into units. */
export class VekScreenAdapter extends ScreenAdapter {
    protected override adjust(size: StageSize, mode: ScaleMode, factor: number): void {
        if (mode !== 'fixedWide') return;
        const [width, height] = [numberOf(js_gameVars.gameWidth), numberOf(js_gameVars.gameHeight)];
        // Zero, or a setting that is no number, means no limit.
        if (width > 0) size.stageWidth = Math.min(size.stageWidth, width);
        if (height > 0) size.stageHeight = Math.min(size.stageHeight, height);
        if (!isOn(js_gameVars.isWX) || !factor) return;
        const notch = numberOf(js_gameVars.adaptationBang);
        if (!qufu.initedAdaptationBang && notch > 0) {
            // The result overwrites its own input, so a second pass would divide again: 60 pixels
            // at factor 0.5 become 120 units, then 240.
            qufu.initedAdaptationBang = true;
            js_gameVars.adaptationBang = Math.round(notch / factor);
        }
        if (qufu.initedAdaptationMenuBtn) return;
        qufu.initedAdaptationMenuBtn = true;
        clock.after(MENU_BUTTON_AFTER, () => {
            const button = host.menuButton();
            if (!button) return;
            const across = numberOf(js_gameVars.wxSystemInfo?.screenWidth);
            // On a screen 400 wide, a button whose left edge is at 300 gives (400 - 300 + 20) /
            // 0.5 = 240 units.
            js_gameVars.adaptationMenuBtn = Math.round((across - button.left + BESIDE_MENU) / factor);
            js_gameVars.menuBtnBottom = Math.round(button.bottom / factor);
        });
    }
}
