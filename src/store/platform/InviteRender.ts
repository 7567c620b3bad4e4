import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { PlatformManager } from '#core/PlatformManager';
import { skinned } from '#kit/skins/skinned';
import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { Bonus } from './Bonus';
import { type BonusRow, claimGift, rewardsOf } from './GiftPage';

const [FRIENDS] = Bonus.invited;

/** How far a goal is: `once` of those that pay a single time. */
function progressOf({ id, type, count }: BonusRow) {
    const record = gd.operData.shareInfo[id];
    const came = record?.canGetReward.toNumber() ?? 0;
    const taken = record?.rewardedCount ?? 0;
    const once = type === FRIENDS || type === Bonus.relatives;
    const isTaken = once ? taken === 1 : taken >= count;
    return { came, taken, once, isTaken, isReady: !isTaken && (once ? came >= count : came > taken) };
}

/** A goal: so many friends, and what they bring. */
export class InviteRender extends skinned(ItemRendererBase<BonusRow>, 'InviteRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && this.press(this.data));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { desc, count } = this.data;
        const { came, taken, once, isTaken, isReady } = progressOf(this.data);
        this.txt_name.runs = Html.toEle(`${desc}   ${Html.str(`${came}/${count}`, Html.New101)}`);
        this.txt_taken.visible = !once;
        this.txt_taken.text = Lang.get('已领取:{0}/{1}', taken, count);
        this.list_reward.items = rewardsOf(this.data);
        this.btn_get.enabled = !isTaken;
        this.btn_get.label = Lang.get(isTaken ? '已领取' : isReady ? '领取奖励' : '前往分享');
        this.updateHint(this.btn_get, isReady);
    }

    private press(row: BonusRow): void {
        const { isTaken, isReady } = progressOf(row);
        if (isTaken) return;
        if (isReady) return claimGift(row.id);
        PlatformManager.Instance.share();
        if (row.type === Bonus.relatives) PlatformModel.ins().send29();
    }
}
