import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { type BoxReward, JiangLiRender } from './JiangLiRender';

/** The place after the last one that is ranked: a prize for everybody else. */
const OTHERS = 10;

/** What the places of a ranking are worth: `data` is the box of the first one, the first argument how many there are. */
export class JiangLiAlert extends skinned(PopUpBase, 'JiangLiAlertSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = JiangLiRender;
    }

    override refr(): void {
        super.refr();
        this.updateInfo();
    }

    updateInfo(): void {
        const { data, args } = this.opd;
        const places = Array.from({ length: Number(args[0]) || 0 }, (_, at): BoxReward => {
            return { rank: at + 1, boxid: Number(data) + at, canyu: at === OTHERS };
        });
        this.list_reward.items = places;
    }
}
