import type { FighterObject } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns } from '#core/late';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { UIBase } from '../UIBase';
import { KillRoleItem2 } from './KillRoleItem2';
import { nearMonsters, nearPlayers } from './targets';

/** Keeps a list of those who could be fought up to date, second by second. */
export class TargetList {
    /** Who was chosen last: stays chosen while it is in the list. */
    private curUid: string | null = null;
    private stop = (): void => {};

    constructor(
        private readonly view: UIBase,
        private readonly list: List,
        /** Says that there is nobody. */
        private readonly none: Label,
        private readonly refreshed: () => void,
    ) {
        list.itemRenderer = KillRoleItem2;
        list.onSelect(index => {
            this.curUid = this.rows[index]?.uid ?? null;
        });
    }

    /** Lists monsters, or other players. */
    follow(monsters: boolean): void {
        this.stop();
        this.curUid = null;
        gd.player.killMonsterSet = monsters;
        const refresh = (): void => this.show(monsters);
        this.stop = this.view.every(1000, refresh);
        refresh();
    }

    private rows: readonly FighterObject[] = [];

    private show(monsters: boolean): void {
        if (!monsters && !emIns.firstPlayer) return;
        this.rows = monsters ? nearMonsters() : nearPlayers();
        if (!this.rows.length) this.curUid = null;
        this.list.items = this.rows;
        this.none.visible = !this.rows.length;
        this.none.text = Lang.get(monsters ? '附近没有怪物' : '附近没有其他玩家');
        this.list.selectedIndex = this.rows.findIndex(({ uid }) => uid === this.curUid);
        this.refreshed();
    }
}
