import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';

/** Places on the ring. */
export const RING = 10;
const [TURNS, RESTS] = [350, 200];

/** A piece of the kings' equipment. It stands on a ring, whose front place is the chosen one. */
export class KingEquipCell extends skinned(UIBase, 'KingEquipCellSkin') {
    equipPos = 0;
    moduleType = 1;
    /** Its place on the ring; 0 is the front. */
    pos = 0;
    initIndex = 0;
    level = 0;
    /** Icons of some pieces move. */
    private readonly lively = Object.assign(new UISceneEffectAnimation(), { x: 36, y: 36 });
    private livelyIcon = 0;

    get cfg(): Row<'kingEquip'> | null {
        return gd.kingEquipData.getPosCfgByType(this.moduleType, this.equipPos);
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.myTween, this);
    }

    draw(): void {
        const { cfg } = this;
        if (!cfg) return;
        this.level = cfg.rank;
        this.img_lv.source = cfg.rank ? `icon_wzzb_${cfg.rank}` : '';
        this.txt_name.text = cfg.name;
        this.drawIcon(cm.item[cfg.itemid]);
        this.grp_icon.filters = cfg.rank ? null : [FilterUtil.FILTER_GRAY];
        // beside the icon, which may be grey, and below the level
        this.updateHint(this, gd.kingEquipData.checkHintByPos(this.moduleType, this.equipPos), 0, 28);
    }

    override dispose(): void {
        this.lively.dispose();
        super.dispose();
    }

    private drawIcon(item: Row<'item'> | undefined): void {
        const effect = item?.[ITEM.iconEffect] ?? 0;
        this.img_icon.source = item && !effect ? ResUrl.url(item[ITEM.icon], ResKind.item) : '';
        if (effect === this.livelyIcon) return;
        this.livelyIcon = effect;
        if (effect) this.lively.init(this.grp_icon, effect);
        else this.lively.dispose();
    }

    /** Goes round the ring, place by place; whoever arrives at the front is chosen. */
    step(steps: number, direction: number): void {
        const goal = this.tween(this);
        for (let done = 1; done <= steps; done++) {
            const place = (this.pos + direction * done + RING * RING) % RING;
            goal.to({ ...gd.kingEquipData.posList[place] }, TURNS).wait(RESTS);
        }
        goal.call(() => {
            this.pos = (this.pos + direction * steps + RING * RING) % RING;
            gd.kingEquipData.canClick = true;
            if (this.pos === 0) gd.kingEquipData.choseCell(this);
        });
    }

    private myTween(): void {
        const { kingEquipData } = gd;
        if (this.pos === 0 || !kingEquipData.canClick) return;
        kingEquipData.canClick = false;
        kingEquipData.ClickCellToWeen(this);
    }
}
