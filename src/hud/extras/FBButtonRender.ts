import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const DAY = 86_400;

/** A button that only one kind of instance has. */
export abstract class FBButtonRender extends skinned(UIBase, 'FBButtonRenderSkin') {
    protected abstract readonly picture: string;

    override myCreated(): void {
        super.myCreated();
        this.img_fb.source = this.picture;
    }

    override refr(): void {
        super.refr();
        const { end } = this;
        this.txt_time.visible = end > 0;
        this.countDown(
            end,
            left => this.write(left),
            () => this.write(0),
        );
    }

    /** When it is over, in seconds of the server's time; 0: nobody has told. */
    protected abstract get end(): number;

    private write(left: number): void {
        this.txt_time.text = left < DAY ? DateUtil.getTimeStrHMS(left) : DateUtil.getTimeLeft(left);
    }
}

/** How long the hunt for treasure goes on. */
export class HJFBButtonRender extends FBButtonRender {
    protected override readonly picture = 'actbtn_up_5361';

    override refr(): void {
        gd.xunbao.joinHunt(gd.map.curMapId);
        super.refr();
    }

    protected override get end(): number {
        const { xunbaoWaAct: hunt } = gd.xunbao;
        // maps that are always open end with the activity
        return gd.arpgInst.endTime || ((hunt && ActivityTimeUtil.checkActivityLastTime(hunt)?.endtime) ?? 0);
    }
}

const SEARCH = 5;
const ENDS = 1;

/** How long today's search for the fire dragon goes on. */
export class HQLButtonRender extends FBButtonRender {
    protected override readonly picture = 'actbtn_up_8';

    protected override get end(): number {
        const row = cm.dailyActivityTime[SEARCH];
        return row ? DateUtil.serverNow() / 1000 + DateUtil.getActivityForeshow(row, ENDS) : 0;
    }
}
