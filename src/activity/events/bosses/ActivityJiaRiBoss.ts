/*
 * Dresses the boss page by activity: two ids have fixed pictures, and the others take theirs from
 * the row unless its picture name begins with `art_` or `fig_`. Opening or refreshing the page
 * also clears the hint for this boss.
 */
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { BossEventPage } from './BossEventPage';

const [ATTACK, WEEKEND] = [200138, 200288];
const PICTURES = 69;

/** The boss of holidays. */
export class ActivityJiaRiBoss extends skinned(BossEventPage, 'ActivityJiaRiBossSkin') {
    override refr(): void {
        super.refr();
        gd.activity.checkJiaRiBossH = false; // seen
        const { id, picture } = this.actMsg;
        if (id === ATTACK) {
            this.img_bg.source = 'resource/assets/jpg/activity/bg_attack_1.jpg';
            this.img_title.source = 'title_attack_1';
        } else if (id === WEEKEND) {
            this.img_page.source = 'resource/assets/jpg/activity/zmboss_bg_1.png';
            this.img_title.source = 'zmboss_word_totle_1';
            this.img_reward.source = 'zmboss_word_totle_2';
            this.img_kind.source = 'zmboss_bg_title_1';
        } else if (!/^(art|fig)_/.test(picture))
            this.showPictures({ bg: this.img_bg, other: this.img_title }, PICTURES);
        // These two lines read the sources set above, so they must come last: a picture replaces
        // the reward text, and a pictured title replaces the name in the header.
        this.txt_reward.visible = !this.img_reward.source;
        if (this.img_title.source) this.head_face.named = false;
    }
}
