import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** Room at the right edge for the map, and for the arrow that unfolds the activity buttons. */
const MAP = 186;

/** How a defence stands: its wave, who is left of it, the score, and the time. */
export abstract class DefencePanel extends skinned(UIBase, 'DefencePanelSkin') {
    private overTime = 0;
    private stopCount: (() => void) | null = null;

    override refr(): void {
        super.refr();
        this.overTime = 0;
        this.showTime(0);
        this.followTime();
    }

    override onResize(width: number): void {
        this.x = width - this.width - MAP;
        this.y = 0;
    }

    /** When the fight is over, the end moves to the moment at which everybody is put out. */
    protected followTime(): void {
        const { endTime } = gd.arpgInst;
        if (endTime === this.overTime) return;
        this.stopCount?.();
        this.overTime = endTime;
        this.stopCount = this.countDown(endTime, left => this.showTime(left));
    }

    protected showWave(wave: number, waves: number): void {
        this.label_wave.text = Lang.get('第{0}波，共{1}波', wave, waves);
    }

    private showTime(left: number): void {
        this.label_time.text = left > 0 ? DateUtil.getLeftTimeStr4(left) : '00:00';
    }
}
