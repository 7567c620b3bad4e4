import { DateUtil } from '#core/DateUtil';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { clock, type Timer } from '#platform/clock';
import { gameArea } from '../gameArea';

const [LETTERS, BEHIND] = [280, 115];

/** Counts the seconds until the battle of the camps. */
export class BiqiRemindNotice {
    /** When it begins, in ms of the server. */
    private timenum = 0;
    private timekey: Timer | null = null;
    private readonly before = new Image('hgfight_campTipwz1');
    private readonly after = new Image('hgfight_campTipwz2');
    private readonly number = new BitmapLabel('daily1_fnt');

    constructor(private readonly layer: Group) {}

    showAnnouce(time: number): void {
        this.timenum = time;
        this.before.y = this.after.y = 220;
        this.number.y = 215;
        for (const part of [this.before, this.after, this.number]) this.layer.addChild(part);
        this.timekey ??= clock.every(1000, () => this.tick());
        this.tick();
    }

    clear(): void {
        clock.cancel(this.timekey);
        this.timekey = null;
        for (const part of [this.before, this.after, this.number]) part.removeFromParent();
    }

    private tick(): void {
        const left = Math.floor((this.timenum - DateUtil.serverNow()) / 1000);
        if (left <= 0) return this.clear();
        this.before.x = Math.floor((gameArea().width - LETTERS) / 2);
        this.number.text = left;
        this.number.x = this.before.x + this.before.width + (left >= 10 ? 5 : 25);
        this.after.x = Math.max(this.before.x + BEHIND, this.number.x + this.number.width); // more than two digits
    }
}
