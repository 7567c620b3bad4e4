import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import type { MovieClip } from '#kit/MovieClip';

const SIZE = 64;

/** A round button for a skill that the place grants: its icon, and below it when it can be used. */
export class RandomSkillBtn extends Group {
    readonly img_shovel = new Image();
    readonly txt_cd = new Label();
    protected maskCd: MovieClip | null = null;

    constructor() {
        super();
        Object.assign(this, { width: SIZE, height: SIZE });
        this.addChild(Object.assign(new Image('main_skill_bg'), { width: SIZE, height: SIZE }));
        this.addChild(Object.assign(this.img_shovel, { x: 6, y: 6, width: SIZE - 12, height: SIZE - 12 }));
        Object.assign(this.txt_cd, { size: 18, stroke: 2, wrap: false, horizontalCenter: 0, bottom: -8 });
        this.addChild(this.txt_cd);
    }

    clearMaskCd(): void {
        this.maskCd?.dispose();
        this.maskCd = null;
    }
}
