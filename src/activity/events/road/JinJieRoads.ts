import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { Easing } from '#platform/tween';
import { ActivityPage } from '../../ActivityPage';
import { JinJieRoadsCell } from './JinJieRoadsCell';
import { JinJieRoadsCellBig } from './JinJieRoadsCellBig';

const MAXCELL_NUM = 30;
const MOVES = 700;
const PULSE = { from: 1.5, lasts: 500, rests: 1000 };

interface Stand {
    x: number;
    y: number;
    isLarge: boolean;
}

/** A road of thirty fields: tasks of the day bring points, and each point a step and what lies there. */
export class JinJieRoads extends skinned(ActivityPage, 'JinJieRoadSkin') {
    private fields: JinJieRoadsCell[] = [];
    /** Where the light can stand; the first place is the start. */
    private places: Stand[] = [];
    private step = -1;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => ActivityModel.ins().send185(gd.activity.getCrossCurStep() + 1), this.btn_go);
        this.addAutoEventListener(() => uim.show(UIType.JinJieTaskPop, new UIData(this.actMsg.id)), this.btn_task);
        this.addAutoEventListener(this.showHelp, this.btn_desc);
        const rows = Object.values(cm.crossReward).sort((a, b) => a.needPoints - b.needPoints);
        this.fields = rows.slice(0, MAXCELL_NUM).flatMap((row, order) => {
            const field = this.getChildByName(`c_${order + 1}`);
            if (!(field instanceof JinJieRoadsCell)) return [];
            field.init(row, order);
            return field;
        });
        this.places = [this.img_start, ...this.fields].map(part => ({
            x: part.x + part.width / 2,
            y: part.y + part.height / 2,
            isLarge: part instanceof JinJieRoadsCellBig,
        }));
    }

    override refr(): void {
        super.refr();
        this.hold(() => uim.hide(UIType.JinJieTaskPop));
        this.step = -1;
        this.updateInfo();
        this.pulse();
        this.showTimeLeft(this.label_activityTime);
        this.asks(() => ActivityModel.ins().send184()); // answered by `advancementRoadChanged`
    }

    override update(id: number): void {
        if (id === Notif.advancementRoadChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        for (const field of this.fields) field.updateState();
        this.label_point.text = `${gd.activity.crossInfo.totalPoint}/${MAXCELL_NUM}`;
        this.img_hint.visible = gd.activity.crossTaskCanMove();
        this.moveLight(gd.activity.getCrossCurStep());
    }

    private moveLight(step: number): void {
        const place = this.places[step];
        if (!place || step === this.step) return;
        const last = this.places[this.step];
        this.step = step;
        if (!last) return this.stand(place);
        this.stand(last); // it may still be on its way there
        const { x, y } = place;
        this.tween(this.group_light)
            .to({ x, y }, MOVES)
            .call(() => this.stand(place));
    }

    private stand({ x, y, isLarge }: Stand): void {
        Object.assign(this.group_light, { x, y });
        this.img_light_big.visible = isLarge;
        this.img_light_small.visible = !isLarge;
    }

    private pulse(): void {
        const { from, lasts, rests } = PULSE;
        Object.assign(this.group_lightScale, { scaleX: from, scaleY: from, alpha: 0 });
        this.tween(this.group_lightScale)
            .to({ scaleX: 1, scaleY: 1, alpha: 1 }, lasts, Easing.Cubic.In)
            .wait(rests)
            .call(() => this.pulse());
    }
}
