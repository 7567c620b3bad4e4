/*
 * Asks for a person's name and sends it as a friend request or a blacklist entry. The caller
 * passes the kind in the window's data; refr turns it into title, text and button, and confirm
 * sends that same kind. If friendUid is set, the person is already known and the typed name does
 * not matter.
 */
import type { Long as RoleId } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { FriendModel } from '#net/messages/groups/FriendModel';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { PEOPLE } from '#ui/people/personActions';

const INK = 175;
const LOOKS: Readonly<Record<number, { picture: string; text: string; button: string }>> = {
    [PEOPLE.friends]: { picture: 'hy_add', text: '好友搜索', button: '加为好友' },
    [PEOPLE.blacklist]: { picture: 'hy_hmd', text: '黑名单搜索', button: '拉黑' },
};

/** Finds somebody by his name, for friendship or to hear nothing of him any more. */
export class FriendPop_ss extends skinned(PopUpBase, 'Friend_ss') {
    /** Whom it is about, if that is known. */
    friendUid: RoleId | null = null;
    private kind: number = PEOPLE.friends;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.txt_input.prompt = Lang.get('请输入玩家昵称');
        this.txt_input.label.color = getCol(INK);
        this.addAutoEventListener(this.confirm, this.btn_sure);
        this.addAutoEventListener(this.closeUI, this.btn_cancel);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.friend);
        // Missing data gives NaN and 0 is falsy too, so both fall back to friends.
        this.kind = Number(this.opd.data) || PEOPLE.friends;
        const look = LOOKS[this.kind];
        this.img_title.source = look?.picture ?? '';
        this.txt_desc.text = Lang.get(look?.text ?? '');
        this.btn_sure.label = Lang.get(look?.button ?? '');
        this.txt_input.text = '';
    }

    private confirm(): void {
        // Trimmed first, so a name of spaces counts as empty.
        const name = this.txt_input.text.trim();
        // The message takes a uid or a name: a known uid goes with an empty name, a typed name
        // goes with Long.Zero. With neither, the early return leaves the window open for another
        // try.
        if (this.friendUid) FriendModel.ins().send4(this.kind, this.friendUid, '');
        else if (!name) return ncm.err(Lang.get('请输入内容'));
        else FriendModel.ins().send4(this.kind, Long.Zero, name);
        this.closeUI();
    }
}
