/*
 * Shows up to two pictures: one for the level and, at x 22, one for yearly payment. The channel
 * decides their colour and height. Each is created when first needed and later only hidden or
 * given another source, so the same badge can take new data repeatedly.
 */
import { Vars } from '#core/Vars';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';

const YELLOW_CHANNEL = 155;
const SIZE = { width: 35, height: 32 };
const YEAR_X = 22;

/** The badge of a publishing platform's members, beside their names. */
export class BlueVipComponent extends Group {
    private badge: Image | null = null;
    private year: Image | null = null;

    constructor() {
        super();
        Object.assign(this, SIZE);
    }

    setdata(isMember: boolean, level: number, yearPay: boolean, luxury: boolean): void {
        const isYellow = Number(Vars.$channel) === YELLOW_CHANNEL;
        const colour = isYellow ? 'yellow' : 'blue';
        if (yearPay) {
            this.year ??= this.addChild(Object.assign(new Image(), { x: YEAR_X }));
            Object.assign(this.year, { source: `${colour}Z_n`, y: isYellow ? 4 : 1 });
        }
        if (this.year) this.year.visible = yearPay;
        // Level 0 counts only together with luxury: on channel 1 that gives blueZH_0, while a
        // member of level 0 without luxury gets no level picture.
        const hasLevel = isMember && (level !== 0 || luxury);
        if (hasLevel) {
            this.showIcon(`${colour}${luxury ? 'ZH' : 'Z'}_${level}`);
            if (this.badge) this.badge.y = isYellow ? -5 : 0;
        }
        if (this.badge) this.badge.visible = hasLevel;
    }

    /** One given picture. `isSized`: it gets the badge's size, whatever its own. */
    showIcon(picture: string, isSized = false): void {
        // Index 0 keeps it beneath the year picture, which setdata may have added first. Without
        // isSized, Object.assign receives false and copies nothing.
        this.badge ??= this.addChildAt(Object.assign(new Image(), isSized && SIZE), 0);
        this.badge.source = picture;
    }
}
