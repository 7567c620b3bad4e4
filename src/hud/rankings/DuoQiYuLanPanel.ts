import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { OCCUPATION } from './previews';

/** Rewards for points have no places. */
const BY_POINTS = 1;
const LIST = { top: 46, alone: 10 };

/** The rewards of one tab, which is its `data`. */
export class DuoQiYuLanPanel extends skinned(UIBase, 'DuoQiYuLanPanelSkin') {
    override refr(): void {
        super.refr();
        const tab = Number(this.opd.data ?? 0);
        this.grp_rank.visible = tab !== BY_POINTS;
        this.scroller.top = this.grp_rank.visible ? LIST.top : LIST.alone;
        this.list_render.items = OCCUPATION[tab]?.() ?? [];
    }
}
