import { CommonInsTimeOut } from '#core/CommonInsTimeOut';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { baseLayer } from '#core/MainLayer';
import { VekGame } from '#core/VekGame';
import { Timers } from './Timers';

const LAYER = 800;
const SECOND = 1000;

/** The countdown over the map. */
export class Banner {
    private view: CommonInsTimeOut | null = null;
    private readonly timers = new Timers();

    /** `left`: how many seconds are left. */
    countDown(left: () => number): void {
        this.timers.clear();
        this.show(left());
        if (left() <= 0) return;
        this.timers.every(SECOND, () => {
            const seconds = left();
            this.show(seconds);
            if (seconds <= 0) this.timers.clear();
        });
    }

    close(): void {
        this.timers.clear();
        this.view?.removeFromParent();
        this.view?.dispose();
        this.view = null;
    }

    private show(seconds: number): void {
        this.view ??= this.open();
        this.view.data = `${Lang.get('结束倒计时： ')}${DateUtil.getTimeStrHMS(Math.max(0, seconds))}`;
    }

    private open(): CommonInsTimeOut {
        const view = new CommonInsTimeOut();
        view.horizontalCenter = 0;
        view.y = Math.floor(VekGame.Instance.getStageHeight() / 5);
        return baseLayer.getLayerByUIType(LAYER).addChild(view);
    }
}
