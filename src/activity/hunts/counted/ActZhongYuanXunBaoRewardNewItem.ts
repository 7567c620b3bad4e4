import { Image } from '#kit/Image';
import { ActivityZhongYuanXunBaoRewardItem1 } from './ActivityZhongYuanXunBaoRewardItem1';

/** The same with a red dot of its own. */
export class ActZhongYuanXunBaoRewardNewItem extends ActivityZhongYuanXunBaoRewardItem1 {
    constructor() {
        super();
        this.skinName = 'ActZhongYuanXunBaoRewardNewItemSkin';
    }

    protected override refRed(show = false): void {
        this.part(Image, 'img_red').visible = show;
    }
}
