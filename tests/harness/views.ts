import { Capability } from '#core/Capability';
import { ncm, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { VekGame } from '#core/VekGame';
import type { Control } from '#kit/Control';
import { stage } from '#platform/stage';
import { AudioManager } from '#ui/sound/AudioManager';
import { provideViews } from '#ui/start';
import { openScreen } from './screen';

/**
 * The stage with its layers, windows, alerts and tips, as the running client has them; models know nothing.
 * `classes`: what `uim` finds by name.
 */
export async function openViews(classes: Record<string, unknown>, width = 1280, height = 720) {
    const screen = await openScreen(width, height);
    const { Instance: game } = VekGame;
    if (!game.offsetView.parent) {
        provideViews({ find: name => classes[name] });
        baseLayer.initContainer(game.offsetView);
        uim.init();
        ncm.init();
        AudioManager.Instance.isSoundMute = true;
        stage.onResize(() => game.onResizeHandler());
    }
    Capability.mobileUI = false;
    screen.root.addChild(game.offsetView);
    game.onResizeHandler();
    return Object.assign(Object.create(screen) as typeof screen, {
        /** Taps the middle of a control. */
        tapOn(control: Control): void {
            const { x, y } = control.toStage(control.width / 2, control.height / 2);
            screen.tap(x, y);
        },
    });
}
