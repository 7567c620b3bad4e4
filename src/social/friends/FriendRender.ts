/*
 * Draws one known person: portrait, name, level, career, and whether he is online or how long he
 * has been away. A cell without data keeps what it showed before.
 */
import type { FriendBean } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Somebody whom the player knows. */
export class FriendRender extends skinned(ItemRendererBase<FriendBean>, 'FriendRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_head.source = `killR_wjtx${data.career}`;
        this.txt_name.text = data.name;
        this.txt_level.text = `${data.level}${Lang.get('级')}`;
        this.txt_career.text = Logic.getCareerName(data.career);
        // Zero stands for online; otherwise offline is a time in milliseconds. If it lies 600000
        // behind the server's clock, getTimeLeft gets 600 seconds.
        const isHere = data.offline.isZero();
        const away = (DateUtil.serverNow() - data.offline.toNumber()) / 1000;
        this.txt_time.text = isHere ? Lang.get('在线') : `${DateUtil.getTimeLeft(away)}${Lang.get('前')}`;
        this.txt_time.color = isHere ? Html.New101 : Html.New109;
    }
}
