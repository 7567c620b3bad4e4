import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { Category } from '../model/bossRows';
import { BookBossMapBtn } from './BookBossMapBtn';
import { BossHeadPanel } from './BossHeadPanel';

/** The bosses of the handbook, map by map, as a window of its own. */
export class BookBossPanel extends skinned(BossHeadPanel, 'BookBossPanelSkin') {
    protected override readonly type1 = Category.skyCoffin;
    protected override readonly mapButton = BookBossMapBtn;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: (width - this.width) >> 1, y: (height - this.height) >> 1 });
    }

    override updateInfo(): void {
        super.updateInfo();
        this.img_bg.source = `resource/assets/jpg/handbook/bg_tulu_${this.mapIndex + 1}.jpg`;
        this.label_name.text = this.chosen?.typeName.split('#').pop() ?? '';
        this.label_mapDesc.runs = Html.toEle(this.chosen?.txt);
    }

    protected override go(): void {
        if (Logic.checkCondition(this.map?.condition)) super.go();
        else ncm.err(Lang.get('条件不满足'));
    }
}
