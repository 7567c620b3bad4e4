/*
 * Fills the parts that boss pages share: description, time left, rewards and a button that leads
 * to the event. `refr` calls `updateList`, and the button calls `GoClick`; both are meant for
 * subclasses to replace without touching the rest. A skin must supply the parts named in `Parts`.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { goToEvent } from '../goToEvent';

const PREFIX = 46;

interface Parts {
    img_bg: Image;
    img_title: Image;
    txt_time: Label;
    txt_desc: Label;
    list_reward: List;
    btn_go: Button;
}

/** Announces bosses that come at their hours: what they leave, how long the event runs, and the way there. */
export abstract class BossEventPage extends needs<Parts>()(ActivityPage) {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.GoClick, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.showTimeLeft(this.txt_time, { prefixStyle: PREFIX });
        this.updateList();
    }

    /**
     * Runs at the end of each `refr`, so an override needs no call of its own.
     */
    updateList(): void {
        this.list_reward.items = BoxUtil.getItemOrBox(this.actMsg.param);
    }

    protected GoClick(): void {
        goToEvent(this.actMsg);
    }
}
