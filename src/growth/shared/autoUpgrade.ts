import { Lang } from '#core/Lang';
import type { Button } from '#kit/Button';
import type { UIBase } from '#ui/UIBase';

const EVERY = 200;

/** Lets a button upgrade by itself until it is tapped again, nothing more can be done, or its page closes. */
export function autoUpgrade(page: UIBase, button: Button, canUpgrade: () => boolean, upgrade: () => void): void {
    let stop: (() => void) | null = null;
    /** It tries once more when nothing can be done: so the player learns what lacks. */
    const tick = (): void => {
        if (!canUpgrade()) stop?.();
        upgrade();
    };
    const start = (): void => {
        const stopTicks = page.every(EVERY, tick);
        button.label = Lang.get('停止升级');
        stop = page.hold(() => {
            stopTicks();
            stop = null;
            button.label = Lang.get('自动升级');
        });
    };
    page.addAutoEventListener(() => (stop ? stop() : start()), button);
}
