/*
 * Draws one offer of alliance and sends the player's yes or no with the id of the guild that made
 * it. The row does not remove itself after an answer.
 */
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/**
 * Refusing is 0 here, but 1 in FriendApplyRender, so the pairs cannot be shared.
 */
const [REFUSE, AGREE] = [0, 1];

/** A guild that wants to be an ally. */
export class UnionAllianceRender extends skinned(
    ItemRendererBase<NonNullable<In<23122>[number]>>,
    'UnionAllianceRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.btn_agree.onTap(() => this.answer(AGREE));
        this.btn_refuse.onTap(() => this.answer(REFUSE));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_name.text = data.unionName;
        // The message counts in seconds, the formatter gets milliseconds.
        this.txt_time.text = DateUtil.getTimeStrMDHM(data.time * 1000);
    }

    private answer(answer: number): void {
        if (this.data) UnionModel.ins().send123(this.data.unionId, answer);
    }
}
