import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { MovieClip } from '#kit/MovieClip';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

interface Parts {
    itemGroup: Group;
    txt_left: Label;
}

/** A prize of which there are only so many. */
export abstract class LimitedPrize extends needs<Parts>()(ItemRendererBase<Row<'xunbaoAct'>>) {
    protected abstract readonly frame: string;
    private readonly slot = new BagEquipRender();
    private glow: MovieClip | null = null;

    protected override toInitUIInfo(): void {
        this.itemGroup.addChild(Object.assign(this.slot, { x: 5 }));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const [prize] = BoxUtil.getItemOrBox(String(data.itemid));
        this.slot.data = prize ? Object.assign(prize, { iconBg: this.frame }) : null;
        this.glow?.dispose();
        this.glow = data.quality ? new MovieClip(`resource/assets/eff/frame/${data.quality}`) : null;
        if (this.glow) this.itemGroup.addChild(Object.assign(this.glow, { y: -4, blendMode: 'add' })).play();
        this.showLeft(Math.max(0, data.count - (gd.xunbao.Xunbao8888List[data.fortreasureId] ?? 0)), data.count);
    }

    protected abstract showLeft(left: number, count: number): void;
}
