import { Lang } from '#core/Lang';
import type { Button } from '#kit/Button';
import type { UIBase } from '#ui/UIBase';

const EVERY = 200;

/** A button that upgrades by itself until it is tapped again, nothing more can be done, or its page closes. */
export class AutoUpgrade {
    private stop: (() => void) | null = null;

    constructor(
        private readonly page: UIBase,
        private readonly button: Button,
        private readonly canUpgrade: () => boolean,
        private readonly upgrade: () => void,
    ) {
        page.addAutoEventListener(() => (this.stop ? this.stop() : this.start()), button);
    }

    private start(): void {
        const stopTicks = this.page.every(EVERY, () => this.tick());
        this.button.label = Lang.get('停止升级');
        this.stop = this.page.hold(() => {
            stopTicks();
            this.stop = null;
            this.button.label = Lang.get('自动升级');
        });
    }

    /** Also the last time it tries: then the player learns what lacks. */
    private tick(): void {
        if (!this.canUpgrade()) this.stop?.();
        this.upgrade();
    }
}
