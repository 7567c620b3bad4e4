import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';

/** Below the list of tasks, clear of the player's gains and of talks. */
const PLACE = { x: -30, y: 284 };
/** Once the player's figures stand there: below them, beside the button that runs. */
const BELOW_FIGURES = { x: 60, y: 134 };

interface Trial {
    /** The item whose picture stands for it. */
    item: number;
    end: number;
    group: Group;
    icon: Image;
    time: Label;
    /** Tells that it is over; the bottom bar then offers the lasting privilege. */
    tellEnd: () => void;
}

/** What a player may try for a while: recycling by itself, and picking things up from further away. */
export class TequanButtonCtrl extends skinned(UIBase, 'TequanButtonCtrlSkin') {
    private readonly stops: (() => void)[] = [];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.privilege);
        this.updateTimeInfo();
    }

    override update(id: number): void {
        if (id === Notif.trialTimesChanged || id === Notif.privilegesChanged) this.redraw(this.updateTimeInfo);
    }

    override onResize(): void {
        const figures = uim.getUI(UIType.AttrInfoUI);
        const { x, y } = figures ? { x: BELOW_FIGURES.x, y: figures.y + BELOW_FIGURES.y } : PLACE;
        Object.assign(this, { x: x + mStage.safeLeft, y });
    }

    updateTimeInfo(): void {
        for (const stop of this.stops.splice(0)) stop();
        const now = DateUtil.serverNow() / 1000;
        for (const trial of this.trials) {
            trial.group.visible = trial.end > now;
            if (trial.group.visible) this.follow(trial);
        }
    }

    private get trials(): readonly Trial[] {
        const { player, privilege } = gd;
        const { autoRecyclingEndTime = 0, rangePickEndTime = 0 } = player.tiyanTimeInfo ?? {};
        return [
            {
                item: 971,
                end: autoRecyclingEndTime,
                group: this.grp_huishou,
                icon: this.img_huishou,
                time: this.txt_huishou_time,
                tellEnd: () => privilege.zidonghuishou || player.sendNotif(Notif.recycleTrialEnded),
            },
            {
                item: 972,
                end: rangePickEndTime,
                group: this.grp_shiqu,
                icon: this.img_shiqu,
                time: this.txt_shiqu_time,
                tellEnd: () => privilege.pickup || player.sendNotif(Notif.pickupTrialEnded),
            },
        ];
    }

    private follow({ item, end, icon, time, tellEnd }: Trial): void {
        icon.source = ResUrl.url(cm.item[item]?.[ITEM.icon] || item, ResKind.item);
        time.color = getCol(TextStyle.bad);
        const stop = this.countDown(
            end,
            left => {
                time.text = DateUtil.getTimeStrHMS(left);
                this.onResize(); // the figures come and go with the map
            },
            () => {
                time.text = Lang.get('已过期');
                tellEnd();
                this.closeUIInfo();
            },
        );
        this.stops.push(stop);
    }

    /** Nothing is left to try: what lasts is offered in its place. */
    private closeUIInfo(): void {
        const now = DateUtil.serverNow() / 1000;
        const isOver = this.trials.every(({ end }) => end <= now);
        if (isOver && hasView(UIType.MengZhuLingPop)) uim.offer(UIType.MengZhuLingPop);
        if (isOver || (gd.privilege.zidonghuishou && gd.privilege.pickup > 0)) this.closeUI();
    }
}
