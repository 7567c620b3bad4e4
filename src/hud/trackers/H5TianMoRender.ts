import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A demon of the map. */
export interface Demon {
    name: string;
    /** In seconds after its death. */
    reliveTime: number;
    toX: number;
    toY: number;
    /** Its health in percent. */
    num: number;
    /** In ms of the server; 0: it lives. */
    dieTime: number;
}

/** A demon of the invasion. */
export class H5TianMoRender extends skinned(ItemRendererBase<Demon>, 'H5TianMoRenderSkin') {
    private stopCount = (): void => {};

    protected override toInitUIInfo(): void {
        this.txt_go.runs = [{ text: Lang.get('前往击杀'), color: getCol(TextStyle.good), underline: true }];
        this.txt_go.onTap(() => {
            if (this.data) gd.map.gotoStagePoint(this.data.toX, this.data.toY, gd.map.curMapId);
        });
    }

    protected override toInitDataBase(): void {
        this.stopCount();
        const { data } = this;
        if (!data) return;
        const { name, num, dieTime, reliveTime } = data;
        this.txt_name.text = name;
        this.txt_num.runs = [
            num
                ? { text: `${num}%`, color: getCol(TextStyle.good) }
                : { text: Lang.get('已击杀'), color: getCol(TextStyle.bad) },
        ];
        this.txt_go.visible = !dieTime;
        this.txt_time.runs = [];
        if (!dieTime) return;
        this.stopCount = this.countDown(dieTime / 1000 + reliveTime, left => {
            this.txt_time.runs = [{ text: left ? DateUtil.getTimeStrHMS(left) : '', color: getCol(TextStyle.bad) }];
        });
    }
}
