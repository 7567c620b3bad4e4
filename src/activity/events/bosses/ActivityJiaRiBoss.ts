import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { BossEventPage } from './BossEventPage';

/** Activities whose pictures the page knows. */
const PICTURES: Readonly<Record<number, readonly [ground: string, title: string]>> = {
    200138: ['resource/assets/jpg/activity/bg_attack_1.jpg', 'title_attack_1'],
    200288: ['resource/assets/jpg/activity/zmboss_bg_1.png', 'zmboss_word_totle_1'],
};

/** The boss of holidays. */
export class ActivityJiaRiBoss extends skinned(BossEventPage, 'ActivityJiaRiBossSkin') {
    override refr(): void {
        super.refr();
        gd.activity.checkJiaRiBossH = false; // seen
        const [ground, title] = PICTURES[this.actMsg.id] ?? [];
        if (ground && title) {
            this.img_bg.source = ground;
            this.img_title.source = title;
            this.head_face.named = false;
        } else if (!/^(art|fig)_/.test(this.actMsg.picture)) {
            this.showPictures({ bg: this.img_bg, other: this.img_title });
        }
    }
}
