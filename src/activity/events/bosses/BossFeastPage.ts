/*
 * Adds to the boss page a background named by the row, and a way to go that follows the row's
 * link. Without a link the button is hidden, so `GoClick` has a link to follow whenever it is
 * tapped.
 */
import { takeLink } from '../../goals/followLink';
import { goToEvent } from '../goToEvent';
import { BossEventPage } from './BossEventPage';

/** A feast of bosses, whose row says where it leads. */
export abstract class BossFeastPage extends BossEventPage {
    override refr(): void {
        super.refr();
        const { picture, link } = this.actMsg;
        if (picture && !/^(art|fig)_/.test(picture)) {
            this.img_bg.source = `resource/assets/jpg/activity/actboss/${picture}.jpg`;
        }
        this.btn_go.visible = Boolean(link);
    }

    protected override GoClick(): void {
        goToEvent(this.actMsg, () => takeLink(this.actMsg.link));
    }
}
