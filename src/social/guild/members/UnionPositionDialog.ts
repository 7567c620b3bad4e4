/*
 * Lets the player choose one of five posts for the member handed over as the dialog's data.
 * `myCreated` ties each radio button to its post code once; `refr` then writes the name, the
 * counts and the present post, and `confirm` reads the chosen code back from the group. The member
 * list offers this dialog only to those who stand above the member.
 */
import { cm } from '#core/cm';
import type { GuildMember } from '#core/contracts/messages';
import { UnionConst } from '#core/contracts/UnionContract';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { escapeText } from '#core/text/richText';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UIBase } from '#ui/UIBase';

const { UNION_HZ, UNION_FHZ, UNION_ZL, UNION_HF, UNION_CY } = UnionConst;

/** Gives a member another post. */
export class UnionPositionDialog extends skinned(UIBase, 'UnionPositionDialogSkin') {
    private readonly posts = new RadioGroup();

    private get member(): GuildMember {
        return this.opd.data as GuildMember;
    }

    override myCreated(): void {
        super.myCreated();
        const buttons = [this.btn_bz, this.btn_fbz, this.btn_zl, this.btn_hf, this.btn_cy];
        // Buttons and posts are paired by their place, so both arrays must keep the same order.
        for (const [at, post] of [UNION_HZ, UNION_FHZ, UNION_ZL, UNION_HF, UNION_CY].entries())
            Object.assign(buttons[at] ?? {}, { group: this.posts, value: post });
        this.addAutoEventListener(this.closeUI, this.btn_close, this.btn_cancel);
        this.addAutoEventListener(this.confirm, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        const { memberName, position } = this.member;
        const name = Html.str(escapeText(memberName), Html.New101);
        // The name is given by a function because `replace` would read signs such as `$&` in a
        // plain replacement string as patterns.
        this.txt_desc.runs = Html.toEle(Lang.get('调整$的职位').replace('$', () => name));
        this.showPosts();
        // Preselecting the present post means that confirming without a new choice sends nothing.
        this.posts.selectedValue = position;
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.x = Math.floor((width - this.width) / 2);
        this.y = Math.floor((height - this.height) / 2);
    }

    /** How many hold each post, and how many may. */
    private showPosts(): void {
        const { unionPosition, unionInfo, unionLevel } = gd.union;
        const { master = 0, master2 = 0, numberTree = 0, numberFour = 0 } = unionPosition ?? {};
        const row = cm.union[unionLevel];
        const [vices, first, second] = [row?.numberTwo ?? 0, row?.numberThree ?? 0, row?.numberFour ?? 0];
        // Ordinary members have no count of their own; they are what remains. Of 40 members with
        // 1, 2, 3 and 4 in the higher posts, 30 are left.
        const members = (unionInfo?.unionNum ?? 0) - master - master2 - numberTree - numberFour;
        // Here the limits of the posts are taken off, not their holders, so vacant posts stay
        // reserved: 50 places less 1, 2, 4 and 4 give 39.
        const places = (row?.member ?? 0) - master - vices - first - second;
        const show = (button: typeof this.btn_bz, title: string, holders: number, most: number, isFree: boolean) => {
            const count = Html.str(`(${holders}/${most})`, Html.New101);
            button.caption.runs = Html.toEle(Lang.get(title) + count);
            button.touchEnabled = isFree;
            button.filters = isFree ? null : [FilterUtil.FILTER_GRAY];
        };
        // The leader's post stays selectable although its single place is taken.
        show(this.btn_bz, '会长', master, 1, true);
        show(this.btn_fbz, '副会长', master2, vices, master2 < vices);
        show(this.btn_zl, '护法', numberTree, first, numberTree < first);
        show(this.btn_hf, '护法', numberFour, second, numberFour < second);
        show(this.btn_cy, '帮众', members, places, places > members);
    }

    private confirm(): void {
        const post = Number(this.posts.selectedValue);
        if (post !== this.member.position) UnionModel.ins().send19(this.member.id, post);
        this.closeUI();
    }
}
