/*
 * Draws a roster entry from a member id alone: the cell looks the member up in the guild data on
 * each binding. The online state is drawn by showState, which the invitation list shares, so both
 * lists show it alike.
 */
import type { GuildMember, Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [HEIGHT, ONLINE, OFFLINE] = [50, TextStyle.good, TextStyle.bad];
/**
 * A career without an entry here falls back to 战士 when the cell is drawn.
 */
const CAREERS: Readonly<Record<number, string>> = { 2: '法师', 3: '道士' };

/** Whether a member is in the game. */
export function showState(label: Label, { offlineTime }: GuildMember): void {
    // A zero offlineTime means that the member is online.
    const isAway = !offlineTime.isZero();
    label.runs = [{ text: Lang.get(isAway ? '离线' : '在线'), color: getCol(isAway ? OFFLINE : ONLINE) }];
}

/** Somebody who fights for the guild; who has left it takes no room. */
export class DianFengRoleCell extends skinned(ItemRendererBase<Long>, 'DianFengRoleCellSkin') {
    protected override toInitDataBase(): void {
        const member = this.data && gd.union.getRoleInfoByLong(this.data);
        // Visibility and height are set on both paths, so a cell that was collapsed for a missing
        // member opens again when it gets an id that is found.
        this.visible = Boolean(member);
        this.height = member ? HEIGHT : 0;
        if (!member) return;
        this.txt_name.text = member.memberName;
        this.txt_level.text = member.memberLevel;
        this.txt_post.text = gd.union.getUnionPositionLang(member.position);
        this.txt_career.text = Lang.get(CAREERS[member.career] ?? '战士');
        showState(this.txt_state, member);
    }
}
