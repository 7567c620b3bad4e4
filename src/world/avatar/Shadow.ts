import { Capability } from '#core/Capability';
import { CustomMovie } from './CustomMovie';

/** The shadow a figure throws: its own picture, black, laid on the ground to the lower right. */
const LENGTH = -0.62;
const SLANT = 1.05;
const DARKNESS = 0.3;

/** A copy of a figure's body frame on the ground; drawn while `shadowType` is set. */
export class Shadow extends CustomMovie {
    private type = 0;

    constructor() {
        super();
        this.tint = 0;
        this.alpha = DARKNESS;
        this.skew.x = SLANT;
    }

    /** What the device can bear; a slow one draws none. */
    static get defaultType(): number {
        return Capability.shadowType ? 1 : 0;
    }

    get shadowType(): number {
        return this.type;
    }

    set shadowType(type: number) {
        this.type = type;
        if (!type) this.clear();
    }

    /** Takes over what the body shows. */
    follow(body: CustomMovie): void {
        if (body.frame) this.show(body.frame, body.scale.x, body.scale.y * LENGTH);
        else this.clear();
    }
}
