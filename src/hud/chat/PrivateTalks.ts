import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { H5ChatmaxCtrl } from './H5ChatmaxCtrl';
import { findPartners, type Partner } from './partners';

class PartnerCell extends skinned(ItemRenderer<Partner>, 'H5ChatmaxCtrlSkin.list_private') {
    protected override dataChanged(): void {
        this.txt_role.text = this.data?.name ?? '';
    }
}

/** The part of the chat window in which the player chooses whom to talk to in private. */
export class PrivateTalks {
    constructor(private readonly window: H5ChatmaxCtrl) {
        const { list_private, txt_private, btn_closePrivate, btn_search, txt_name } = window;
        list_private.itemRenderer = PartnerCell;
        window.hold(list_private.onItemTap(partner => talkTo(partner as Partner)));
        window.addAutoEventListener(() => this.show(true), txt_private);
        window.addAutoEventListener(() => this.show(false), btn_closePrivate);
        window.addAutoEventListener(() => this.search(txt_name.text.trim()), btn_search);
    }

    show(isShown: boolean): void {
        const { grp_private, txt_name } = this.window;
        grp_private.visible = isShown;
        if (isShown) this.showPartners();
        else txt_name.text = '';
    }

    showPartners(): void {
        const { grp_private, list_private } = this.window;
        list_private.selectedIndex = -1;
        if (grp_private.visible) list_private.items = findPartners();
    }

    private search(name: string): void {
        const partner = findPartners().find(one => one.name === name);
        if (partner) talkTo(partner);
        else ncm.err(Lang.get(name ? '没有找到该玩家' : '请输入玩家名字'));
    }
}

const talkTo = ({ uid, name }: Partner): void =>
    gd.chat.storageFindPrivateChatRoleInfo({ uid, name, level: 0, career: 0, sex: 0, online: true });
