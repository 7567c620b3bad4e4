/*
 * Offers the servers in tabs, with the recommended one in a list of its own. `serverGroups` sorts
 * them once while the children are built; a tab then fills the middle list by its index, and a tap
 * on a server closes the view and sends `chosen`.
 */
import { qufu } from '#front/qufu';
import { Signal } from '#kit/Signal';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import type { NServerData } from './NServerData';
import { ServerListRender } from './ServerListRender';
import { ServerTabRender } from './ServerTabRender';

interface ServerGroup {
    name: string;
    servers: readonly NServerData[];
}

const GROUP_SIZE = 10;

/** All servers in groups; a tap enters one. */
export class SelectView extends skinned(Component, 'SelectViewSkin') {
    readonly chosen = new Signal<NServerData>();

    override createChildren(): void {
        super.createChildren();
        this.list1.itemRenderer = ServerTabRender;
        this.list2.itemRenderer = this.list3.itemRenderer = ServerListRender;
        const groups = serverGroups();
        this.list1.items = groups;
        this.list1.onSelect(index => this.showGroup(groups[index]));
        this.list1.selectedIndex = 0;
        // Filled directly, without counting on `selectedIndex` to call the handler.
        this.showGroup(groups[0]);
        const refer = qufu.refer.qufu_id ? [qufu.refer] : [];
        this.list3.items = refer;
        this.txt_refer.visible = this.img_line.visible = refer.length > 0;
        for (const list of [this.list2, this.list3])
            list.onItemTap(server => {
                this.dispose();
                this.chosen.send(server as NServerData);
            });
        this.btn_close.onTap(() => this.dispose());
        for (const fire of [this.eff_fire1, this.eff_fire2]) fire.play();
    }

    private showGroup(group: ServerGroup | undefined): void {
        this.list2.items = group?.servers ?? [];
    }
}

/** Where the account was lately, then the servers by tens, the newest first. */
function serverGroups(): ServerGroup[] {
    const { lastLoginList, servers } = qufu;
    // Recent servers get a tab of their own and still appear among their tens.
    const groups: ServerGroup[] = lastLoginList?.length ? [{ name: '最近登录', servers: lastLoginList }] : [];
    const tens = new Map<number, NServerData[]>();
    // Sorts a copy, so the shared list keeps its order. The map keeps the order of insertion, so
    // the highest tens come out first.
    for (const server of [...servers].sort((a, b) => b.qufu_id - a.qufu_id)) {
        // Less one, so that 10 still belongs to the first ten: 10 gives 0, 11 gives 1.
        const ten = Math.floor((server.qufu_id - 1) / GROUP_SIZE);
        tens.set(ten, [...(tens.get(ten) ?? []), server]);
    }
    for (const [ten, members] of tens)
        groups.push({ name: `${ten * GROUP_SIZE + 1}-${(ten + 1) * GROUP_SIZE}区`, servers: members });
    return groups;
}
