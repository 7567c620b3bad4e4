import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A run in the abyss: its leader, and who went along. */
export class ShenYuanRecordRender extends skinned(
    ItemRendererBase<NonNullable<In<71082>[number]>>,
    'ShenYuanRecordRenderSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { time, roleName, groupTeamName } = this.data;
        const { txt_1, txt_2, txt_3, txt_4, txt_5 } = this;
        const members = groupTeamName.filter(name => name && name !== roleName);
        this.txt_time.text = DateUtil.getTimeStrYMDHM(time.toNumber(), DateUtil.font_3);
        txt_1.text = Lang.get('队长：{0}', roleName);
        [txt_2, txt_3, txt_4, txt_5].forEach((label, at) => {
            const name = members[at];
            label.visible = name !== undefined;
            label.text = Lang.get('成员：{0}', name ?? '');
        });
    }
}
