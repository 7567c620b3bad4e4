import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { keepInMiddle } from '../keepInMiddle';
import { onesOf } from '../onesOf';

const [PITCH, MOST] = [74, 780];

/** Shows what an event brings. */
export class ActivityTeShuShow extends skinned(ActivityPage, 'ActivityTeShuShowSkin') {
    override refr(): void {
        super.refr();
        const { param, description } = this.actMsg;
        this.list_reward.items = onesOf(String(param).split('|')[0] ?? '');
        keepInMiddle(this.scr_reward, this.list_reward.items.length, PITCH, MOST);
        if (description) this.txt_time.runs = Html.toEle(description);
    }
}
