import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { BossData } from '../model/BossData';

/** Seconds after which it closes by itself. */
const SHOWN = 15;
/** Below what the upper edge tells. */
const TOP = 150;

/** Tells that a field boss is back, and leads to its map. */
export class BossReviveTips extends skinned(UIBase, 'BossReviveTipsSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_close);
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        const row = cm.mapPlay[this.mapId];
        const monster = cm.getMonsterConfig(this.about.monsterId ?? row?.monsterId ?? 0);
        BossData.mapPlayId = this.mapId;
        BossData.mapPlayType = row?.mapType ?? 0;
        this.img_head.source = monster ? ResUrl.url(monster.head, ResKind.head) : '';
        this.txt_name.text = monster?.name ?? '';
        this.txt_desc.text = Lang.get('已在{0}复活', cm.map[this.mapId]?.name ?? '');
        this.later(1000 * SHOWN, () => this.closeUI());
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: Math.floor((width - this.width) / 2), y: TOP });
    }

    override closed(): void {
        super.closed();
        BossData.mapPlayId = BossData.mapPlayType = 0;
    }

    /** It is opened with a map that has one boss, or with what the server said of one among several. */
    private get about(): { mapId: number; monsterId?: number } {
        const about = this.opd.data as number | { mapId: number; monsterId: number } | undefined;
        return typeof about === 'object' ? about : { mapId: Number(about ?? 0) };
    }

    private get mapId(): number {
        return this.about.mapId;
    }

    private go(): void {
        gd.inst.sendReqEnterArpgMapMessaged(this.mapId);
        this.closeUI();
    }
}
