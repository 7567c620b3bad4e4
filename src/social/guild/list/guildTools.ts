import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Button } from '#kit/Button';
import type { CheckBox } from '#kit/CheckBox';
import { UnionModel } from '#net/messages/groups/UnionModel';
import type { UIBase } from '#ui/UIBase';

interface GuildList extends UIBase {
    /** 1: only guilds whose leader is online. */
    showType: number;
    btn_create: Button;
    cbox_president: CheckBox;
}

/** Below a list of guilds: founds another one, and leaves out those whose leader is away. */
export function addGuildTools(view: GuildList): void {
    view.btn_create.visible = !gd.union.haveUnion;
    view.addAutoEventListener(() => uim.showOrHide(UIType.UnionCreateDialog), view.btn_create);
    view.hold(view.cbox_president.onChange(() => UnionModel.ins().send8(view.showType === 0 ? 1 : 0)));
}
