/*
 * Draws one applicant as a list row and sends the player's answer to the server. The taps are
 * bound apart from the data, so answer() reads the bean that the cell holds at the moment of the
 * tap.
 */
import type { FriendBean } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { FriendModel } from '#net/messages/groups/FriendModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/**
 * These numbers go out in the message; UnionAllianceRender counts its two answers the other way
 * round.
 */
const [AGREE, REFUSE] = [0, 1];

/** Somebody who wants to be the player's friend. */
export class FriendApplyRender extends skinned(ItemRendererBase<FriendBean>, 'FriendApplyRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_agree.onTap(() => this.answer(AGREE));
        this.btn_refuse.onTap(() => this.answer(REFUSE));
    }

    protected override toInitDataBase(): void {
        // A cell without data shows an empty name and level 0.
        const { name = '', level = 0, career = 0 } = this.data ?? {};
        this.txt_name.text = name;
        this.txt_level.text = `${level}${Lang.get('级')} ${Logic.getCareerName(career)}`;
    }

    private answer(kind: number): void {
        if (this.data) FriendModel.ins().send7(kind, this.data.uid);
    }
}
