/*
 * Draws one applicant with two tappable texts, to agree or refuse. The answer goes to the server,
 * and the row itself stays until the list is drawn again.
 */
import type { In } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const LINK_STYLE = TextStyle.plain;
/**
 * These numbers are sent as they are; UnionApplyList uses the same ones to accept everybody.
 */
export const ANSWER = { refuse: 1, agree: 2 } as const;

/** Somebody who wants to join the player's guild. */
export class UnionApplyRender extends skinned(
    ItemRendererBase<NonNullable<In<23012>[number]>>,
    'UnionApplyRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.txt_agree.runs = Html.getHTML(Lang.get('同意'), getCol(LINK_STYLE), true);
        this.txt_refuse.runs = Html.getHTML(Lang.get('拒绝'), getCol(LINK_STYLE), true);
        this.txt_agree.onTap(() => this.answer(ANSWER.agree));
        this.txt_refuse.onTap(() => this.answer(ANSWER.refuse));
    }

    protected override toInitDataBase(): void {
        // Without data both texts are emptied, so nothing remains of an earlier applicant.
        this.txt_name.text = this.data?.memberName ?? '';
        this.txt_level.text = this.data?.memberLevel ?? '';
    }

    private answer(answer: number): void {
        // The request takes a list of ids, so a single applicant goes out as a list of one.
        if (this.data) UnionModel.ins().send18([this.data.id], answer);
    }
}
