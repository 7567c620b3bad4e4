/*
 * Fills one row of the member list from its `data`, with either the online mark or the time since
 * the member left.
 */
import type { GuildMember } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [HERE, AWAY] = [Html.New101, Html.New109];

/** A member of the player's guild. */
export class UnionPopMemberRenderer extends skinned(ItemRendererBase<GuildMember>, 'UnionPopMemberRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        // Without data the row keeps its former texts.
        if (!data) return;
        this.txt_name.text = data.memberName;
        this.txt_level.text = data.memberLevel;
        this.txt_career.text = Logic.getCareerName(data.career);
        this.txt_post.text = gd.union.getUnionPositionLang(data.position);
        const isHere = data.offlineTime.isZero();
        this.txt_time.color = isHere ? HERE : AWAY;
        // From milliseconds to seconds: someone who left 60000 ms ago gives 60. For members online
        // the zero makes this number meaningless, and it is not used.
        const away = (DateUtil.serverNow() - data.offlineTime.toNumber()) / 1000;
        this.txt_time.text = isHere ? Lang.get('在线') : `${DateUtil.getTimeLeft(away)}${Lang.get('前')}`;
    }
}
